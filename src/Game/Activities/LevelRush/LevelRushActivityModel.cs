using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Events;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.States;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>
/// A hare delivers pizza, and each won level brings him a flag further. While the event runs, a round begins when the
/// player comes home from a won level, at most one a day. Whoever wins enough levels before the time is over gets its prize.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_LEVEL_RUSH, Turn = 60, HomeTurn = 100)]
public sealed class LevelRushActivityModel()
    : EventModel<LevelRushTables, StorageCookLevelRushActivity>("LevelRush", OpsEventType.LevelRush, LevelRushJson.Default.LevelRushTables), IPrizeEvent
{
    private const string Disc = "LobbyAtlas/disc-rush";
    private const long Day = 24 * 3600 * 1000;
    private const int HourOfNewDay = 4;

    /// <summary>A round that begins later in the event is only for players who get up early.</summary>
    private const long LeastTimeForNextRound = Day / 2;

    private const float SecondsUntilLevelsAreCountedAgain = 3600;

    private bool _isTicking;

    /// <summary>The player has too few levels left for a round. That does not change soon.</summary>
    private double _restUntil;

    /// <summary>A round runs for the player. It may outlast the event as long as rewards can be fetched.</summary>
    public override bool IsActivityOpened =>
        IsEventThere && GetActiveLevelRushConfig() is { } round && !Save.Claimed && !IsTimeOver(round);

    /// <inheritdoc/>
    public override IReadOnlyDictionary<string, PopMethod> Popups => field ??= new Dictionary<string, PopMethod>
    {
        ["CheckLevelRushPopFailed"] = new EventPopup(this, TryPopEnd),
        ["CheckLevelRushNotice"] = new EventPopup(this, CheckActivityNoticePop),
    };

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(Disc, OpenFromHome) with
    {
        IsShown = () => IsActivityOpened,
        SecondsLeft = () => GetLevelRushLeftTime() / 1000,
        Round = () => $"{ActivityId}/{Save.Round}",
    };

    /// <inheritdoc/>
    public string Title => "&key.UI_rush_title";

    /// <summary>A round may outlast the event.</summary>
    /// <inheritdoc/>
    public bool PaysByItself => true;

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookLevelRushActivity> Rounds => SavedEvents.ActivityLevelRush;

    /// <summary>Each round is news until the player hears of it.</summary>
    /// <inheritdoc/>
    public override long NewSince => GetActiveLevelRushConfig() is not null && !Save.IsKnown ? PopMethod.Unheard : 0;

    /// <summary>A level was won since the program began, or since the last round.</summary>
    public bool LevelPassed { get; private set; }

    /// <summary>The levels won in this round.</summary>
    public int Stars => Save.Stars;

    /// <summary>Those that the player has seen on the road.</summary>
    public int SeenStars { get; set; }

    /// <inheritdoc/>
    protected override uint Round => (uint)Save.Round;

    /// <summary>A round begins by what the player has left to win.</summary>
    protected override bool IsForPlayer => true;

    /// <summary>Whoever goes straight on to the next level may win it before there was time to tell of the round.</summary>
    protected override bool IsUnderWay => Save.Stars > 0 && Save.IsKnown;

    /// <summary>Levels of the Food Street don't count for it, neither while it runs nor in its last days.</summary>
    private bool IsEventThere => !Manager<FSModel>.Instance.IsInFSHome && (base.IsActivityOpened || base.IsActivityInReward);

    /// <summary>The event still runs on the day after this round, and the player has enough levels left for another one.</summary>
    public bool HasNextRound =>
        Math.Max(Clock.ServerNow, GetNextResetTimeStamp()) + LeastTimeForNextRound < EndTime
        && FindRound() is { } next
        && CountLevelsToWin() >= next.StarTarget;

    /// <summary>The round that was begun last, and not cleared away yet; null for none.</summary>
    public LevelRushConfig? GetActiveLevelRushConfig() =>
        Table.Config.FirstOrDefault(row => row.Id > 0 && row.Id == Save.LevelRushConfigId);

    /// <summary>Milliseconds until the round is over; 0 without one.</summary>
    public long GetLevelRushLeftTime()
    {
        if (GetActiveLevelRushConfig() is not { } round || Save.LevelRushActiveTime == 0)
            return 0;
        if (Save.IsClockWaiting)
            return round.TimeLimit * 1000L;
        var end = Save.LevelRushActiveTime + (round.TimeLimit * 1000L);
        return Math.Max(0, end - Clock.ServerNow);
    }

    /// <summary>Every report of the event names the kind of round.</summary>
    /// <inheritdoc/>
    public override void Report(OpsEventAction action, string data1 = "", string data2 = "", bool isAuto = false, string data3 = "") =>
        base.Report(action, $"{Save.LevelRushConfigId}", data2, isAuto, data3);

    public void OpenHelp() => OpenWindow("LevelRushHelp");

    /// <summary>The player has heard of the round, and its clock waits no longer.</summary>
    public void Introduce()
    {
        Save.IsKnown = true;
        StartClock();
    }

    /// <summary>Opens the newest level that has something left to win.</summary>
    public void GotoPlay()
    {
        if (RestaurantUtils.FindLevelNewest(static level => level.LevelState != LevelState.Reunlock) < 0)
            CookingDataUtils.OpenCookingStart(-1);
        Report(OpsEventAction.Play);
    }

    /// <summary>Tells once how a round has ended: it has earned its prize, or its time is over.</summary>
    public bool TryPopEnd(Action? closed) => CheckClaimReward(closed) || TryPopFailed(closed);

    /// <summary>Tells that a round has begun.</summary>
    /// <inheritdoc/>
    public override bool CheckActivityNoticePop(Action? closed)
    {
        UpdateActivityState();
        if (!Announce("LevelRushNotice", closed, OpsEventAction.PopMain))
            return false;
        Introduce();
        return true;
    }

    /// <summary>The hare waits on the button of a level that brings him on.</summary>
    /// <inheritdoc/>
    public override void ShowOnPlayButton(SceneObject place, int levelId)
    {
        if (IsActivityOpened && !CommonUtils.IsReunlockLevel(levelId))
            MakeWidget("LevelRushIcon", place);
    }

    /// <summary>A level that was begun in time counts, however long it took.</summary>
    /// <inheritdoc/>
    public override void OnResultSaved(LevelCollection level)
    {
        LevelPassed = true;
        if (level.LevelRushActived)
            AddStars(1);
    }

    /// <summary>Pays the round's prize when its last level is won.</summary>
    /// <inheritdoc/>
    public override bool CheckClaimReward(Action? closed)
    {
        var prize = PayRest();
        if (prize.Count == 0 || OpenWindow<LevelRushRewardController>(window => window.Rewards = prize) is not { } window)
            return false;
        window.Closed = closed;
        return true;
    }

    /// <inheritdoc/>
    public IReadOnlyList<(int Id, int Count)> PayRest()
    {
        if (GetActiveLevelRushConfig() is not { } round || Save.Claimed || Save.Stars < round.StarTarget)
            return [];
        Save.Claimed = true;
        Save.LevelRushActiveTime = Clock.ServerNow;
        CommonUtils.AddRewards(round.Rewards, new ItemChangeReasonArgs(ItemChangeReason.LevelRush));
        return round.Rewards;
    }

    /// <inheritdoc/>
    public override LevelStrip? GetLevelStrip(LevelCollection level) => level.LevelRushActived && GetActiveLevelRushConfig() is { } round
        ? new LevelStrip(Disc, "&key.UI_rush_title", "UICommon/gift", OpenFromLevel)
        {
            Before = Stars,
            Now = level.LevelResult.IsSuccess ? Stars + 1 : Stars,
            Goal = round.StarTarget,
            PrizeScale = 0.66f,
            OpensItself = false,
        }
        : null;

    /// <summary>Counts won levels, if there is a round.</summary>
    public void AddStars(int stars)
    {
        if (Save.LevelRushConfigId < 1)
            return;
        StartClock();
        Save.Stars += stars;
        Report(OpsEventAction.LevelRushProgress, data2: $"{Save.Stars}", data3: $"{GetLevelRushLeftTime()}");
    }

    /// <summary>There is no round any more. The next one waits for a won level.</summary>
    public void ResetActivityProgress()
    {
        Save.LevelRushConfigId = 0;
        Save.LevelRushActiveTime = 0;
        Save.Stars = 0;
        Save.Claimed = false;
        Save.PopedFailed = false;
        Save.IsClockWaiting = false;
        Save.IsKnown = false;
        LevelPassed = false;
    }

    /// <summary>Developers begin a round without winning a level for it.</summary>
    public void DebugBeginRound()
    {
        LevelPassed = true;
        UpdateActivityState();
    }

    /// <summary>Developers leave the round half a minute.</summary>
    public void DebugSetLevelRushEndTime()
    {
        Introduce();
        if (IsActivityOpened && GetActiveLevelRushConfig() is { } round)
            Save.LevelRushActiveTime = Clock.ServerNow - (round.TimeLimit * 1000L) + 30_000;
    }

    protected override void ReadConfig(string json)
    {
        base.ReadConfig(json);
        if (_isTicking)
            return;
        _isTicking = true;
        Manager<SecondClock>.Instance.Follow(Manager<UIManager>.Instance.Root.Root, OnSecond);
    }

    /// <summary>Levels of the Food Street bring no star.</summary>
    private static int CountLevelsToWin() => Manager<MapConfigManager>.Instance.MapConfigDict
        .Where(static map => Manager<WorldConfigManager>.Instance.GetWorldMapConfig(map.Key) is { IsFs: false })
        .Sum(static map => map.Value.CopyConfigs.Count(static level => !level.IsPassed));

    private bool IsTimeOver(LevelRushConfig round) => !Save.IsClockWaiting && Clock.ServerNow > Save.LevelRushActiveTime + (round.TimeLimit * 1000L);

    /// <summary>The clock of a round waits until the player has heard that there is one, or wins a level in it.</summary>
    private void StartClock()
    {
        if (!Save.IsClockWaiting)
            return;
        Save.IsClockWaiting = false;
        Save.LevelRushActiveTime = Clock.ServerNow;
    }

    /// <summary>Nothing changes while a level is played.</summary>
    private void OnSecond()
    {
        if (!Main.Game.IsInTinyGame() && Stage.Current.Time.Now >= _restUntil)
            UpdateActivityState();
    }

    /// <summary>Clears away a round whose day is over, and begins a new one for players who have won a level.</summary>
    private void UpdateActivityState()
    {
        if (!base.IsActivityOpened)
            return;
        if (Save.LevelRushActiveTime > Clock.ServerNow)
            Save.LevelRushActiveTime = Clock.ServerNow;
        if (Save.LevelRushConfigId > 0 && IsForgotten())
            ResetActivityProgress();
        if (Save.LevelRushConfigId > 0 || !LevelPassed || FindRound() is not { } round)
            return;
        if (CountLevelsToWin() < round.StarTarget)
        {
            _restUntil = Stage.Current.Time.Now + SecondsUntilLevelsAreCountedAgain;
            return;
        }

        Save.LevelRushConfigId = round.Id;
        Save.LevelRushActiveTime = Clock.ServerNow;
        Save.IsClockWaiting = true;
        Save.Round++;
        SeenStars = 0;
        Manager<EventDispatcher>.Instance.DispatchEvent(new ActivityUpdateEvent());
    }

    private LevelRushConfig? FindRound()
    {
        var boosts = Table.BoostValue.Sum(static boost => Manager<StoreUIModel>.Instance.BoostCount(boost.BoostId) * boost.Value);
        return Table.FindGroup(Manager<DiamondModel>.Instance.DiamondNumber + boosts, Manager<ClientMgr>.Instance.MainMaxLevel) is { } group
            ? Table.Config.FirstOrDefault(row => row.UserGroupId == group.Id)
            : null;
    }

    /// <summary>
    /// The round is over, and a new day has begun since; or the server has taken it back. A prize that is not paid yet waits.
    /// </summary>
    private bool IsForgotten() =>
        GetActiveLevelRushConfig() is not { } round
        || (GetNextResetTimeStamp() < Clock.ServerNow && (Save.Claimed || (GetLevelRushLeftTime() == 0 && Save.Stars < round.StarTarget)));

    /// <summary>The first morning after the round began, or after its prize was paid.</summary>
    private long GetNextResetTimeStamp()
    {
        var morning = TimeUtils.LocalNow.Date.AddHours(HourOfNewDay);
        var reset = CommonUtils.ConvertDateTimeToTimeStamp(morning.ToUniversalTime());
        var begun = Save.LevelRushActiveTime;
        if (begun == 0)
            return reset;
        if (reset < begun)
            reset += Day;
        return reset - begun > Day ? begun + ((reset - begun) % Day) : reset;
    }

    /// <summary>Nobody has lost a round of which they never heard.</summary>
    private bool TryPopFailed(Action? closed)
    {
        if (!IsEventThere || !Save.IsKnown || GetActiveLevelRushConfig() is not { } round || Save.Claimed || Save.PopedFailed || !IsTimeOver(round)
            || !OpenWindow("LevelRushFailed", closed))
            return false;
        Save.PopedFailed = true;
        Report(OpsEventAction.LevelRushFailure, data2: $"{Save.Stars}");
        return true;
    }

    private UIWindow? OpenFromLevel()
    {
        Introduce();
        Report(OpsEventAction.PopMain);
        return OpenWindow<LevelRushNoticeController>(static window => window.GoesOn = true);
    }

    private void OpenFromHome()
    {
        Introduce();
        Report(OpsEventAction.PopMain);
        OpenWindow("LevelRushMain");
    }
}
