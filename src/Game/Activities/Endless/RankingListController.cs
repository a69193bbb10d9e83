using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Ranks;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.UI.Lists;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Activities.Endless;

/// <summary>The best hundred of the event, with the player's own place always in view.</summary>
public sealed class RankingListController : EventWindow
{
    private const string Path = "Tournament/RankingList";
    private const string List = Root + "List";
    private const float Patience = 30;
    private const float SecondsBeforeSpinner = 0.5f;

    private IReadOnlyList<LeaderboardEntry> _entries = [];

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    /// <summary>Asks the server for the list first; without an answer the player reads why there is none.</summary>
    public static void Open(EndlessActivityModel evening)
    {
        Manager<WaitingManager>.Instance.OpenWindow(Patience, SecondsBeforeSpinner);
        Manager<RankingModel>.Instance.RequestActivityRankingListFromServer(evening.ActivityId, isAnswered =>
        {
            Manager<WaitingManager>.Instance.CloseWindow();
            if (isAnswered)
                Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip);
            else
                UI.CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_no_internet_tips", HasCloseButton = false });
        });
    }

    protected override void PrivateAwake() => BindEvent(Root + "Close", _ => Close());

    protected override void OnOpenWindow(object[] arguments)
    {
        ShowTime(Root + "Timer");
        var ranks = Manager<RankingModel>.Instance;
        _entries = ranks.GetEntries(Evening.ActivityId);
        for (var place = 1; place <= 3; place++)
            ShowOnPodium(GetItem($"{Root}Podium/Place{place}")!, place);
        var list = GetItem<ReuseScrollView>(List)!;
        list.Setup(_entries.Count, (row, index) => Fill(row, _entries[index]));
        var me = ranks.GetMe(Evening.ActivityId);
        Evening.Report(OpsEventAction.PopRank, me is null ? "999+" : $"{me.Rank}");
        var own = GetItem(Root + "Own")!;
        own.SetActive(me is null || (int)me.Rank > _entries.Count);
        if (me is not null)
        {
            Fill(own, me);
            list.ScrollTo(Math.Min((int)me.Rank, _entries.Count) - 1);
        }
        else
        {
            own.Find("Rank")!.Get<Label>()!.Text = "999+";
            own.Find("Score")!.Get<Label>()!.Text = "0";
        }
    }

    private void ShowOnPodium(SceneObject place, int rank)
    {
        var entry = _entries.FirstOrDefault(entry => entry.Rank == (ulong)rank);
        place.SetActive(entry is not null);
        if (entry is null)
            return;
        place.Find("Head")!.Get<Image>()!.Sprite = HeadOf(entry);
        place.Find("Name")!.Get<Label>()!.Text = NameOf(entry);
        place.Find("Score")!.Get<Label>()!.Text = $"{entry.Score:N0}";
    }

    private static void Fill(SceneObject row, LeaderboardEntry entry)
    {
        row.Find("Rank")!.Get<Label>()!.Text = entry.Rank > 999 ? "999+" : $"{entry.Rank}";
        row.Find("Mine")!.SetActive(IsMe(entry));
        row.Find("Head")!.Get<Image>()!.Sprite = HeadOf(entry);
        row.Find("Name")!.Get<Label>()!.Text = NameOf(entry);
        row.Find("Score")!.Get<Label>()!.Text = $"{entry.Score:N0}";
    }

    private static bool IsMe(LeaderboardEntry entry) =>
        entry.LeaderboardEntryId == Manager<RankingModel>.Instance.GetMe(Evening.ActivityId)?.LeaderboardEntryId;

    private static string NameOf(LeaderboardEntry entry) => IsMe(entry) ? "&key.UI_ranks_you" : entry.LeaderboardEntryId;

    /// <summary>Neighbours have their own face; strangers borrow one, always the same.</summary>
    private static Sprite HeadOf(LeaderboardEntry entry)
    {
        var people = Neighbour.All;
        var stranger = people[entry.LeaderboardEntryId.Sum(static letter => letter) % people.Count];
        var person = IsMe(entry) ? "mina" : (people.FirstOrDefault(one => one.Name == entry.LeaderboardEntryId) ?? stranger).Key;
        return Engine.Stage.Current.Assets.Sprite("MenAvatarAtlas/head-" + person, nameof(RankingListController));
    }
}
