using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Social;
using Quillo.Game.UI.Lists;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The list of all who race. The player's own row is always in view.</summary>
/// <param name="view">It holds rows of the kit: the template, and the player's own.</param>
/// <param name="tapped">The player has tapped a row; null when nothing follows.</param>
internal sealed class RaceRows(SceneObject view, Action? tapped)
{
    private readonly ReuseScrollView _list = view.Get<ReuseScrollView>()!;
    private readonly SceneObject _own = view.Find("Viewport/Content/Own")!;
    private IReadOnlyList<RankData> _ranks = [];

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    /// <summary>Shows how it stands, around the player's place.</summary>
    /// <param name="seconds">How long the list glides there.</param>
    public void Refresh(float seconds = 0)
    {
        _ranks = Race.GetRankList();
        var mine = Race.GetMyRank() - 1;
        _list.Setup(_ranks.Count, FillNeighbour);
        Fill(_own, mine);
        Manager<FacebookPicMgr>.Instance.ShowOwn(_own.Find("Head")!);
        _list.Pin(_own, mine);
        _list.ScrollTo(Math.Max(0, mine - 1), seconds);
    }

    private static void ShowReward(int rank, SceneObject chest)
    {
        if (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) is TipRewardController tip)
            tip.ShowTipMsg(Race.GetRankRewardString(rank), chest);
    }

    /// <summary>The player's own row lies over their place.</summary>
    private void FillNeighbour(SceneObject row, int index)
    {
        row.Alpha = _ranks[index].IsPlayer ? 0 : 1;
        Fill(row, index);
    }

    private void Fill(SceneObject row, int index)
    {
        var (entry, rank) = (_ranks[index], index + 1);
        var medal = CollectionRankActivityModel.GetRankImage(rank);
        var chest = CollectionRankActivityModel.GetRankRewardBoxImage(rank);
        row.Find("Medal")!.SetActive(medal is not null);
        row.Find("Medal")!.Get<Image>()!.Sprite = medal;
        row.Find("Rank")!.Get<Label>()!.Text = medal is null ? $"{rank}" : "";
        row.Find("Head")!.Get<Image>()!.Sprite = CollectionRankActivityModel.GetRobotHeadImage(entry.UserId);
        row.Find("Name")!.Get<Label>()!.Text = Race.GetNameOf(entry.UserId);
        row.Find("Score")!.Get<Label>()!.Text = Utils.FormatNumber(entry.Score);
        var box = row.Find("Chest")!;
        box.SetActive(chest is not null);
        box.Find("Box")!.Get<Image>()!.Sprite = chest;
        box.Get<Button>()!.SetListener(() => ShowReward(rank, box));
        row.Get<Button>()!.SetListener(tapped);
        row.Get<Button>()!.Enabled = tapped is not null;
    }
}
