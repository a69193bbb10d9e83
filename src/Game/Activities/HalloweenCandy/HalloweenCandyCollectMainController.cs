/*
 * Runs the candy garden, where waking pumpkins pays rewards and gathers the light that opens the
 * golden one. Progress lives in the model: a claim changes it at once, and the routines Wake,
 * PourLight and OpenGolden let the picture catch up. Refresh draws all but the light bar, which
 * ShowLight draws alone so that a tween can drive it. While _isBusy is set, waking, claiming and
 * leaving wait until the prize has been seen. _pouring and _light are kept so that the next waking
 * can cut them short.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>The garden at night: six pumpkins to wake, and the golden one that grows in their light.</summary>
public sealed class HalloweenCandyCollectMainController : EventWindow
{
    private const string Golden = Root + "Golden";
    private const float SecondsToWake = 0.5f;
    private const float SecondsUntilLight = 1.5f;
    private const float LightSeconds = 1.8f;
    private const float GrowthOfPumpkin = 0.05f;
    private const float GrowSeconds = 0.6f;
    private const float LeastLight = 0.07f;

    /// <summary>A pumpkin has been woken, and its prize is about to show.</summary>
    private bool _isBusy;
    private Routine? _pouring;
    /// <summary>
    /// Writes to the bar through ShowLight while it runs, so Wake stops it before setting the bar
    /// itself.
    /// </summary>
    private Tween? _light;

    protected override ActivityEntityBaseModel Event => Candy;

    private static HalloweenCandyModel Candy => Manager<HalloweenCandyModel>.Instance;

    /// <summary>There is still a pumpkin to wake, and time for it.</summary>
    private static bool CanCollect => Candy.IsActivityOpened && !Candy.IsFullWater;

    /// <summary>
    /// Three pumpkins awake give 1 + 0.05 × 3 = 1.15, and all six give 1.3.
    /// </summary>
    private float GoldenScale => 1 + (GrowthOfPumpkin * Candy.Stages.Count(IsAwake));

    /// <summary>Once no guest brings sweets any more, there is nothing to wait for here.</summary>
    protected override long TimeLeft => Candy.GetActivityLeftTime();

    public override bool OnBack()
    {
        // While a prize is on its way the window stays, yet the answer is true all the same. The
        // Close button comes through here too, and so keeps the same rule.
        if (!_isBusy)
            Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => OnBack());
        BindEvent(Root + "HelpButton", static _ => OpenHelp());
        BindEvent(Root + "PlayButton", _ => OnClickPlay());
        BindEvent(Root + "GetButton", _ => OnClickGolden());
        BindEvent(Golden + "/Tap", OnTapGolden);
        for (var place = 0; place < HalloweenCandyModel.Pumpkins; place++)
        {
            // Handlers run long after the loop, when place is 6 and would point past the last
            // stage.
            var stage = place;
            BindEvent($"{PathOf(place)}/Box", box => ShowReward(stage, box));
            BindEvent($"{PathOf(place)}/UseCandyButton", _ => OnClickWake(stage));
            BindEvent($"{PathOf(place)}/UseCandyDisabledState", static _ => TellItSleeps());
        }
    }

    protected override void OnOpenWindow()
    {
        Manager<AudioManager>.Instance.PlayMusic(SfxNameConst.bgm_halloween);
        Refresh();
        // Refresh leaves the bar and the golden pumpkin's size alone, so both are set here.
        ShowLight(Candy.HasWater);
        GetItem(Golden)!.Transform.Scale = new Vector2(GoldenScale);
        ShowTime(Root + "Timer");
        // OpenedWindow is set by OpenHelp, not here, so whoever leaves before the help sees the
        // ghost again next time.
        if (!Candy.OpenedWindow)
            StartRoutine(ShowFirstTime());
    }

    /// <summary>The player comes back from the pumpkins to the town, and hears its tune.</summary>
    protected override void OnCloseWindow(bool destroy)
    {
        if (Manager<ClientMgr>.Instance.WorldModel is { } world)
            Manager<AudioManager>.Instance.PlayMusic(world.StaticData.WorldBGM, goesOn: true);
    }

    /// <summary>What has begun ends well.</summary>
    protected override void OnEventEnded()
    {
        // Skipping loses nothing, as the call comes again a second later.
        if (!_isBusy)
            TellEnd();
    }

    private static bool IsAwake(HalloweenCandyStageConfig stage) => Candy.GetStageBoxState(stage) == HalloweenCandyStageBoxState.CLAIMED;

    private static string PathOf(int place) => $"{Root}Pumpkins/Stage{place + 1}";

    private void Refresh()
    {
        GetItem<Label>(Root + "Candies/Text")!.Text = $"{Candy.CandyCount}";
        // Each place has a stage, because the model's Check throws unless the table holds exactly
        // six.
        for (var place = 0; place < HalloweenCandyModel.Pumpkins; place++)
            ShowPumpkin(GetItem(PathOf(place))!, Candy.Stages[place]);
        // True from the last waking until the golden pumpkin is claimed. GetButton takes the place
        // of PlayButton for that time.
        var canOpen = Candy is { IsFullWater: true, IsFinalRewardClaimed: false };
        GetItem(Root + "PlayButton")!.SetActive(!canOpen);
        GetItem<Label>(Root + "PlayButton/Text")!.Text = CanCollect ? "&key.UI_button_play" : "&key.UI_help_done";
        GetItem(Root + "GetButton")!.SetActive(canOpen);
        GetItem(Golden + "/Closed")!.SetActive(!Candy.IsFinalRewardClaimed);
        GetItem(Golden + "/Open")!.SetActive(Candy.IsFinalRewardClaimed);
    }

    /// <summary>More sweets come from levels.</summary>
    private void OnClickPlay()
    {
        if (_isBusy)
            return;
        // The level start runs instead of Closed, while the plain Close below does run Closed.
        if (CanCollect)
            Close(static () => CookingDataUtils.OpenCookingStart(-1));
        else
            Close();
    }

    private static void ShowPumpkin(SceneObject pumpkin, HalloweenCandyStageConfig stage)
    {
        var state = Candy.GetStageBoxState(stage);
        pumpkin.Find("Box/Asleep")!.SetActive(state == HalloweenCandyStageBoxState.DOING);
        pumpkin.Find("Box/Ready")!.SetActive(state == HalloweenCandyStageBoxState.FIHISH);
        pumpkin.Find("Box/Awake")!.SetActive(state == HalloweenCandyStageBoxState.CLAIMED);
        pumpkin.Find("UseCandyDisabledState")!.SetActive(state == HalloweenCandyStageBoxState.DOING);
        pumpkin.Find("UseCandyButton")!.SetActive(state == HalloweenCandyStageBoxState.FIHISH);
        pumpkin.Find("UseCandyFinishState")!.SetActive(state == HalloweenCandyStageBoxState.CLAIMED);
        pumpkin.Find("UseCandyDisabledState/QuantityText")!.Get<Label>()!.Text = $"{Math.Min(Candy.CandyCount, stage.NeedCandy)}/{stage.NeedCandy}";
    }

    private void ShowLight(float light)
    {
        // The 1 keeps a table without any light from dividing by zero.
        var share = light / Math.Max(Candy.WaterLimit, 1);
        // A little light stays visible: 2 of 100 is a share of 0.02, but is drawn as 0.07. No
        // light at all leaves the bar empty.
        GetItem<ProgressBar>(Root + "Light")!.JumpTo(light > 0 ? Math.Max(LeastLight, share) : 0);
        // The tween passes values in between, and the cast cuts them: 12.7 reads as 12.
        GetItem<Label>(Root + "Light/Text")!.Text = $"{(int)light} / {Candy.WaterLimit}";
    }

    /// <summary>The ghost comes, the golden pumpkin grows out of the ground, and then the player hears what it is about.</summary>
    private IEnumerator<Wait?> ShowFirstTime()
    {
        Play(Root + "Ghost", "appear");
        Play(Golden, "sprout");
        yield return Wait.Seconds(1);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.halloween_pumpkin_grow);
        yield return Wait.Seconds(3);

        // Whoever has tapped something by then is busy with it first.
        yield return Wait.Until(() => !_isBusy && !Manager<UIManager>.Instance.IsVeiled(this));
        // Asked again, since the player may have opened the help with its button during the wait.
        if (!Candy.OpenedWindow)
            OpenHelp();
    }

    private static void OpenHelp()
    {
        Candy.OpenedWindow = true;
        Candy.OpenHelp();
    }

    private void ShowReward(int place, SceneObject box)
    {
        var stage = Candy.Stages[place];
        if (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) is not TipRewardController tip)
            return;
        tip.ShowTipMsg(stage.Reward, box);
        tip.AddReward("HalloweenCandyAtlas", "moon", $"{stage.Water}");
    }

    private static void TellItSleeps() => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = "&key.UI_halloween_candy_notenough",
    });

    private void OnClickWake(int place)
    {
        if (!_isBusy)
            StartRoutine(Wake(place));
    }

    private IEnumerator<Wait?> Wake(int place)
    {
        var stage = Candy.Stages[place];
        // The model marks the stage and pays here, before the first wait, so what follows only
        // shows it. A refused claim leaves the window untouched.
        if (!Candy.ClaimStageReward(stage))
            yield break;
        _isBusy = true;
        // An older pouring would pull the bar its own way, and at its end set GetButton by a
        // canOpen that is out of date.
        _pouring?.Stop();
        _light?.Stop();
        // HasWater already counts this pumpkin. If it is 30 with 10 from this one, the bar goes
        // back to 20, and PourLight fills it up again.
        ShowLight(Candy.HasWater - stage.Water);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.halloween_boxopen);
        GetItem(PathOf(place) + "/UseCandyButton")!.SetActive(false);
        Play(PathOf(place) + "/Box", "wake");
        yield return Wait.Seconds(SecondsToWake);
        yield return Wait.For(StartRoutine(Celebrate(HalloweenCandyModel.ReadRewards(stage.Reward), stage.Id)));
        // Released before the light pours, so the next pumpkin can be woken meanwhile.
        _isBusy = false;
        _pouring = StartRoutine(PourLight(stage.Water));
    }

    /// <summary>As long as it lacks moons, it says what they are for.</summary>
    private void OnTapGolden(SceneObject pumpkin)
    {
        // Once the last prize is taken the light is still full, and the claim behind this tap is
        // refused without a word.
        if (Candy.IsFullWater)
            OnClickGolden();
        else if (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) is TipBoxController tip)
            tip.ShowTipMsg(Texts.Get("&key.UI_candy_golden", Candy.WaterLimit), pumpkin, offsetY: pumpkin.Transform.Size.Y / 2);
    }

    private void OnClickGolden()
    {
        // The busy check has to come first, because ClaimFinalReward pays as soon as it is called.
        if (!_isBusy && Candy.ClaimFinalReward())
            StartRoutine(OpenGolden());
    }

    private IEnumerator<Wait?> OpenGolden()
    {
        _isBusy = true;
        GetItem(Root + "GetButton")!.SetActive(false);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.halloween_boxopen);
        Play(Golden, "open");
        yield return Wait.Seconds(1);
        yield return Wait.For(StartRoutine(Celebrate(Candy.FinalReward, stageId: 0)));
        Refresh();
        _isBusy = false;
    }

    /// <summary>Shows what the player has got, until they go on.</summary>
    private IEnumerator<Wait?> Celebrate(IReadOnlyList<(int Id, int Count)> rewards, int stageId)
    {
        // Without a reward window the garden stays in view, and the waiting routine goes straight
        // on.
        if (HalloweenCandyRewardController.Open(rewards, stageId) is not { } window)
            yield break;
        // The garden is hidden under the prize, and comes back only when that window is destroyed.
        GetItem("Root")!.SetActive(false);
        yield return Wait.Until(() => window.IsDestroyed);
        GetItem("Root")!.SetActive(true);
    }

    /// <summary>The ghost carries the light of a pumpkin that has just woken to the golden one, and that grows.</summary>
    private IEnumerator<Wait?> PourLight(int light)
    {
        Refresh();
        // After the sixth pumpkin Refresh has just turned the button on. It is held back until the
        // bar is full, then gets this state again.
        var canOpen = GetItem(Root + "GetButton")!.ActiveSelf;
        GetItem(Root + "GetButton")!.SetActive(false);
        Play(Root + "Ghost", "pour");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.halloween_water);
        yield return Wait.Seconds(SecondsUntilLight);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.halloween_pumpkin_grow);
        // The woken pumpkin is counted already, so a fourth one takes the scale from 1.15 to 1.2.
        GetItem(Golden)!.Transform.ScaleTo(GoldenScale, GrowSeconds, Ease.OutBack);
        // Starts at the value to which Wake has set the bar back, so the light doesn't jump.
        _light = Stage.Tweens.Number(Candy.HasWater - light, Candy.HasWater, LightSeconds, ShowLight, Ease.Linear, Object);
        yield return _light.Done;
        GetItem(Root + "GetButton")!.SetActive(canOpen);
    }

    private void Play(string path, string clip) => GetItem<Animator>(path)!.Play(clip);
}
