using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>A box of treats springs open. The window is opened with its rewards and the number of its task.</summary>
public sealed class CollectChallengeRewardController : EventRewardWindow
{
    protected override ActivityEntityBaseModel Event => Race;

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        var task = (int)arguments[1];
        ShowBox("Cheer/Box", Race.GetTaskBoxImage(task), Race.GetTaskBoxImage(task, isOpen: true));
        GetItem<Label>(Root + "Found")!.Text =
            Texts.Get("&key.UI_race_found", $"{Race.GetTaskCollectionNumber(task)}");
    }

    /// <summary>The next box takes the place of this one.</summary>
    protected override void OnCloseWindow(bool destroy) =>
        Manager<EventDispatcher>.Instance.DispatchEvent(new CollectionRankActivityStateChangedEvent());
}
