/*
 * Extends the common kitchen display with a longer score bar that carries the daily tins, a
 * counter of waves and a banner between them. PrivateInit hides what an endless level has no use
 * for, builds or finds the extra parts and resets the counters. After that, guests walking in may
 * start the rest between waves, and score changes mark the tins. Both paths work on the parts
 * object, so it has to exist before either runs.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Hud;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.Endless;

/// <summary>
/// What the player sees around the kitchen on an endless evening: the lunch tins along the score, the waves served, and a
/// word between two waves.
/// </summary>
public sealed class EndlessGameUIController : GameUIController
{
    private const string PartsUi = "UI/Cooking/EndlessMode/EveningKitchen";
    private const string Parts = "Evening";
    private const string Goal = "TopGameUI/Image/Slider";
    private const float BreakSeconds = 4;

    /// <summary>The bar of the score is that much longer than others: the lunch tins stand on it.</summary>
    private const float RoomForTins = 96;

    /// <summary>Nothing runs out on this evening, and its rules stand in the middle.</summary>
    private static readonly string[] Unused = ["Time", "Customer", "Left", "NumberText", "Limit"];

    /// <summary>
    /// Set in PrivateInit; the score, the wave counter and the rest routine look up their objects
    /// under it.
    /// </summary>
    private SceneObject _parts = null!;
    private int _waves;
    /// <summary>
    /// The score at the previous update, kept to notice the moment at which a goal is crossed.
    /// </summary>
    private int _lastScore;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    /// <summary>Waves that the player has served to the last guest.</summary>
    public int Waves => _waves;

    public override void ActionWhenCustomerWalkIn(int count)
    {
        // PromptLocation lists the guest counts that close a wave. With 10 and 25 in it, the tenth
        // and the twenty-fifth guest each start a rest.
        if (LevelCollection.CopyConfig.PromptLocation.Contains(count))
            StartRoutine(RestBetweenWaves());
    }

    public override void SetProgressValue(int value)
    {
        base.SetProgressValue(value);
        for (var box = 1; box <= EndlessActivityModel.Boxes; box++)
        {
            var goal = Evening.Config!.GetDailyRewardScore(box);
            // Plays only on the update that crosses the goal. With a goal of 500, going from 450
            // to 520 plays it, and going on to 560 does not, because the last score is then 520. A
            // tin already taken today stays still.
            if (_lastScore < goal && value >= goal && !Evening.IsBoxTaken(box))
                _parts.Find($"Tins/Tin{box}")!.Get<Animator>()!.Play("gain");
            _parts.Find($"Tins/Tin{box}/Done")!.SetActive(value >= goal || Evening.IsBoxTaken(box));
        }

        _lastScore = value;
    }

    protected override string ProgressOf(int score) => Utils.FormatNumber(score);

    protected override void PrivateInit()
    {
        base.PrivateInit();
        foreach (var part in Unused)
            GetItem("TopGameUI/Image/" + part)?.SetActive(false);
        FlyGoalTS.Get<Image>()!.Sprite = Stage.Assets.Sprite("UICommon/star", Name);
        // MakeParts adds to sizes and shifts positions, so parts that are already there are
        // reused; making them again would widen the bar a second time.
        _parts = Object.Find(Parts) ?? MakeParts();
        _parts.Find("Slips")!.SetActive(LevelCollection.CopyConfig.LevelFailType == (int)GameFailedTypeEnum.E_All);
        _waves = 0;
        _lastScore = 0;
        ShowWaves();
        // Comes after the parts are found and the last score is cleared. At score 0 it still marks
        // the tins that were taken earlier today.
        SetProgressValue(0);
    }

    private SceneObject MakeParts()
    {
        var goal = GetItem(Goal)!.Transform;
        goal.Size += new Vector2(RoomForTins, 0);
        var back = goal.Object.Find("Back")!;
        back.Get<Image>()!.Sprite = Stage.Assets.Sprite("UICommon/capsule", Name);
        // The back copies the size of the slider, which has already grown, while the well and the
        // fill below keep their own sizes and grow by the same amount.
        back.Transform.Size = goal.Size;
        foreach (var part in new[] { "Well", "Fill" })
            goal.Object.Find(part)!.Transform.Size += new Vector2(RoomForTins, 0);
        FlyGoalTS.Transform.AnchoredPosition -= new Vector2(RoomForTins / 2, 0);
        goal.Object.Find("NumberText")!.Transform.AnchoredPosition -= new Vector2(RoomForTins * 0.85f, 0);
        GetItem("Buff")!.Transform.AnchoredPosition += new Vector2(RoomForTins, 0);
        var parts = Stage.Templates.Make(PartsUi, Object)!;
        parts.Name = Parts;
        return parts;
    }

    /// <summary>The doors close until the last guest of the wave has gone.</summary>
    private IEnumerator<Wait?> RestBetweenWaves()
    {
        var guests = LevelCollection.CustomerMgr;
        guests.IsClosed = true;
        // Guests already inside are still served; the routine looks once a second until none is
        // left on screen.
        while (guests.GetCustomerCountOnScreen() > 0)
            yield return Wait.Seconds(1);
        // When the game ends during the wait, the wave is not counted and the doors stay shut.
        if (IsGameEnd)
            yield break;
        _waves++;
        ShowWaves();
        _parts.Find("Counter")!.Get<Animator>()!.Play("hop");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_endless_wave_tip);
        var banner = _parts.Find("Coming")!;
        banner.Find("Done")!.Get<Label>()!.Text = Texts.Get("&key.UI_evening_wave_done", _waves);
        banner.SetActive(true);
        yield return Wait.Seconds(BreakSeconds);
        banner.SetActive(false);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.door_bell);
        // The doors open only after the banner has gone, so the rest lasts as long as the last
        // guests stay plus four seconds.
        guests.IsClosed = false;
    }

    private void ShowWaves() => _parts.Find("Counter/Text")!.Get<Label>()!.Text = $"{_waves}";
}
