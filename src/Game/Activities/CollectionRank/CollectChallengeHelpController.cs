/*
 * Ties the common help window to the race; the event is all it adds to its base.
 */
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>How the race goes.</summary>
public sealed class CollectChallengeHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<CollectionRankActivityModel>.Instance;
}
