using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The chest of the player's place springs open. The window is opened with its rewards and the place.</summary>
public sealed class CollectChallengeFinalRewardController : EventRewardWindow
{
    protected override ActivityEntityBaseModel Event => Manager<CollectionRankActivityModel>.Instance;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        var rank = (int)arguments[1];
        ShowBox("Cheer/Box", CollectionRankActivityModel.GetRankRewardBoxImage(rank), CollectionRankActivityModel.GetRankRewardBoxImage(rank, isOpen: true));
        GetItem<Image>(Root + "Cheer/Medal")!.Sprite = CollectionRankActivityModel.GetRankImage(rank);
        GetItem(Root + "Cheer/Medal")!.SetActive(CollectionRankActivityModel.GetRankImage(rank) is not null);
        GetItem<Label>(Root + "Place")!.Text = Texts.Get("&key.UI_race_place", rank);
    }
}
