using System.Text.Json;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Social;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Sequence;
using Quillo.Game.World;
using Quillo.Protocol;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>
/// The collectors' race: happy guests of ordinary levels give smiles. They fill one box of treats after another, and count
/// against the twenty neighbours, who collect by the hour. The first ten get a chest when the race is over.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_COLLECTION_RANK, Turn = 10, HomeTurn = 40)]
public sealed class CollectionRankActivityModel()
    : EventModel<CollectionRankTables, StorageCookCollectionRankActivity>("CollectChallenge", OpsEventType.CollectionRank, CollectionRankJson.Default.CollectionRankTables), IPrizeEvent
{
    public const string Smile = "CollectionRankAtlas/find-smile";

    private const string Disc = "LobbyAtlas/disc-race";
    private const int LastPaidRank = 10;
    private const int NoTask = 99;

    private string _finishedRound = "";
    private ((int Count, int Target) Of, string Text) _progress = ((0, 0), "0/0");
    private CollectChallengeGameUIController? _counter;

    /// <inheritdoc/>
    public override IReadOnlyDictionary<string, PopMethod> Popups => field ??= new Dictionary<string, PopMethod>
    {
        ["CheckCollectionRankTask"] = new EventPopup(this, TryPopClameTaskReward),
        ["CheckCollectionRankReward"] = new EventPopup(this, TryPopClameRankReward),
        ["CheckCollectionRankNotice"] = new EventPopup(this, TryShowNotice),
    };

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(Disc, OpenFromHome) with
    {
        IsShown = () => IsActivityOpened || HasFinalReward,
        Progress = () => IsActivityOpened && GetTaskState() != TaskState.ClamedAll ? TaskProgress : null,
        CanTake = () => HasFinalReward || GetTaskState() == TaskState.CanClame,
        Waiting = () => HasFinalReward || GetTaskState() == TaskState.CanClame ? 1 : 0,
        TakeGain = TakeAddedScore,
        Made = () => Report(OpsEventAction.ShowIcon, "lobby"),
    };

    /// <inheritdoc/>
    public string Title => "&key.UI_race_title";

    /// <inheritdoc/>
    public bool PaysByItself => true;

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookCollectionRankActivity> Rounds => SavedEvents.ActivityCollectionRank;

    /// <inheritdoc/>
    protected override IEventRule? Rule => Table.ActivityConfig.FirstOrDefault();

    /// <summary>What the last won level has added, until the button at home has shown it.</summary>
    public int AddScoreInLevel { get; private set; }

    public int Score => Save.CollectionNumber;

    /// <summary>Where everybody stood when the player last looked, by the neighbour's number.</summary>
    public Dictionary<int, int> SeenRanks { get; } = [];

    public int TaskCount => Config?.Targets.Count ?? 0;

    /// <summary>From 1 on; 99 when all are done.</summary>
    public int CurrentTaskId => GetTaskState() == TaskState.ClamedAll ? NoTask : Save.ClamedStage + 1;

    /// <summary>Never above what the task asks for.</summary>
    public int CurrentTaskProgress => Save.TaskCollectionNumber;

    /// <summary>As in "34/50". The button at home asks for it every second.</summary>
    public string TaskProgress
    {
        get
        {
            var now = (CurrentTaskProgress, GetTaskCollectionNumber(CurrentTaskId));
            if (_progress.Of != now)
                _progress = (now, $"{now.Item1}/{now.Item2}");
            return _progress.Text;
        }
    }

    public bool IsHaveRankReward => !Save.ClameRankReward && GetRankRewardString(GetMyRank()).Length > 0;

    protected override bool IsUnderWay => Score > 0;

    private CollectionRankActivityConfig? Config => Table.ActivityConfig.FirstOrDefault();

    private bool HasFinalReward
    {
        get
        {
            if (!IsActivityInReward || Score <= 0)
                return false;
            if (_finishedRound != ActivityId)
                BuildRankList();
            _finishedRound = ActivityId;
            return IsHaveRankReward;
        }
    }

    /// <summary>The chest of a place; null behind the tenth.</summary>
    public static Sprite? GetRankRewardBoxImage(int rank, bool isOpen = false) =>
        rank is >= 1 and <= LastPaidRank ? Picture($"chest-{Math.Min(rank, 4)}{(isOpen ? "-open" : "")}") : null;

    /// <summary>The medal of the first three.</summary>
    public static Sprite? GetRankImage(int rank) => rank is >= 1 and <= 3 ? Picture($"place-{rank}") : null;

    /// <param name="userId">The player's own, or a neighbour's.</param>
    /// <param name="mood">"-happy", "-sad" or nothing.</param>
    public static Sprite? GetRobotHeadImage(int userId, string mood = "")
    {
        var person = userId == RankData.Player ? "mina" : Neighbour.All.ElementAtOrDefault(userId - 1)?.Key;
        return person is null ? null : Stage.Assets.Sprite($"MenAvatarAtlas/head-{person}{mood}", nameof(CollectionRankActivityModel));
    }

    /// <summary>Neighbours are called as in the player's language. The player is not called by name, since somebody of that name may race along.</summary>
    public string GetNameOf(int userId)
    {
        if (userId == RankData.Player)
            return Texts.Get("&key.UI_ranks_you");
        var english = Table.Robot.ElementAtOrDefault(userId - 1)?.GetName() ?? "";
        return Neighbour.All.FirstOrDefault(one => one.Name == english) is { } neighbour ? Texts.Get(neighbour.NameKey()) : english;
    }

    /// <summary>Lets the neighbours catch up with the clock.</summary>
    public void BuildRankList()
    {
        var rivals = new RaceRivals(Table, Save.Robots);
        rivals.Start(StartTime);
        rivals.Advance(Math.Min(Clock.ServerNow, EndTime));
    }

    /// <summary>Everybody, the best first.</summary>
    public IReadOnlyList<RankData> GetRankList() =>
    [
        .. Save.Robots.Values.Select(static rival => new RankData(rival.UserId, rival.Score))
            .Append(new RankData(RankData.Player, Score))
            .OrderByDescending(static entry => entry.Score),
    ];

    /// <summary>From 1 on.</summary>
    public int GetMyRank() => 1 + Save.Robots.Values.Count(rival => rival.Score >= Score);

    public int GetTaskCollectionNumber(int taskId) => Config?.Targets.ElementAtOrDefault(taskId - 1) ?? 0;

    public string GetTaskRewardString(int taskId) => Config?.Rewards.ElementAtOrDefault(taskId - 1) ?? "";

    /// <summary>The box of a task.</summary>
    public Sprite? GetTaskBoxImage(int taskId, bool isOpen = false) =>
        Config?.Boxes.ElementAtOrDefault(taskId - 1) is > 0 and var box ? Picture($"gift-{box}{(isOpen ? "-open" : "")}") : null;

    public TaskState GetTaskState() =>
        Save.ClamedStage >= TaskCount ? TaskState.ClamedAll
        : Save.TaskCollectionNumber < GetTaskCollectionNumber(Save.ClamedStage + 1) ? TaskState.NoComplete
        : TaskState.CanClame;

    /// <summary>Counts what was collected. While a full box waits, it counts for the race only.</summary>
    public void AddScore(int count)
    {
        if (count <= 0 || !IsActivityOpened)
            return;
        if (GetTaskState() == TaskState.NoComplete)
            Save.TaskCollectionNumber = Math.Min(Save.TaskCollectionNumber + count, GetTaskCollectionNumber(CurrentTaskId));
        Save.CollectionNumber += count;
    }

    /// <summary>Gives the player what is in the box of a task. False when it is not its turn, or not full.</summary>
    public bool ClameTaskReward(int taskId)
    {
        if (taskId != CurrentTaskId || GetTaskState() != TaskState.CanClame)
            return false;
        Save.ClamedStage++;
        Save.TaskCollectionNumber = 0;
        Pay(GetTaskRewardString(taskId));
        return true;
    }

    /// <summary>What a place pays; empty behind the tenth.</summary>
    public string GetRankRewardString(int rank) => rank switch
    {
        1 => Config?.RankReward1,
        2 => Config?.RankReward2,
        3 => Config?.RankReward3,
        >= 4 and <= LastPaidRank => Config?.RankReward11,
        _ => null,
    } ?? "";

    /// <summary>Gives the player what their place has earned, once.</summary>
    public bool ClameRankReward()
    {
        if (!IsHaveRankReward)
            return false;
        Save.ClameRankReward = true;
        Pay(GetRankRewardString(GetMyRank()));
        return true;
    }

    /// <summary>A full box, and the chest of the player's place.</summary>
    /// <inheritdoc/>
    public IReadOnlyList<(int Id, int Count)> PayRest()
    {
        if (Score == 0)
            return [];
        BuildRankList();
        var box = GetTaskRewardString(CurrentTaskId);
        var chest = GetRankRewardString(GetMyRank());
        return [.. ClameTaskReward(CurrentTaskId) ? CommonUtils.RewardStringToData(box) : [], .. ClameRankReward() ? CommonUtils.RewardStringToData(chest) : []];
    }

    /// <summary>Whether such things are collected in levels now.</summary>
    public bool CheckCollectionType(CollectionRankCollectionType type) => IsActivityOpened && Config?.CollectionType == type;

    /// <summary>An ordinary level counts for the race while that runs.</summary>
    public override void Join(EnterGameParm parm)
    {
        if (parm.ActivityType == EActivityType.NONE && IsActivityOpened)
            (parm.ActivityType, parm.ActivityLevelId) = (EActivityType.OPS_EVENT_TYPE_COLLECTION_RANK, parm.LevelID);
    }

    public void PopRankListWindow()
    {
        if (IsActivityOpened)
            OpenBoard(closed: null, isAuto: false);
    }

    /// <summary>Tells that there is a race.</summary>
    public bool TryShowNotice(Action? closed) => CheckActivityNoticePop(closed);

    /// <summary>Tells that the race is over: as long as a chest waits, and else once.</summary>
    public bool TryPopClameRankReward(Action? closed)
    {
        if (!IsActivityInReward || Score <= 0)
            return false;
        BuildRankList();
        if (!IsHaveRankReward && Save.ShowedEndTip)
            return false;
        Save.ShowedEndTip = true;
        Report(OpsEventAction.PopFinalReward, $"{GetMyRank()}", $"{Score}", isAuto: true);
        return OpenWindow("CollectChallengeLead", closed);
    }

    /// <summary>Shows the board when a box is full. It opens there. Once the race is over, the board says so, too.</summary>
    public bool TryPopClameTaskReward(Action? closed)
    {
        if ((!IsActivityOpened && !IsActivityInReward) || GetTaskState() != TaskState.CanClame || !OpenBoard(closed, isAuto: true))
            return false;
        Save.ShowedEndTip |= !IsActivityOpened;
        return true;
    }

    /// <inheritdoc/>
    public override IEnumerator<Wait?> ShowInLevel(LevelCollection level, SceneObject counters)
    {
        _counter = IsCollectedIn(level) ? MakeWidget("CollectChallengeGameUI", counters)?.Add<CollectChallengeGameUIController>() : null;
        yield break;
    }

    /// <summary>Marks an order with the smile that it can bring.</summary>
    /// <param name="level">The running level.</param>
    /// <param name="place">Where the smile hangs on the order.</param>
    /// <returns>The part of the guest's patience that must be left for it; null when this level brings none.</returns>
    public override float? MarkOrder(LevelCollection level, SceneObject place)
    {
        if (!IsCollectedIn(level))
            return null;
        if (place.Children.Count == 0)
            MakeWidget("CollectChallengeFlySmile", place);
        return Config!.CollectionSmileRatio;
    }

    /// <inheritdoc/>
    public override void OnOrderFinished(LevelResult result, Customer customer)
    {
        if (!IsCollectedIn(result.LevelCollection) || customer.GetCurrentPatienceRatio() < Config!.CollectionSmileRatio)
            return;
        result.CurrentSmileCount++;
        if (_counter.IsAlive())
            _counter!.FlySmile(customer, result.CurrentSmileCount);
    }

    /// <inheritdoc/>
    public override void OnResultSaved(LevelCollection level)
    {
        if (!IsCollectedIn(level))
            return;
        AddScore(level.LevelResult.CurrentSmileCount);
        AddScoreInLevel = level.LevelResult.CurrentSmileCount;
    }

    /// <summary>What the level has brought, on its way to the next box or, without one, to the neighbour ahead.</summary>
    /// <inheritdoc/>
    public override LevelStrip? GetLevelStrip(LevelCollection level)
    {
        if (!IsCollectedIn(level))
            return null;
        BuildRankList();
        if (GetTaskState() == TaskState.CanClame)
            return MakeWaitingStrip();
        var brought = level.LevelResult.IsSuccess ? level.LevelResult.CurrentSmileCount : 0;
        var title = brought == 0 ? "&key.UI_race_title" : Texts.Count(brought, "&key.UI_race_brought_one", "&key.UI_race_brought");
        var isTask = GetTaskState() != TaskState.ClamedAll;
        var ahead = Save.Robots.Values.Where(rival => rival.Score >= Score).MinBy(static rival => rival.Score);
        var prize = isTask ? GetTaskBoxImage(CurrentTaskId) : GetRobotHeadImage(ahead?.UserId ?? RankData.Player);
        return new LevelStrip(Disc, title, prize?.Name ?? Smile, () => OpenWindow("CollectChallengeHelp"))
        {
            Before = isTask ? CurrentTaskProgress : Score,
            Now = isTask ? Math.Min(CurrentTaskProgress + brought, GetTaskCollectionNumber(CurrentTaskId)) : Score + brought,
            Goal = isTask ? GetTaskCollectionNumber(CurrentTaskId) : (ahead?.Score ?? Score) + 1,
            PrizeScale = isTask ? 0.5f : 0.7f,
            OpensItself = false,
        };
    }

    /// <inheritdoc/>
    public override string? DescribeLoss(LevelCollection level) => IsCollectedIn(level) && level.LevelResult.CurrentSmileCount is > 0 and var smiles
        ? Texts.Count(smiles, "&key.UI_race_lose_one", "&key.UI_race_lose")
        : null;

    /// <inheritdoc/>
    public override bool WarnBeforeFailing(LevelCollection level, Action? goBack, Action giveUp) =>
        DescribeLoss(level) is not null
        && OpenWarning("CollectChallengeWarning", level, goBack, goBack is null ? giveUp : () => TellOfLoss(giveUp), $"{level.LevelResult.CurrentSmileCount}");

    protected override void Check(CollectionRankTables table)
    {
        if (table.ActivityConfig.Count == 0)
            throw new JsonException("activity config error!");
    }

    protected override void ReadConfig(string json)
    {
        base.ReadConfig(json);
        SeenRanks.Clear();
    }

    private static Engine.Stage Stage => Engine.Stage.Current;

    /// <summary>A guide may have a word to say before the player sees that the level is lost.</summary>
    private static void TellOfLoss(Action show) =>
        Manager<GameGuideManager>.Instance.OnGameEvent(new GuideGameEvent(GGEventTypeEnum.PopLevelFailedUI) { EndAction = show });

    private static Sprite Picture(string name) => Stage.Assets.Sprite("CollectionRankAtlas/" + name, nameof(CollectionRankActivityModel));

    private bool IsCollectedIn(LevelCollection level) => level.ActivityType == ActivityType && CheckCollectionType(CollectionRankCollectionType.Smile);

    /// <summary>Smiles fill no other box before the player has opened this one.</summary>
    private LevelStrip MakeWaitingStrip() =>
        new(Disc, "&key.UI_event_take_first", GetTaskBoxImage(CurrentTaskId)?.Name ?? Smile, () => OpenWindow("CollectChallengeLeaderboard"))
        {
            Before = CurrentTaskProgress,
            Now = CurrentTaskProgress,
            Goal = CurrentTaskProgress,
            PrizeScale = 0.5f,
            OpensItself = false,
        };

    private void Pay(string rewards)
    {
        CommonUtils.AddRewards(CommonUtils.RewardStringToData(rewards), new ItemChangeReasonArgs(ItemChangeReason.ClaimEventReward, ActivityId));
    }

    private int TakeAddedScore()
    {
        var added = AddScoreInLevel;
        AddScoreInLevel = 0;
        return added;
    }

    private void OpenFromHome()
    {
        if (IsActivityOpened)
            PopRankListWindow();
        else
            TryPopClameRankReward(closed: null);
    }

    private bool OpenBoard(Action? closed, bool isAuto)
    {
        BuildRankList();
        Report(OpsEventAction.PopMain, $"{CurrentTaskId}", $"{CurrentTaskProgress}", isAuto);
        Report(OpsEventAction.PopRank, $"{GetMyRank()}", $"{Score}", isAuto);
        return OpenWindow("CollectChallengeLeaderboard", closed);
    }
}
