using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>Shows the wins of the stretch that would be lost, before the player turns back.</summary>
public sealed class NoDieChallengeQuitController : EventWarningWindow
{
    private NoDieChallengeCourseController _course = null!;

    protected override ActivityEntityBaseModel Event => Trail;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    /// <param name="level">The level that still runs.</param>
    /// <param name="stay">The player would rather go on; null when the window behind this one takes care of it.</param>
    /// <param name="leave">The player turns back all the same.</param>
    public static void Open(LevelCollection level, Action? stay, Action leave)
    {
        Trail.Report(OpsEventAction.QuitPopup, $"{level.ActivityLevelId}");
        if (Trail.OpenWindow<NoDieChallengeQuitController>(window => window.Prepare(stay, leave, level, "")) is null)
            leave();
    }

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _course = GetItem(Root + "Course")!.Add<NoDieChallengeCourseController>();
        _course.Init(Level.ActivityLevelId);
        _course.Tremble();
        GetItem<Label>(Root + "Board/Text")!.Text = Trail.GetWinsBefore(Level.ActivityLevelId) is > 0 and var wins
            ? Texts.Count(wins, "&key.UI_trail_lose_one", "&key.UI_trail_lose")
            : "&key.UI_trail_lose_none";
    }

    protected override float ShowDecision(string motion) => _course.MoveWins(motion);
}
