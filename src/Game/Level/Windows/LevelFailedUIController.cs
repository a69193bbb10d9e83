/*
 * Shows how close a lost level came and what would help, then lets the player retry or go home.
 * Open hands the level to Init, which fills the window, raises a shield over it and starts
 * WaitForPlayer. Until that shield is destroyed the ways on stay invisible. Afterwards the retry
 * button leads to LevelRetryController, while the close and upgrade buttons lead home through
 * LevelExit. The item "Wait" is active while the player has to wait, and OnBack goes by it.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Level.Windows;

/// <summary>A level is lost: the player sees how close it was and what would help, and may try again.</summary>
public sealed class LevelFailedUIController : UIWindowController
{
    private const string Panel = "LevelFailedUI/";
    private const string Target = Panel + "ui/MiddleBG/Target/";

    /// <summary>The last plate lies on the table.</summary>
    private const float SecondsUntilItStands = 1.1f;

    private LevelCollection _level = null!;
    private TapShield? _shield;

    public static void Open(LevelCollection level) => Manager<UIManager>.Instance
        .OpenCookingWindow<LevelFailedUIController>("Common/LevelFailedUI", UIWindowType.Normal)?.Init(level);

    /// <summary>
    /// While "Wait" is active, back only removes the shield, which ends the waiting early; a later
    /// press closes the window. After GoHome has set "Wait" again the shield is gone, so back does
    /// nothing.
    /// </summary>
    public override bool OnBack()
    {
        if (!GetItem("Wait")!.ActiveSelf)
            OnClickClose();
        else if (_shield.IsAlive())
            _shield.Object.Destroy();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "ui/close", _ => OnClickClose());
        BindEvent(Panel + "Button/Retry/RetryButton", _ => OnClickRetry());
        BindEvent(Panel + "Advice/UpgradeButton", _ => OnClickUpgrade());
    }

    private void Init(LevelCollection level)
    {
        _level = level;
        GetItem<Label>(Panel + "ui/Ribbon/Title")!.Text = LevelTitle.Of(level);
        GetItem<Label>(Panel + "ui/Reason")!.Text = GoalView.ReasonOf(level.LevelResult);
        GetItem<Label>("Comfort/Text")!.Text = GoalView.ComfortFor(level.LevelResult);
        LostRules.Show(GetItem(Target + "Rules")!, level);
        ServedPlaces.Show(GetItem(Target + "Table/Places")!, level);
        ShowAdvice(level);
        LevelExit.Conclude(level, isWon: false);
        ShowWaysOn(false);
        _shield = TapShield.Raise(this, SecondsUntilItStands);
        StartRoutine(WaitForPlayer(_shield));
        // Counted here, so the number that LevelRetryController reports already includes this
        // loss.
        level.LevelFailedTimes++;
        Manager<ClientMgr>.Instance.LevelFailed(level.LevelId);
    }

    /// <summary>Something in the kitchen that would help, or else a good tip.</summary>
    private void ShowAdvice(LevelCollection level)
    {
        // There are three cases. Without advice a random tip fills the row and the retry button
        // bears no mark. Advice that is ready shows "Up" and the notice, and advice that is not
        // ready shows the red point. Both patterns fail on null, so the two marks never appear
        // together.
        var advice = UpgradeAdvice.Find(level);
        var row = GetItem(Panel + "Advice")!;
        GetItem("Icon", row)!.SetActive(advice is not null);
        GetItem("Tip", row)!.SetActive(advice is null);
        GetItem("Up", row)!.SetActive(advice is { IsReady: true });
        GetItem("UpgradeButton", row)!.SetActive(advice is not null);
        GetItem(Panel + "Button/Retry/RetryButton/__UpgradeNotice")!.SetActive(advice is { IsReady: true });
        GetItem(Panel + "Button/Retry/RetryButton/__RedPoint")!.SetActive(advice is { IsReady: false });
        if (advice is null)
            GetItem<Label>("Tip", row)!.Text = GameTextUtils.GetRandomTip();
        else
            advice.ShowOn(row);
    }

    private IEnumerator<Wait?> WaitForPlayer(TapShield shield)
    {
        GetItem("Wait")!.SetActive(true);
        yield return Wait.Until(() => shield.IsDestroyed);
        GetItem("Wait")!.SetActive(false);
        ShowWaysOn(true);
        if (!Manager<FCUpgradeGuider>.Instance.StartGuiderOnLevelFailedUI(GetItem(Panel + "Advice/UpgradeButton")!, OnClickUpgrade))
            yield break;

        // The guide speaks before the window, and nobody stands in two places.
        GetItem("Beside")!.SetActive(false);
        GetItem("Comfort")!.SetActive(false);
    }

    /// <summary>What can't be tapped yet does not look as if it could.</summary>
    private void ShowWaysOn(bool isShown)
    {
        // Only the alpha changes. The active state that ShowAdvice gave the upgrade button stays,
        // so it does not turn up without advice.
        foreach (var path in new[] { "Button", "ui/close", "Advice/UpgradeButton" })
            GetItem(Panel + path)!.Alpha = isShown ? 1 : 0;
        if (isShown)
            GetItem<Animator>(Panel + "Button")!.Play("rise");
    }

    private void OnClickRetry()
    {
        // The result is sent on the way out, here or in GoHome. LevelExit.Remember is left to the
        // retry window, which calls it when the player closes that one.
        _level.LevelResult.SendEvent(isFromQuit: false);
        Leave(GetItem("LevelFailedUI"), closed: () => LevelRetryController.Open(_level));
    }

    private void OnClickClose() => GoHome(new EnterWorldParm());

    private void OnClickUpgrade() => GoHome(new EnterWorldParm { OpenFoodCookerWindow = true });

    private void GoHome(EnterWorldParm parm)
    {
        // Keeps OnBack from going home a second time.
        GetItem("Wait")!.SetActive(true);
        _level.LevelResult.SendEvent(isFromQuit: false);
        LevelExit.Remember(isWon: false);
        LevelExit.GoHome(parm);
    }
}
