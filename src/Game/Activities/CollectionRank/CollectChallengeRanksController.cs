/*
 * Lists the runners of the race in a RaceRows made anew at each opening. Unlike the list on the
 * leaderboard, this one gets no tap action.
 */
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>All who take part in the race.</summary>
public sealed class CollectChallengeRanksController : EventWindow
{
    protected override ActivityEntityBaseModel Event => Manager<CollectionRankActivityModel>.Instance;

    protected override void PrivateAwake() => BindEvent(Root + "Close", _ => Close());

    protected override void OnOpenWindow() => new RaceRows(GetItem(Root + "List")!, tapped: null).Refresh();
}
