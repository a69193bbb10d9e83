/*
 * Asks the player to confirm before a running level is given up. Open makes the window through
 * Trail and hands it the level, which Init keeps for the two buttons. Staying, by button or by
 * going back, reports the choice and closes; leaving also sends the level's result as a quit and
 * passes the way to the map to Close as its callback.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Level;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The player is about to leave a level from its pause. The ticket for it is gone then.</summary>
public sealed class NoDieChallengeExitController : EventWindow
{
    private LevelCollection _level = null!;

    protected override ActivityEntityBaseModel Event => Trail;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    /// <summary>
    /// When OpenWindow gives no window of this type, Init is skipped, so the popup is not reported
    /// either.
    /// </summary>
    public static void Open(LevelCollection level) => (Trail.OpenWindow("NoDieChallengeExit") as NoDieChallengeExitController)?.Init(level);

    public override bool OnBack()
    {
        Trail.Report(OpsEventAction.UseEnergyClose, $"{_level.ActivityLevelId}");
        Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "StayButton", _ => OnBack());
        BindEvent(Root + "LeaveButton", _ => OnClickLeave());
    }

    private void Init(LevelCollection level)
    {
        _level = level;
        GetItem<Label>(Root + "Title/Ribbon/Text")!.Text = NoDieChallengeStartUIController.TitleOf(level.ActivityLevelId);
        Trail.Report(OpsEventAction.PopUseEnergy, $"{level.ActivityLevelId}");
    }

    private void OnClickLeave()
    {
        Trail.Report(OpsEventAction.UseEnergyYes, $"{_level.ActivityLevelId}");
        _level.LevelResult.SendEvent(isFromQuit: true);
        Close(static () => Trail.GoToMap(recommendLevel: false));
    }
}
