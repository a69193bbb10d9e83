/*
 * Shows the ranks of the event as a podium and a scrolling list, with the player's own row pinned
 * to it. Open requests the ranks behind a waiting window and opens the list only after an answer,
 * so OnOpenWindow can read the entries from RankingModel. Fill draws the rows of the list and the
 * player's own row alike, and ShowChest notes which rank each chest stands for at the moment.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Ranks;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Social;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Lists;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Tips;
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

    /// <summary>
    /// Marks a player without an entry. Fill also uses it as the upper limit for ranks, and IsMe
    /// takes an entry with exactly this rank for the player.
    /// </summary>
    private const int NoRank = 9999;
    private const int LastCountedRank = 999;

    /// <summary>How many rows stand above the player's own when the list opens.</summary>
    private const int RowsAbove = 3;
    private const float SecondsOfGlide = 0.6f;

    /// <summary>
    /// The rank each chest shows at present. A chest that is a key here already has its listener.
    /// </summary>
    private readonly Dictionary<SceneObject, int> _ranks = [];
    private IReadOnlyList<LeaderboardEntry> _entries = [];
    private SceneObject _own = null!;
    private bool _isAuto;

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    /// <summary>Asks the server for the list first; without an answer the player reads why there is none.</summary>
    /// <param name="evening">The event.</param>
    /// <param name="isAuto">No tap has asked for it, as reports see it.</param>
    public static void Open(EndlessActivityModel evening, bool isAuto)
    {
        Manager<WaitingManager>.Instance.OpenWindow(Patience, SecondsBeforeSpinner);
        evening.RequestRanks(isAnswered =>
        {
            // The waiting window goes first, with or without an answer, so it doesn't stay behind
            // the list or the notice.
            Manager<WaitingManager>.Instance.CloseWindow();
            if (isAnswered)
                Manager<UIManager>.Instance.OpenCookingWindow<RankingListController>(Path, UIWindowType.PopupTip, list => list._isAuto = isAuto);
            else
                CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_no_internet_tips", HasCloseButton = false });
        });
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        _own = GetItem(Root + "Own")!;
    }

    protected override void OnOpenWindow()
    {
        ShowTime(Root + "Timer");
        var ranks = Manager<RankingModel>.Instance;
        _entries = ranks.GetEntries(Evening.ActivityId);
        for (var place = 1; place <= 3; place++)
            ShowOnPodium(GetItem($"{Root}Podium/Place{place}")!, place);
        var list = GetItem<ReuseScrollView>(List)!;
        // Rows are used again for other entries, so Fill has to set everything that differs
        // between them, including what is hidden.
        list.Setup(_entries.Count, (row, index) => Fill(row, _entries[index]));
        var me = ranks.GetMe(Evening.ActivityId);
        Evening.Report(OpsEventAction.PopRank, me is null ? "999+" : $"{me.Rank}", isAuto: _isAuto);
        // Without an entry, a made-up one lets Fill draw the row all the same; its rank reads
        // "999+".
        Fill(_own, me ?? new LeaderboardEntry { Rank = NoRank });
        _own.Find("Mine")!.SetActive(true);
        // Has to follow Fill, which puts a borrowed or stock face on the same head.
        Manager<FacebookPicMgr>.Instance.ShowOwn(_own.Find("Head")!);

        // Whoever stands behind the hundredth waits at the lower edge.
        var line = me is not null ? Math.Min((int)me.Rank - 1, _entries.Count) : _entries.Count;
        // The line counts from 0: rank 7 gives 6. Rank 250 in a list of 100 is held at 100, one
        // behind the last row, and so is a player without an entry.
        list.Pin(_own, line);
        if (line < _entries.Count)
            list.ScrollTo(Math.Max(0, line - RowsAbove), SecondsOfGlide);
    }

    /// <summary>The list stays, and the board behind it tells.</summary>
    protected override void OnEventEnded()
    {
    }

    /// <summary>One of the best three of the evening; the place stays empty without anybody.</summary>
    internal static void ShowOnPodium(SceneObject place, int rank)
    {
        // Looks for the rank itself and not the position, so the podium doesn't depend on the
        // order of the entries.
        var entry = Manager<RankingModel>.Instance.GetEntries(Evening.ActivityId).FirstOrDefault(entry => entry.Rank == (ulong)rank);
        place.SetActive(entry is not null);
        if (entry is null)
            return;
        place.Find("Head")!.Get<Image>()!.Sprite = HeadOf(entry);
        place.Find("Name")!.Get<Label>()!.Text = NameOf(entry);
        place.Find("Score")!.Get<Label>()!.Text = Utils.FormatNumber(entry.Score);
        // Comes last, so that the player's own picture replaces the face set above.
        if (IsMe(entry))
            Manager<FacebookPicMgr>.Instance.ShowOwn(place.Find("Head")!);
    }

    private void Fill(SceneObject row, LeaderboardEntry entry)
    {
        // The limit is applied before the cast, because the rank is an unsigned long and might not
        // fit an int: 12000 becomes 9999.
        var rank = (int)Math.Min(entry.Rank, NoRank);
        var hasMedal = rank <= 3;
        row.Find("Medal")!.SetActive(hasMedal);
        row.Find("Medal")!.Get<Image>()!.Sprite = EndlessActivityModel.MedalOf(rank);
        row.Find("Rank")!.SetActive(!hasMedal);
        // Rank 999 is still written out, and from 1000 on the row reads "999+".
        row.Find("Rank")!.Get<Label>()!.Text = rank > LastCountedRank ? LastCountedRank + "+" : $"{rank}";
        row.Find("Mine")!.SetActive(IsMe(entry));
        row.Find("Head")!.Get<Image>()!.Sprite = HeadOf(entry);
        row.Find("Name")!.Get<Label>()!.Text = NameOf(entry);
        row.Find("Score")!.Get<Label>()!.Text = Utils.FormatNumber(entry.Score);
        ShowChest(row.Find("Chest")!, rank);
    }

    /// <summary>Rows are used again and again, so that a chest asks for its place when it is tapped.</summary>
    private void ShowChest(SceneObject chest, int rank)
    {
        // A rank without a reward has its chest hidden, but the picture and the noted rank are set
        // anyway.
        chest.SetActive(Evening.Config!.GetRankReward(rank).Length > 0);
        chest.Find("Box")!.Get<Image>()!.Sprite = EndlessActivityModel.ChestOf(rank);
        // Each chest gets one listener, however often its row is filled. The listener holds the
        // chest and not the rank, which would be out of date as soon as the row shows another
        // entry.
        if (!_ranks.ContainsKey(chest))
            chest.Get<Button>()!.Listen(() => ShowReward(chest));
        _ranks[chest] = rank;
    }

    private void ShowReward(SceneObject chest) =>
        (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) as TipRewardController)
            ?.ShowTipMsg(Evening.Config!.GetRankReward(_ranks[chest]), chest);

    /// <summary>
    /// The rank is checked first, so a made-up entry counts as the player without a look at its id.
    /// Otherwise the id decides, and if GetMe has nothing, an entry with an id doesn't match.
    /// </summary>
    private static bool IsMe(LeaderboardEntry entry) =>
        entry.Rank == NoRank || entry.LeaderboardEntryId == Manager<RankingModel>.Instance.GetMe(Evening.ActivityId)?.LeaderboardEntryId;

    /// <summary>
    /// The player comes before the neighbours, and an entry that is neither shows its bare id.
    /// </summary>
    private static string NameOf(LeaderboardEntry entry) =>
        IsMe(entry) ? "&key.UI_ranks_you" : FindNeighbour(entry)?.NameKey() ?? entry.LeaderboardEntryId;

    private static Neighbour? FindNeighbour(LeaderboardEntry entry) => Neighbour.All.FirstOrDefault(one => one.Name == entry.LeaderboardEntryId);

    /// <summary>Neighbours have their own face; strangers borrow one, always the same.</summary>
    private static Sprite HeadOf(LeaderboardEntry entry)
    {
        var people = Neighbour.All;
        // The character codes of the id are added up and the remainder picks the face: "AB" gives
        // 65 + 66 = 131, which is index 1 among 10 people. The same id keeps its face while the
        // list of neighbours stays the same; that list must not be empty, or the remainder can't
        // be taken.
        var stranger = people[entry.LeaderboardEntryId.Sum(static letter => letter) % people.Count];
        var person = IsMe(entry) ? "mina" : (FindNeighbour(entry) ?? stranger).Key;
        return Engine.Stage.Current.Assets.Sprite("MenAvatarAtlas/head-" + person, nameof(RankingListController));
    }
}
