/*
 * Draws the way through the stages of the cup, starts the next level and hands over the gifts.
 * Refresh redraws the steps and the panel from the model's LevelIndex, ReceivedCnt and
 * CanReceiveCurStageReward; the window itself remembers little more than whether a gift is being
 * opened. PlayButton has two tasks: it opens a gift that waits, and otherwise starts the level
 * with the chosen boosts. OpenGift plays the animation, takes the reward from the model and shows
 * it in its own window, and OnGiftTaken then redraws everything and, after the last gift, sends
 * the cup up the stairs.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Preparation;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>
/// The stairs to the cup: a step for each stage, with a lamp for each won level and the gift on top. Beside them stands the
/// level that comes next.
/// </summary>
public sealed class CookingMasterCupLevelPropertyController : EventWindow
{
    private const string Panel = Root + "Panel/";
    private const float HopSeconds = 0.34f;
    private const float HopHeight = 0.7f;
    private const float SizeOnTop = 0.52f;

    private LevelTargets _targets = null!;
    /// <summary>
    /// Built once in PrivateAwake and filled by ShowLevel; what the player selects here goes to
    /// Cup.Play.
    /// </summary>
    private LevelBoosts _boosts = null!;
    /// <summary>
    /// True from the tap on a gift until its animation is over. It keeps a second tap from taking
    /// the reward again, and the end of the event from breaking in.
    /// </summary>
    private bool _isOpening;

    protected override ActivityEntityBaseModel Event => Cup;

    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "HelpButton", static _ => Cup.OpenWindow("CookingMasterCupHelp"));
        BindEvent(Root + "PlayButton", _ => OnClickPlay());
        BindEvent(Root + "PlayButtonDisabled", static _ => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = "&key.UI_Map201_Finish_Pop_text_Tips",
            HasCloseButton = false,
        }));
        for (var stage = 1; stage <= Steps.Count; stage++)
        {
            // The handlers run long after the loop, and a for loop has one variable for all its
            // rounds. Without this copy each gift would report the value after the last round,
            // Steps.Count + 1.
            var number = stage;
            BindEvent("Body/Top/Gift", gift => OnClickGift(number, gift), Steps[stage - 1]);
        }

        _targets = new LevelTargets(GetItem(Panel + "Level/GameModeGroup")!);
        _boosts = new LevelBoosts(GetItem(Panel + "Level/UsePropsGroup")!);
    }

    protected override void OnOpenWindow()
    {
        ShowTime(Root + "Timer");
        Refresh();
        // ReceivedCnt counts gifts from 1 and Steps is indexed from 0, so the count of gifts taken
        // is also the index of the step whose gift is next.
        if (Cup.CanReceiveCurStageReward)
            Steps[Cup.ReceivedCnt].Get<Animator>()!.Play("complete");
    }

    /// <summary>The player may have bought boosts.</summary>
    protected override void OnReloadWindow() => ShowLevel();

    /// <summary>A gift that waits can still be opened, and whoever has won all may look at the stairs.</summary>
    protected override void OnEventEnded()
    {
        if (!_isOpening && !Cup.CanReceiveCurStageReward && !Cup.AllReceived)
            TellEnd();
    }

    private IReadOnlyList<SceneObject> Steps => GetItem(Root + "Steps")!.Children;

    private void Refresh()
    {
        for (var stage = 1; stage <= Steps.Count; stage++)
            ShowStep(Steps[stage - 1], stage);
        ShowLevel();
    }

    private static void ShowStep(SceneObject step, int stage)
    {
        const int Lamps = CookingMasterCupActivityModel.LevelsOfStage;
        // The levels won in earlier stages are taken off and the rest is held between 0 and Lamps.
        // With five lamps and LevelIndex 7, stage 1 gets 5, stage 2 gets 2, and stage 3 gets 0
        // instead of -3.
        var won = Math.Clamp(Cup.LevelIndex - ((stage - 1) * Lamps), 0, Lamps);
        var isReceived = stage <= Cup.ReceivedCnt;
        var isReady = Cup.CanReceiveCurStageReward && stage == Cup.ReceivedCnt + 1;
        var isNext = !isReceived && stage == Cup.ReceivedCnt + 1;
        step.SetActive(stage <= Cup.StageCount);
        step.Find("Body/Won")!.SetActive(won == Lamps);
        var lamps = step.Find("Body/Top/Lamps")!.Children;
        for (var i = 0; i < lamps.Count; i++)
            lamps[i].Find("On")!.SetActive(i < won);
        var gift = step.Find("Body/Top/Gift")!;
        var look = isReceived ? "-empty" : isReady ? "-ready" : "";
        gift.Find("Box")!.Get<Image>()!.Sprite =
            Engine.Stage.Current.Assets.Sprite($"CookingMasterCupAtlas/{Cup.GetGift(stage)?.PackUI}{look}", nameof(CookingMasterCupLevelPropertyController));
        gift.Find("Done")!.SetActive(isReceived);
        gift.Get<Button>()!.Interactable = !isReceived;
        // The gift after the last one taken is ready or merely next, so isReady is asked first;
        // gifts already taken and those further up rest in "finished".
        gift.Get<Animator>()!.Play(isReady ? "giftready" : isNext ? "giftloop" : "finished");
    }

    /// <summary>The panel shows the next level, the gift that waits, or that all is won.</summary>
    private void ShowLevel()
    {
        var isGift = Cup.CanReceiveCurStageReward;
        var isOver = Cup.AllReceived;
        // While a gift waits, the panel stays with the stage just won, although LevelIndex already
        // points past it: with ReceivedCnt 0 and LevelIndex 5 it is stage 1 with five gold plates.
        // When all is won, it is the last stage received.
        var stage = isGift || isOver ? Cup.ReceivedCnt + (isGift ? 1 : 0) : Cup.GetCurstage();
        GetItem(Panel + "Level")!.SetActive(!isGift && !isOver);
        GetItem(Panel + "Gift")!.SetActive(isGift);
        GetItem(Panel + "Champion")!.SetActive(isOver);
        GetItem(Panel + "Plates")!.SetActive(!isOver);
        GetItem(Root + "Timer")!.SetActive(!isOver);
        GetItem(Root + "PlayButton")!.SetActive(!isOver);
        GetItem(Root + "PlayButtonDisabled")!.SetActive(isOver);
        GetItem<Label>(Root + "PlayButton/Text")!.Text = isGift ? "&key.UI_button_claim_text" : "&key.UI_button_play";
        GetItem<Label>(Panel + "TitleText")!.Text = isOver ? "&key.UI_cup_champion"
            : isGift ? Texts.Get("&key.UI_cup_stage_done", stage)
            : $"{Texts.Get("&key.UI_levelstart_level_empty")}{Cup.LevelIndex + 1}";
        new CupPlates(GetItem(Panel + "Plates")!, stage).Show(Cup.LevelIndex);
        if (isGift)
            GetItem<Image>(Panel + "Gift/Box")!.Sprite = Stage.Assets.Sprite($"CookingMasterCupAtlas/{Cup.GetGift(stage)?.PackUI}-ready", Name);
        // The level's id is asked for only when there is a level to play. Without a row for it,
        // targets and boosts keep what they showed before.
        if (isGift || isOver || CommonUtils.GetLevelCfgByLevelId(Cup.GetCurLevelId()) is not { } level)
            return;
        var model = new LevelStartModel(new LevelModel(level), LevelStartModelType.MasterCup);
        _targets.Refresh(model);
        _boosts.Refresh(model);
    }

    private void OnClickPlay()
    {
        if (Cup.CanReceiveCurStageReward)
        {
            OpenGift();
            return;
        }

        if (Cup.IsActivityOpened && Cup.MapResReady())
            Cup.Play(_boosts.SelectedBoosts);
        else
            Close();
    }

    private void OnClickGift(int stage, SceneObject gift)
    {
        // ShowStep disables the buttons of gifts already taken, so the tip is for gifts not yet
        // won and lists what is in them.
        if (Cup.CanReceiveCurStageReward && stage == Cup.ReceivedCnt + 1)
            OpenGift();
        else if (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) is TipRewardController tip)
            tip.ShowTipMsg(Cup.GetGift(stage)!.Rewards, gift);
    }

    private void OpenGift()
    {
        if (_isOpening)
            return;
        _isOpening = true;
        // Looked up before the reward is taken, while ReceivedCnt is still the index of this
        // gift's step.
        var gift = Steps[Cup.ReceivedCnt].Find("Body/Top/Gift")!.Get<Animator>()!;
        gift.Play("giftopen");
        Object.After(gift.LengthOf("giftopen"), () =>
        {
            _isOpening = false;
            var rewards = Cup.ReceiveCurStageReward();
            // ReceivedCnt is read after ReceiveCurStageReward because it now has to be the number
            // of the stage just opened, which before was ReceivedCnt + 1. If no reward window
            // opens, the stairs carry on at once instead of waiting for a Closed that never comes.
            if (CookingMasterCupRewardController.Open(rewards, Cup.ReceivedCnt) is { } window)
                window.Closed = OnGiftTaken;
            else
                OnGiftTaken();
        });
    }

    private void OnGiftTaken()
    {
        // The reward window calls back whenever it is closed, and by then the stairs may be gone
        // with all the objects that Refresh would touch.
        if (IsDestroyed)
            return;
        Refresh();
        if (Cup.AllReceived)
            StartRoutine(ClimbStairs());
    }

    /// <summary>With the last gift open, the cup hops up step by step.</summary>
    private IEnumerator<Wait?> ClimbStairs()
    {
        var cup = GetItem(Root + "Cup")!;
        // Shrinking lasts as long as all hops together, so the cup reaches its final size with the
        // last one: six steps would take 6 * 0.34 = 2.04 seconds. Each hop is waited for before
        // the next begins.
        cup.Transform.ScaleTo(SizeOnTop, HopSeconds * Steps.Count);
        foreach (var step in Steps)
        {
            var top = step.Find("Body/Top")!.Transform;
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.get_like);
            yield return cup.Transform.MoveInArcTo(top.Position, HopHeight, HopSeconds).Done;
        }

        GetItem(Root + "Party")!.SetActive(true);
    }
}
