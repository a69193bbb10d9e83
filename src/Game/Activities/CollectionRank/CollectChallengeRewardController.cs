using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>A box of treats springs open. The window is opened with its rewards and the number of its task.</summary>
public sealed class CollectChallengeRewardController : EventRewardWindow
{
    protected override ActivityEntityBaseModel Event => Race;

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        GetItem<Image>(Root + "Box")!.Sprite = Race.GetTaskBoxImage((int)arguments[1], isOpen: true);
    }
}
