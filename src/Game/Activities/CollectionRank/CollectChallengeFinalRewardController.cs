/*
 * Shows the chest of one place, with its medal and the rewards it holds. Open parses the place's
 * reward string and stores it together with the place, from which OnOpenWindow picks the pictures
 * and the text. Nothing is paid here: CollectChallengeLeadController claims the chest first and
 * opens this window only when that has succeeded.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The chest of the player's place springs open.</summary>
public sealed class CollectChallengeFinalRewardController : EventRewardWindow
{
    private int _rank;

    protected override ActivityEntityBaseModel Event => Manager<CollectionRankActivityModel>.Instance;

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    public static CollectChallengeFinalRewardController? Open(int rank) => Race.OpenWindow<CollectChallengeFinalRewardController>(
        window => (window.Rewards, window._rank) = (CommonUtils.RewardStringToData(Race.GetRankRewardString(rank)), rank));

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Places 4 to 10 share one chest, so place 7 gets chest-4 and chest-4-open.
        ShowBox("Cheer/Box", CollectionRankActivityModel.GetRankRewardBoxImage(_rank), CollectionRankActivityModel.GetRankRewardBoxImage(_rank, isOpen: true));
        GetItem<Image>(Root + "Cheer/Medal")!.Sprite = CollectionRankActivityModel.GetRankImage(_rank);
        // Only the first three places have a medal. For place 5 the picture is null and its object
        // is hidden.
        GetItem(Root + "Cheer/Medal")!.SetActive(CollectionRankActivityModel.GetRankImage(_rank) is not null);
        GetItem<Label>(Root + "Place")!.Text = Texts.Get("&key.UI_race_place", _rank);
    }
}
