/*
 * Announces the event with its boosts as prizes and a finished tower, and reports the play action
 * when the player goes on.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>Tells, once a round, that there are boosts for wins in a row.</summary>
public sealed class WinStreakNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Streak;

    protected override IEnumerable<(int Id, int Count)> Prizes => Streak.Boosts.Select(static boost => ((int)boost, 0));

    private static WinStreakActivityModel Streak => Manager<WinStreakActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Written after the base has run, because it enlarges the pictures of cells whose text is
        // empty.
        foreach (var prize in GetItem(Root + "Board/Prizes")!.Children)
            prize.Find("Text")!.Get<Label>()!.Text = "&key.UI_common_free";
        // Passing the goal itself as the wins gives the full tower with its boosts.
        GetItem(Root + "Tower")!.Add<PlateTower>().Show(Streak.MinWinLevelAmount);
    }

    protected override void GoOn() => Streak.Report(OpsEventAction.Play, $"{RestaurantUtils.FindLevelNewest(Closed)}");
}
