/*
 * Shows how the longest combo of a won level compares with its target, and the spoon bar of the
 * chest it counts to. Open hands over the outcome, which OnOpenWindow needs. That method draws the
 * bar as it stood before the level, starts the "won" or "missed" animation and closes the window
 * after the animation's length. AddSpoon brings the bar up to date in between, only when a spoon
 * was won.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>After a won level: a spoon flies into the bar, or was missed. It goes by itself, and any tap ends it sooner.</summary>
public sealed class ComboMasterRewardController : EventWindow
{
    private const float SecondsUntilSpoonLands = 0.84f;
    private ComboMasterOutcome _outcome = null!;

    protected override ActivityEntityBaseModel Event => Dragon;

    private static ComboMasterActivityModel Dragon => Manager<ComboMasterActivityModel>.Instance;

    public static ComboMasterRewardController? Open(ComboMasterOutcome outcome) =>
        Dragon.OpenWindow<ComboMasterRewardController>(window => window._outcome = outcome);

    protected override void PrivateAwake() => BindEvent("Root", _ => Close());

    protected override void OnOpenWindow()
    {
        var outcome = _outcome;
        var state = outcome.GotNewSpoon ? "won" : "missed";
        // Spoons already includes the new one: 5 after a win means that the bar starts at 4 and
        // moves to 5. After a miss both numbers are the same.
        var (before, now) = (outcome.Spoons - (outcome.GotNewSpoon ? 1 : 0), outcome.Spoons);
        var words = outcome.GotNewSpoon ? "&key.UI_combomaster_combo" : "&key.UI_combomaster_missed";
        GetItem(Root + "Title")!.GetInTree<Label>()!.Text = TitleOf(outcome);
        GetItem<Label>(Root + "Combo")!.Text =
            Texts.Get(words, outcome.Combo, outcome.Target);
        GetItem<Image>(Root + "Chest")!.Sprite = Stage.Assets.Sprite(Dragon.GetChestPicture(outcome.Goal, isOpen: false), Name);
        GetItem(Root + "Hearth/Dragon/Awake")!.SetActive(outcome.GotNewSpoon);
        GetItem(Root + "Hearth/Dragon/Asleep")!.SetActive(!outcome.GotNewSpoon);
        ShowSpoons(before, outcome.Goal.SpoonTarget);
        GetItem<ProgressBar>(Root + "Bar")!.JumpTo((float)before / outcome.Goal.SpoonTarget);
        if (outcome.GotNewSpoon)
            Object.After(SecondsUntilSpoonLands, () => AddSpoon(now, outcome.Goal.SpoonTarget));
        var animator = Object.Get<Animator>()!;
        animator.Play(state);
        Object.After(animator.LengthOf(state), Close);
        Manager<AudioManager>.Instance.PlaySound(outcome.GotNewSpoon ? SfxNameConst.sfx_combomaster_success : SfxNameConst.sfx_combomaster_fail);
    }

    /// <summary>
    /// Plays nothing, as OnOpenWindow picks the sound itself by whether a spoon was won.
    /// </summary>
    protected override void OpenWindowAudio()
    {
    }

    /// <summary>
    /// With a target of 6, a missed combo of 5 is called close, and one of 4 far.
    /// </summary>
    private static string TitleOf(ComboMasterOutcome outcome) =>
        outcome.GotNewSpoon ? "&key.UI_combomaster_spoon"
        : outcome.Combo == outcome.Target - 1 ? "&key.UI_combomaster_close"
        : "&key.UI_combomaster_far";

    private void AddSpoon(int now, int goal)
    {
        ShowSpoons(now, goal);
        GetItem<ProgressBar>(Root + "Bar")!.Value = (float)now / goal;
        // A reach of 130 picks the flame of length 150, the nearest one, and shrinks it to about
        // 0.87 of its width.
        DragonFire.Breathe(GetItem(Root + "Fire")!, 130);
    }

    private void ShowSpoons(int count, int goal) => GetItem<Label>(Root + "Bar/Text")!.Text = $"{count} / {goal}";
}
