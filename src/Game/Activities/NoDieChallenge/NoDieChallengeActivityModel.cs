using System.Globalization;
using Quillo.Engine;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Hud;
using Quillo.Game.Level.Windows;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>
/// The trail without mistakes: levels in a row, each for a ticket. Whoever wins a whole stretch of them opens an egg; a level
/// that is not won leads back to the stretch's first one.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_NO_DIE_CHALLENGE, Turn = 120, HomeTurn = 10)]
public sealed class NoDieChallengeActivityModel : SavedEventModel<StorageCookNoDieChallengeActivity>, IActivityLevels, IPrizeEvent
{
    private const string Disc = "LobbyAtlas/disc-trail";
    private const int AllPassed = -1;

    private NoDieChallengeWorldModel? _world;
    private StorageCookNoDieChallengeActivity? _savedWorld;
    private string _reportedRound = "";

    public NoDieChallengeActivityModel()
        : base("NoDieChallenge", OpsEventType.NoDieChallenge)
    {
        Manager<ActivityLevels>.Instance[EActivityType.OPS_EVENT_TYPE_NO_DIE_CHALLENGE] = this;
        _ = Manager<NoDieChallengeEnergyModel>.Instance;
    }

    /// <summary>Once the trail is closed, only eggs that wait lead there.</summary>
    public override bool IsActivityInReward =>
        base.IsActivityInReward && GetActivityConfig() is not null && IsInRound && HasUnCollectedReward();

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(Disc, EnterFromHome) with
    {
        CanTake = () => IsActivityInReward,
        Waiting = CountReadyEggs,
        Made = ReportIcon,
    };

    /// <inheritdoc/>
    public string Title => "&key.UI_trail_title";

    /// <summary>Levels of a stretch.</summary>
    public int Step => Math.Max(1, GetActivityConfig()?.CheckPointStep ?? 1);

    /// <summary>It is made anew for each table, and when the player gets another save.</summary>
    public NoDieChallengeWorldModel WorldModel
    {
        get
        {
            var save = GetStorageActivityData();
            if (_world is not null && _savedWorld == save)
                return _world;
            AddMissingResults(save);
            _savedWorld = save;
            return _world = new NoDieChallengeWorldModel();
        }
    }

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookNoDieChallengeActivity> Rounds => SavedEvents.ActivityNoDieChallenge;

    /// <inheritdoc/>
    protected override NoDieChallengeConfig? Rule => GetActivityConfig();

    /// <summary>Whoever has fallen at once has used a ticket.</summary>
    /// <inheritdoc/>
    protected override bool IsUnderWay => GetMaxLevelId() > 0 || Save.Energy < Rule?.MaxUserEnergy;

    /// <inheritdoc/>
    protected override bool IsForPlayer =>
        base.IsForPlayer && (Manager<ClientMgr>.Instance.MainMaxLevel >= Rule!.PlayerMinLevel || IsInRound) && Tables.ChallengeLevelConfigs.Count > 0;

    private static NoDieChallengeConfigManager Tables => Manager<NoDieChallengeConfigManager>.Instance;

    private static NoDieChallengeEnergyModel Tickets => Manager<NoDieChallengeEnergyModel>.Instance;

    /// <summary>Null until the server has sent the event.</summary>
    public NoDieChallengeConfig? GetActivityConfig() => Tables.ChallengeActivityConfigs.FirstOrDefault();

    public StorageCookNoDieChallengeActivity GetStorageActivityData() => Save;

    public int GetMaxEggCount() => (GetActivityConfig()?.LevelAmount ?? 0) / Step;

    /// <summary>The last level that is won; 0 for none.</summary>
    public int GetMaxLevelId() => GetStorageActivityData().LevelResult
        .Where(static level => level.Value)
        .Select(static level => int.Parse(level.Key, CultureInfo.InvariantCulture))
        .DefaultIfEmpty(0)
        .Max();

    /// <summary>The next level to play; -1 when all are won.</summary>
    public int GetRecommendLevelId()
    {
        var results = GetStorageActivityData().LevelResult;
        return Tables.ChallengeLevelConfigs.FirstOrDefault(level => !results.GetValueOrDefault(KeyOf(level.ActivityLevelId)))?.ActivityLevelId ?? AllPassed;
    }

    /// <summary>The first level of a level's stretch.</summary>
    public int GetCheckPoint(int levelId) => ((levelId - 1) / Step * Step) + 1;

    /// <summary>How many levels of its stretch lie before a level.</summary>
    public int GetWinsBefore(int levelId) => levelId - GetCheckPoint(levelId);

    /// <summary>How many levels of its stretch lie behind a level, before the egg.</summary>
    public int GetLevelsBehind(int levelId) => Step - GetWinsBefore(levelId) - 1;

    public NoDieChallengeLevelModel? GetChallengeLevelModel(int levelId) => WorldModel.LevelModels.GetValueOrDefault(levelId);

    /// <param name="egg">Counted from 1.</param>
    public bool IsRewardTaken(int egg) => GetStorageActivityData().RewardResult.GetValueOrDefault(RewardKeyOf(egg));

    public bool HasUnCollectedReward() => CountReadyEggs() > 0;

    /// <summary>The player has won a level.</summary>
    public void FinishLevel(int levelId) => SetPassed(level => level <= levelId, isPassed: true);

    /// <summary>Leads back to the beginning of a level's stretch.</summary>
    public void ForceBackToCheckPoint(int levelId)
    {
        var first = GetCheckPoint(levelId);
        SetPassed(level => level >= first, isPassed: false);
    }

    /// <summary>Gives the player what is in an egg.</summary>
    /// <param name="eggIndex">Counted from 1.</param>
    public void GetReward(int eggIndex)
    {
        var egg = WorldModel.EggModels.FirstOrDefault(egg => egg.Index == eggIndex);
        var taken = GetStorageActivityData().RewardResult;
        if (!taken.ContainsKey(RewardKeyOf(eggIndex)))
        {
            Stage.Current.Log.Error($"Egg {eggIndex} has no place in the save.");
            return;
        }

        taken[RewardKeyOf(eggIndex)] = true;
        CommonUtils.AddRewards(egg?.RewardList ?? [], new ItemChangeReasonArgs(ItemChangeReason.ClaimEventReward, ActivityId, $"{eggIndex}"));
    }

    /// <inheritdoc/>
    public IReadOnlyList<(int Id, int Count)> PayRest()
    {
        var ready = WorldModel.EggModels.Where(static egg => egg.State == ChallengeEggState.CanOpen).ToList();
        ready.ForEach(egg => GetReward(egg.Index));
        return [.. ready.SelectMany(static egg => egg.RewardList)];
    }

    /// <inheritdoc/>
    public override bool OpenScene(bool recommendLevel) =>
        Manager<UIManager>.Instance.OpenWindowIn<NoDieChallengeWorldController>("NoDieChallenge", UIWindowType.Fixed, world => world.RecommendLevel = recommendLevel) is not null;

    /// <summary>Leads to the map, from wherever the player is.</summary>
    /// <param name="recommendLevel">The player wants to play on at once.</param>
    public void GoToMap(bool recommendLevel) => SceneFsmActivity.GoTo(ActivityType, recommendLevel);

    /// <summary>Leads on from a level that has ended: home, when the trail has closed meanwhile and no egg waits there.</summary>
    /// <param name="recommendLevel">The player wants to play on at once.</param>
    public void GoOn(bool recommendLevel)
    {
        if (IsActivityOpened || IsActivityInReward)
            GoToMap(recommendLevel);
        else
            LevelExit.GoHome(new EnterWorldParm());
    }

    /// <summary>The player wants to go to the trail: to play, or to fetch eggs once it is closed.</summary>
    public void EnterFromHome()
    {
        if (!IsActivityOpened && !IsActivityInReward)
            return;
        Report(OpsEventAction.Play, "success");
        GoToMap(recommendLevel: IsActivityOpened);
    }

    /// <summary>Enters a level. The player has a ticket for it.</summary>
    public static void Play(NoDieChallengeLevelConfig level, List<BoostTypeEnum> boosts)
    {
        Manager<GameBIManager>.Instance.EnterLevel(level.UnlockStatusLevelId, isRetry: false);
        CookingDataUtils.SwitchToCooking(new EnterGameParm
        {
            LevelID = level.UnlockStatusLevelId,
            BoostIds = boosts,
            ActivityType = EActivityType.OPS_EVENT_TYPE_NO_DIE_CHALLENGE,
            ActivityLevelId = level.ActivityLevelId,
        });
    }

    /// <summary>The rules of a level as the player meets them.</summary>
    public CopyConfig? GetRules(NoDieChallengeLevelConfig level)
    {
        var rules = Manager<MapConfigManager>.Instance.MapConfigDict
            .GetValueOrDefault(CommonUtils.GetMapIdByLevelId(level.UnlockStatusLevelId))?.GetCopyConfig(level.UnlockStatusLevelId)?.Clone();
        if (rules is not null)
            ChangeRules(rules, level.ActivityLevelId);
        return rules;
    }

    /// <inheritdoc/>
    public void ChangeRules(CopyConfig level, int activityLevelId)
    {
        if (Tables.GetLevelConfig(activityLevelId) is not { } rules)
            return;
        level.OverlappedDefaultPatience = rules.OverlappedDefaultPatience;
        level.LevelFailType = rules.LevelFailType;
        level.LevelPassType = rules.LevelPassType;
        level.LevelPassValue = rules.LevelPassValue;
        level.TimeOut = rules.Timeout;

        // The usual guests came in stages, which don't fit the trail's.
        level.PatientTime = level.PromptLocation = [];
        level.CustomerGapTime = [];
    }

    /// <summary>Only whole stretches open an egg.</summary>
    /// <inheritdoc/>
    public bool IsWorthWinning(LevelCollection level) => HasTimeFor(GetLevelsBehind(level.ActivityLevelId));

    /// <inheritdoc/>
    public TimelineConfig? GetTimeLineConfigByActivityLevelId(int activityLevelId) => Tables.GetTimeLineConfigByActivityLevelId(activityLevelId);

    /// <inheritdoc/>
    public IReadOnlyDictionary<int, int> GetUpgradeConfigByActivityLevelId(int activityLevelId) => Tables.GetUpgradeConfigByActivityLevelId(activityLevelId);

    /// <inheritdoc/>
    public GameUIController? OpenHud() =>
        Manager<UIManager>.Instance.OpenCookingWindow<NoDieChallengeGameUIController>("Common/GameUI", UIWindowType.Fixed);

    /// <summary>Whoever enters a level puts the wins of the stretch at stake: they are there again only when it is won.</summary>
    public void PayEntry(LevelCollection level)
    {
        ForceBackToCheckPoint(level.ActivityLevelId);
        Tickets.CostEnergy(1, level.ReasonOf(ItemChangeReason.PlayLevel));
    }

    /// <inheritdoc/>
    public bool OnClickExit(LevelCollection level)
    {
        NoDieChallengeQuitController.Open(level, stay: null, leave: () => NoDieChallengeExitController.Open(level));
        return false;
    }

    /// <inheritdoc/>
    public bool OnClickCloseInMoreguest(LevelCollection level)
    {
        NoDieChallengeQuitController.Open(level, stay: () => MoreguestController.Reopen(level), leave: () => OnGameFail(level));
        return false;
    }

    /// <inheritdoc/>
    public bool OnGameEnd(LevelCollection level)
    {
        Tickets.AddEnergy(1, level.ReasonOf(ItemChangeReason.PassLevel));
        FinishLevel(level.ActivityLevelId);
        NoDieChallengeLevelCompletedUIController.Open(level);
        return false;
    }

    /// <inheritdoc/>
    public bool OnGameFail(LevelCollection level)
    {
        NoDieChallengeLevelFailedUIController.Open(level);
        return false;
    }

    /// <summary>All levels lie before the player, who has all tickets.</summary>
    protected override StorageCookNoDieChallengeActivity BeginRound()
    {
        var save = new StorageCookNoDieChallengeActivity { Energy = GetActivityConfig()?.MaxUserEnergy ?? 0 };
        AddMissingResults(save);
        return save;
    }

    /// <inheritdoc/>
    protected override void ReadConfig(string json)
    {
        Tables.InitConfigs(json);
        _world = null;
    }

    private static string KeyOf(int levelId) => levelId.ToString(CultureInfo.InvariantCulture);

    private static string RewardKeyOf(int egg) => string.Create(CultureInfo.InvariantCulture, $"milestone{egg}Reward");

    /// <summary>The trail may grow while the player is on it, or have more eggs than it tells.</summary>
    private void AddMissingResults(StorageCookNoDieChallengeActivity save)
    {
        foreach (var level in Tables.ChallengeLevelConfigs.Select(static level => KeyOf(level.ActivityLevelId)))
            save.LevelResult[level] = save.LevelResult.GetValueOrDefault(level);
        for (var egg = 1; egg <= Math.Max(GetMaxEggCount(), Tables.ChallengeLevelConfigs.Count / Step); egg++)
            save.RewardResult[RewardKeyOf(egg)] = save.RewardResult.GetValueOrDefault(RewardKeyOf(egg));
    }

    /// <summary>The home asks every second.</summary>
    private int CountReadyEggs()
    {
        var eggs = WorldModel.EggModels;
        var ready = 0;
        for (var i = 0; i < eggs.Count; i++)
            ready += eggs[i].State == ChallengeEggState.CanOpen ? 1 : 0;
        return ready;
    }

    private void SetPassed(Func<int, bool> which, bool isPassed)
    {
        var results = GetStorageActivityData().LevelResult;
        foreach (var level in Tables.ChallengeLevelConfigs.Where(level => which(level.ActivityLevelId)))
            results[KeyOf(level.ActivityLevelId)] = isPassed;
        WorldModel.Refresh();
    }

    private void ReportIcon()
    {
        if (_reportedRound == ActivityId)
            return;
        _reportedRound = ActivityId;
        Report(OpsEventAction.ShowIcon, "lobby");
    }
}
