using System.Text.Json;
using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Activities.Ranks;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Hud;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sharing;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Activities.Endless;

/// <summary>
/// The endless evening: one level whose queue never ends. The score of a day opens lunch tins; the best score of all counts
/// for the ranks, which pay when the event is over.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_ENDLESS, Turn = 70, HomeTurn = 20)]
public sealed class EndlessActivityModel : EventModel<EndlessTables, StorageCookEndlessActivity>, IActivityLevels, IPrizeEvent
{
    public const int Boxes = 3;

    private const int NoRank = 9999;
    private const int LastPaidRank = 100;
    private const string Disc = "LobbyAtlas/disc-evening";

    /// <summary>Ended rounds for whose final places the server was asked.</summary>
    private readonly HashSet<StorageCookEndlessActivity> _countedRounds = [];

    public EndlessActivityModel()
        : base("EndlessMode", OpsEventType.Endless, EndlessJson.Default.EndlessTables)
    {
        Manager<ActivityLevels>.Instance[EActivityType.OPS_EVENT_TYPE_ENDLESS] = this;
        _ = Manager<EndlessActivityEnergyModel>.Instance;
    }

    /// <inheritdoc/>
    public override bool IsActivityInReward => base.IsActivityInReward && IsForPlayer && IsUnderWay && !Save.IsGetFinalReward;

    /// <inheritdoc/>
    public override IReadOnlyDictionary<string, PopMethod> Popups => field ??= new Dictionary<string, PopMethod>
    {
        ["CheckEndlessModeEnd"] = new EventPopup(this, TryPopEnd),
        ["CheckEndlessMode"] = new EventPopup(this, CheckActivityNoticePop),
    };

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(Disc, OpenFromHome) with
    {
        Waiting = () => IsActivityOpened ? EndlessActivityEnergyModel.EnergyNumber : IsActivityInReward ? 1 : 0,
        CanTake = () => IsActivityInReward && GetMyRankNum() <= LastPaidRank,
        Made = () => Report(OpsEventAction.ShowIcon, "lobby"),
    };

    /// <inheritdoc/>
    public string Title => "&key.UI_activity_title_tournament";

    /// <summary>
    /// The server is asked for the final place. When it does not answer, the place that it told last is paid; as long as it has
    /// told none, the chest waits.
    /// </summary>
    /// <inheritdoc/>
    public bool TryCount()
    {
        if (Save.IsGetFinalReward || !IsUnderWay || IsPlaceToldInWindow || _countedRounds.Contains(Save))
            return true;
        var round = Save;
        RequestRanks(_ =>
        {
            if (round.RankDataCache > 0 && _countedRounds.Add(round))
                Manager<PopUIManager>.Instance.AskAgain(nameof(CheckLatePrizes));
        });
        return false;
    }

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookEndlessActivity> Rounds => SavedEvents.ActivityEndless;

    public EndlessActivityConfig? Config => Table.ActivityConfig.FirstOrDefault();

    public EndlessLevelConfig? LevelConfig => Table.Level.FirstOrDefault();

    /// <summary>The coming evening is paid with gems.</summary>
    public bool IsPaidWithGems { get; set; }

    protected override bool IsUnderWay => GetHistoryBestScore() > 0;

    protected override bool IsForPlayer =>
        Config is { } config && (Manager<ClientMgr>.Instance.MainMaxLevel >= config.PlayerMinLevel || IsInRound);

    private static EveningWaves Waves => Manager<TableReader>.Instance.Read(EveningWaves.Path, EndlessJson.Default.EveningWaves) ?? new EveningWaves();

    private string Today => $"{GetDayNum()}";

    /// <summary>The owl greets the player once a day.</summary>
    public bool IsTalkDue => Save.OldManCount == 0 || GetDayNum(Save.LastOldManTimestamp) != GetDayNum();

    /// <summary>The best score of today.</summary>
    public int TodayScore => Save.MaxScoreDetail.GetValueOrDefault(Today);

    /// <summary>The best score of all days.</summary>
    public int GetHistoryBestScore() => Save.MaxScoreDetail.Values.DefaultIfEmpty(0).Max();

    /// <summary>Keeps the score of an evening, and sends a record to the ranks.</summary>
    /// <returns>Whether it is a record.</returns>
    public bool SavaBestScore(int score)
    {
        var isRecord = score > GetHistoryBestScore();
        if (isRecord)
            Manager<RankingModel>.Instance.CommitRankScore(ActivityId, score);
        Save.MaxScoreDetail[Today] = Math.Max(TodayScore, score);
        return isRecord;
    }

    /// <param name="box">1 to 3.</param>
    public bool IsBoxTaken(int box) => IsBoxTaken(Today, box);

    public bool CanClaimDailyBox(int box) => CanClaimBox(Today, box);

    /// <summary>Gives the player what is in a tin, once a day. Empty when there is nothing to take.</summary>
    public IReadOnlyList<(int Id, int Count)> GetDailyBoxReward(int box) => GetBoxReward(Today, box);

    /// <summary>Tins that stayed shut on any day. The chest of the player's place has a window of its own for a while.</summary>
    /// <inheritdoc/>
    public IReadOnlyList<(int Id, int Count)> PayRest() =>
    [
        .. Save.MaxScoreDetail.Keys.ToList().SelectMany(day => Enumerable.Range(1, Boxes).SelectMany(box => GetBoxReward(day, box))),
        .. IsPlaceToldInWindow ? [] : GetRankReward(),
    ];

    /// <summary>The player's place on the board; 9999 without one.</summary>
    public int GetMyRankNum() => Config is null ? NoRank
        : Manager<RankingModel>.Instance.GetMe(ActivityId) is { } me ? (int)me.Rank
        : Save.RankDataCache is > 0 and var rank ? rank
        : NoRank;

    /// <summary>Keeps the place that the server has told, for times when it can't be asked.</summary>
    /// <param name="eventId">The round; it may be over by now.</param>
    /// <param name="rank">Null without a place.</param>
    public void SetMyRankNumCache(string eventId, int? rank)
    {
        if (Rounds.GetValueOrDefault(StorageKeyOf(eventId)) is { } round)
            round.RankDataCache = rank ?? NoRank;
    }

    /// <summary>Settles the end of the event: the player's place is final, and pays.</summary>
    public IReadOnlyList<(int Id, int Count)> GetRankReward()
    {
        if (Save.IsGetFinalReward)
            return [];
        Save.IsGetFinalReward = true;
        var rank = GetMyRankNum();
        return rank <= LastPaidRank ? Grant(Config!.GetRankReward(rank), "final") : [];
    }

    public void EndTalk()
    {
        Save.OldManCount++;
        Save.LastOldManTimestamp = Clock.ServerNow;
    }

    /// <summary>The chest of a place in the ranks: the best three have one of their own.</summary>
    /// <param name="rank">At most the last place that is paid.</param>
    /// <param name="isOpen">Whether its lid is up.</param>
    public static Sprite ChestOf(int rank, bool isOpen = false) => Find($"chest-{Math.Clamp(rank, 1, 4)}{(isOpen ? "-open" : "")}");

    /// <param name="rank">1 to 3.</param>
    public static Sprite MedalOf(int rank) => Find($"place-{Math.Clamp(rank, 1, 3)}");

    /// <summary>Asks who stands where. A record that has not reached the server goes there first.</summary>
    /// <param name="ended">Hears whether the server has answered.</param>
    public void RequestRanks(Action<bool> ended)
    {
        var (ranks, round) = (Manager<RankingModel>.Instance, ActivityId);
        if (GetHistoryBestScore() is var best && (ulong)best > (ranks.GetMe(round)?.Score ?? 0))
            ranks.CommitRankScore(round, best, Request);
        else
            Request();

        void Request() => ranks.RequestActivityRankingListFromServer(round, ended);
    }

    /// <summary>Shows others a picture of what the player has reached.</summary>
    /// <param name="what">The last part of the names of its words.</param>
    /// <param name="fill">Writes into the picture.</param>
    public void Share(string what, Action<EndlessShareShowController> fill) => Manager<ShareModel>.Instance.ShareDrawn(
        $"UI/Cooking/{GetResFolder()}/EndlessShareShow",
        fill,
        "&key.UI_activity_title_tournament",
        $"&key.UI_share_tournament_{what}_title",
        $"&key.UI_share_tournament_{what}_msg");

    /// <summary>Leads to the street of the evening, from home and from the level.</summary>
    /// <param name="showRanks">The player wants to see where the evening has led.</param>
    public void GoToStreet(bool showRanks) => SceneFsmActivity.GoTo(ActivityType, showRanks);

    /// <inheritdoc/>
    public override bool OpenScene(bool recommendLevel) =>
        (IsActivityOpened || base.IsActivityInReward)
        && Manager<UIManager>.Instance.OpenWindowIn<EndlessStreetController>(GetResFolder(), UIWindowType.Fixed, street => street.ShowRanks = recommendLevel) is not null;

    /// <summary>Opens the board of the evening on its street.</summary>
    /// <param name="showRanks">The player wants to see where the evening has led.</param>
    public void OpenBoard(bool showRanks) => OpenWindow<EndlessMainUIController>(window => window.ShowRanks = showRanks);

    /// <summary>The event may have ended while the player was on the street. Then they read it, and go home.</summary>
    public bool TellWhenOver()
    {
        if (IsActivityOpened)
            return false;
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = IsUnderWay ? "&key.UI_activity_ended_notice" : "&key.UI_activity_over",
            OKButtonText = "&key.UI_button_ok",
            OKCallback = GoHome,
            HasCloseButton = false,
        });
        return true;
    }

    public static void GoHome() => Manager<ClientMgr>.Instance.BeforeEnterWorld(new EnterWorldParm());

    /// <summary>Opens the doors. False when the player can't pay for it.</summary>
    public bool Play(List<BoostTypeEnum> boosts)
    {
        if (LevelConfig is not { } level)
            return false;
        IsPaidWithGems = EndlessActivityEnergyModel.IsEnergyEmpty;
        if (IsPaidWithGems && Manager<DiamondModel>.Instance.DiamondNumber < Config!.BuyDiamond)
            return false;
        Manager<GameBIManager>.Instance.EnterLevel(level.ActivityLevelId, isRetry: false);
        CookingDataUtils.SwitchToCooking(new EnterGameParm
        {
            LevelID = level.UnlockStatusLevelId,
            BoostIds = boosts,
            ActivityType = EActivityType.OPS_EVENT_TYPE_ENDLESS,
            ActivityLevelId = level.ActivityLevelId,
        });
        return true;
    }

    /// <summary>The player reads their place, and gets its chest.</summary>
    public bool TryPopEnd(Action? closed) =>
        IsActivityInReward && Manager<Reachability>.Instance.HasNetwork && OpenWindow("EndlessLead", closed);

    /// <inheritdoc/>
    public override bool CheckActivityNoticePop(Action? closed) => Announce("EndlessNotice", closed);

    public void ChangeRules(CopyConfig level, int activityLevelId)
    {
        var waves = Waves.Level;
        var rules = LevelConfig!;
        level.LevelFailType = rules.LevelFailType;
        level.LevelPassType = rules.LevelPassType;
        level.TimeOut = rules.Timeout;
        level.ShuffleTimeline = rules.ShuffleTimeline;
        level.LevelPassValue = Config!.DailyReward3Score;
        level.OverlappedDefaultPatience = rules.OverlappedDefaultPatience > 0 ? rules.OverlappedDefaultPatience : waves.OverlappedDefaultPatience;
        level.PromptLocation = rules.PromptLocation.Count > 0 ? rules.PromptLocation : waves.PromptLocation;
        level.PatientTime = rules.PatientTime.Count > 0 ? rules.PatientTime : waves.PatientTime;
        level.CustomerGapTime = rules.CustomerGapTime.Count > 0 ? rules.CustomerGapTime : waves.CustomerGapTime;
    }

    public TimelineConfig? GetTimeLineConfigByActivityLevelId(int activityLevelId) =>
        Table.Timeline.FirstOrDefault(row => row.LevelId == activityLevelId) ?? Table.Timeline.FirstOrDefault() ?? Waves.Timeline;

    public IReadOnlyDictionary<int, int> GetUpgradeConfigByActivityLevelId(int activityLevelId) =>
        KitchenRows.Find(Table.ActivityUpgrade, activityLevelId);

    public GameUIController? OpenHud() => Manager<UIManager>.Instance.OpenCookingWindow<EndlessGameUIController>("Common/GameUI", UIWindowType.Fixed);

    /// <summary>A free evening is used first.</summary>
    public void PayEntry(LevelCollection level)
    {
        if (IsPaidWithGems)
            Manager<DiamondModel>.Instance.CostDiamond(Config!.BuyDiamond, new ItemChangeReasonArgs(ItemChangeReason.PlayLevel, ActivityId));
        else
            Manager<EndlessActivityEnergyModel>.Instance.CostEnergy(1);
    }

    public bool OnGameEnd(LevelCollection level)
    {
        EndlessLevelCompletedUIController.Open(level);
        return false;
    }

    public bool OnGameFail(LevelCollection level) => OnGameEnd(level);

    public bool OnClickCloseInMoreguest(LevelCollection level)
    {
        EndlessQuitController.Open(level, stay: () => Level.Windows.MoreguestController.Reopen(level));
        return false;
    }

    public bool OnClickExit(LevelCollection level)
    {
        EndlessQuitController.Open(level, stay: null);
        return false;
    }

    protected override StorageCookEndlessActivity BeginRound() => new()
    {
        LastAddFreeTimestamp = Clock.ServerNow,
        FreeGameCount = Config?.FreetimeMax ?? 0,
    };

    protected override void Check(EndlessTables table)
    {
        if (table.ActivityConfig.Count == 0 || table.Level.Count == 0)
            throw new JsonException("activity config error!");
    }

    private bool IsPlaceToldInWindow => GetActivityRewardLeftTime() > 0;

    private static Sprite Find(string picture) => Engine.Stage.Current.Assets.Sprite("EndlessModeAtlas/" + picture, nameof(EndlessActivityModel));

    private bool IsBoxTaken(string day, int box) => Save.RewardClaimDetail.GetValueOrDefault(day)?.DailyRewardClaim.GetValueOrDefault($"dailyReward{box}") == true;

    private bool CanClaimBox(string day, int box) =>
        !IsBoxTaken(day, box) && Save.MaxScoreDetail.GetValueOrDefault(day) >= (Config?.GetDailyRewardScore(box) ?? int.MaxValue);

    private IReadOnlyList<(int Id, int Count)> GetBoxReward(string day, int box)
    {
        if (!CanClaimBox(day, box))
            return [];
        if (!Save.RewardClaimDetail.TryGetValue(day, out var taken))
            Save.RewardClaimDetail[day] = taken = new StorageCookEndlessDailyReward();
        taken.DailyRewardClaim[$"dailyReward{box}"] = true;
        Report(OpsEventAction.ClaimReward, $"{box}", isAuto: true);
        return Grant(Config!.GetDailyReward(box), $"{box}");
    }

    private IReadOnlyList<(int Id, int Count)> Grant(string rewards, string reason)
    {
        var content = CommonUtils.RewardStringToData(rewards);
        CommonUtils.AddRewards(content, new ItemChangeReasonArgs(ItemChangeReason.ClaimEventReward, ActivityId, reason));
        return content;
    }

    private void OpenFromHome()
    {
        if (IsActivityInReward)
            OpenWindow("EndlessLead");
        else
            OpenWindow("EndlessNotice");
    }
}
