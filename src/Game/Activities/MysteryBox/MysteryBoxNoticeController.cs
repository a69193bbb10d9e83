/*
 * Announces the event, with the boosts that may be in the box as prizes and the box as it looks
 * after one win.
 */
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>Tells, once a round, that somebody waits in a box.</summary>
public sealed class MysteryBoxNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Box;

    /// <summary>
    /// PossibleBoosts holds ids without amounts, so each gets a count of 0.
    /// </summary>
    protected override IEnumerable<(int Id, int Count)> Prizes => Box.PossibleBoosts.Select(static boost => (boost, 0));

    private static MysteryBoxActivityModel Box => Manager<MysteryBoxActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        GetItem(Root + "Box")!.Add<MysteryBoxView>().Show(1);
    }

    /// <summary>
    /// FindLevelNewest takes the Closed callback and runs while the text is built, so it has
    /// returned before Report starts.
    /// </summary>
    protected override void GoOn() => Box.Report(OpsEventAction.Play, $"{RestaurantUtils.FindLevelNewest(Closed)}");
}
