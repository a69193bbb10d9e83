using System.Globalization;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Common;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>
/// The golden spoon: won levels of a restaurant bring spoons, and spoons open stages with rewards. The free ones are for
/// all, the golden ones for those who have the restaurant's ticket. It runs once, for some weeks.
/// </summary>
public sealed partial class CookingFundModel
{
    private const string Badge = "cookingFund";
    private const string NewPlayerKey = "CFNewPlayer";
    private const string ClassifiedKey = "CFInitOldPlayer";
    private const string Yes = "true";
    private const int FirstRestaurant = 1;

    private static readonly Item[] Points = [Item.CfPoint1, Item.CfPoint2, Item.CfPoint3];

    private bool _isBadgeFresh;

    /// <summary>The player has read, in this run of the game, that only rewards can be taken any more.</summary>
    public bool IsPopedClaimNotice { get; set; }

    /// <summary>The points of each restaurant that the player has seen in this run of the game.</summary>
    public Dictionary<int, int> SeenScores { get; } = [];

    /// <summary>Whether won levels bring points.</summary>
    public bool IsCanAddBaseScore => Runs(Normal?.OpenTime);

    /// <summary>Whether rewards can be taken.</summary>
    public bool IsCanClaim => Runs(Normal?.OpenTime + Normal?.ClaimTime);

    /// <summary>Seconds until no more points come, or no more rewards; 0 afterwards.</summary>
    public long SecondsLeft
    {
        get
        {
            if (Normal is not { } normal)
                return 0;
            var left = normal.OpenTime - Elapsed;
            return Math.Max(0, left >= 0 ? left : left + normal.ClaimTime);
        }
    }

    public LobbyButton HomeButton => field ??= new LobbyButton("CookingFundButton", LobbyPlace.Offer, "LobbyAtlas/disc-fund", OpenFromHome)
    {
        Window = CookingFundMainUIController.Path,
        IsShown = () => Manager<ClientMgr>.Instance.MainMaxLevel > 0 && IsCanClaim,
        SecondsLeft = () => SecondsLeft,
        Waiting = CountWaiting,
    };

    private static CFConfigManager Tables => Manager<CFConfigManager>.Instance;

    private static CFNormalConfig? Normal => Tables.NormalConfig;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static long Elapsed => (Clock.DeviceNow - Save.CookingFundStartTime) / 1000;

    /// <summary>The installation is new: the fund is open for the player from the start.</summary>
    public static void MarkCFNewPlayer() => CookingDataUtils.SetStorageExtensionData(NewPlayerKey, Yes);

    /// <summary>All points of a restaurant. Whoever meets the fund late has those of the levels won before.</summary>
    public int GetScore(int mapId)
    {
        InitBasedScore(mapId);
        return Save.CookingFundBasedScore[KeyOf(mapId)] + Save.CookingFundPurchasedScore[KeyOf(mapId)];
    }

    /// <summary>The points that are noted, for reports.</summary>
    public static int GetKnownScore(int mapId) =>
        Save.CookingFundBasedScore.GetValueOrDefault(KeyOf(mapId)) + Save.CookingFundPurchasedScore.GetValueOrDefault(KeyOf(mapId));

    /// <summary>A level of the restaurant was won.</summary>
    public void AddBasedScore(int mapId)
    {
        if (!IsCanAddBaseScore)
            return;
        InitBasedScore(mapId);
        var score = Save.CookingFundBasedScore[KeyOf(mapId)] += Normal!.ScoreRatio;
        if (mapId >= 1 && mapId <= Points.Length)
            QuilloBI.SendItemChangeEvent(Points[mapId - 1], Normal.ScoreRatio, score, new ItemChangeReasonArgs(ItemChangeReason.PassLevel, $"{mapId}"));
        RefreshRedPoint();
    }

    /// <summary>The player has bought points.</summary>
    public void AddPurchasedScore(int mapId, int score)
    {
        InitBasedScore(mapId);
        var bought = Save.CookingFundPurchasedScore[KeyOf(mapId)] += score;
        var stage = Tables.FindTab(mapId)?.RewardsConfigs.LastOrDefault(stage => stage.UnlockScore <= bought)?.Id ?? 0;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_COOKING_FUND_UPGRADE_POINT, $"{score}", $"{mapId}", $"{stage}");
        RefreshRedPoint();
    }

    public bool IsStageUnlock(int mapId, CFStageRewardsConfig stage) => GetScore(mapId) >= stage.UnlockScore;

    /// <summary>Whether the player has opened a restaurant.</summary>
    public bool IsTabUnlock(int mapId) => mapId == FirstRestaurant || Save.UpgradeData.MapUnlockOrder.Contains(mapId);

    public bool IsHaveTicket(int mapId) => Save.CookingFundTickets.GetValueOrDefault(KeyOf(mapId));

    public bool IsClaimed(int mapId, CFStageRewardsConfig stage, bool isGold) => Save.CookingFundRewards.GetValueOrDefault(KeyOf(mapId, stage, isGold));

    /// <summary>Whether a reward waits to be taken now.</summary>
    public bool CanTake(int mapId, CFStageRewardsConfig stage, bool isGold) =>
        IsCanClaim && IsEarned(mapId, stage, isGold);

    /// <summary>How many rewards wait in all restaurants.</summary>
    public int CountRewards() => FindWaiting().Count();

    /// <summary>Gives the player a reward, once.</summary>
    public bool Take(int mapId, CFStageRewardsConfig stage, bool isGold)
    {
        if (!CanTake(mapId, stage, isGold))
            return false;
        Take([(mapId, stage, isGold)]);
        return true;
    }

    /// <summary>Gives the player all that waits in all restaurants.</summary>
    /// <returns>Each kind of thing once. Endless energy, which begins at once, comes last.</returns>
    public IReadOnlyDictionary<int, int> TakeAll() => Take([.. FindWaiting()]);

    /// <summary>Once nothing can be taken any more, gives the player all that has waited until then.</summary>
    public IReadOnlyList<(int Id, int Count)> PayRest()
    {
        if (Save.CookingFundStartTime < 1 || IsCanClaim)
            return [];

        // Restaurants that were opened later have no part in it.
        var waiting = FindEarned(Tables.TabConfigs.Where(static tab => Save.CookingFundBasedScore.ContainsKey(KeyOf(tab.BindCookingId)))).ToList();
        return waiting.Count == 0 ? [] : [.. Take(waiting).Select(static reward => (reward.Key, reward.Value))];
    }

    /// <summary>How far the player is on the way to the next stage, in points. Behind the last one, the goal is 0.</summary>
    public (int Stage, int Score, int Goal) GetCurrentStageConfig(int mapId)
    {
        var score = GetScore(mapId);
        var passed = 0;
        var last = 0;
        foreach (var stage in Tables.FindTab(mapId)?.RewardsConfigs ?? [])
        {
            if (score < stage.UnlockScore)
                return (stage.Id, score - passed, stage.UnlockScore - passed);
            (passed, last) = (stage.UnlockScore, stage.Id);
        }

        return (last, 0, 0);
    }

    /// <summary>How long points can be won, and then how long rewards can be taken.</summary>
    public string GetTotalLastTimeString() => this switch
    {
        { IsCanAddBaseScore: true } => CommonUtils.FormatLongToTimeStr(SecondsLeft * 1000),
        { IsCanClaim: true } => $"{Texts.Get("&key.UI_Cooking_Fund_Countdown_text")} {CommonUtils.FormatLongToTimeStr(SecondsLeft * 1000)}",
        _ => Texts.Get("&key.UI_Food_Street_Ended"),
    };

    /// <summary>Whether something waits in the fund of a restaurant.</summary>
    public bool IsTabRedPoint(CFTabConfig tab) =>
        IsCanClaim
        && IsTabUnlock(tab.BindCookingId)
        && tab.RewardsConfigs.Any(stage => CanTake(tab.BindCookingId, stage, isGold: false) || CanTake(tab.BindCookingId, stage, isGold: true));

    public void RefreshRedPoint()
    {
        _isBadgeFresh = true;
        Manager<RedPointCenter>.Instance.Set(Badge, Tables.TabConfigs.Any(IsTabRedPoint) ? 1 : 0);
    }

    /// <summary>Counts the points of all won levels anew.</summary>
    public void SetBasedScoreForDebug()
    {
        foreach (var tab in Tables.TabConfigs)
            Save.CookingFundBasedScore[KeyOf(tab.BindCookingId)] = CountWonLevels(tab.BindCookingId) * (Normal?.ScoreRatio ?? 0);
        RefreshRedPoint();
    }

    private static bool IsEndlessEnergy(int rewardId) =>
        Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId) is { } reward
        && (RewardType)reward.Type is RewardType.InfinityEnergy or RewardType.FsInfinityEnergy;

    private bool IsEarned(int mapId, CFStageRewardsConfig stage, bool isGold) =>
        IsStageUnlock(mapId, stage) && (!isGold || IsHaveTicket(mapId)) && !IsClaimed(mapId, stage, isGold);

    private IEnumerable<(int MapId, CFStageRewardsConfig Stage, bool IsGold)> FindWaiting() => IsCanClaim ? FindEarned(Tables.TabConfigs) : [];

    private IEnumerable<(int MapId, CFStageRewardsConfig Stage, bool IsGold)> FindEarned(IEnumerable<CFTabConfig> tabs) =>
        from tab in tabs
        where IsTabUnlock(tab.BindCookingId)
        from stage in tab.RewardsConfigs
        from isGold in new[] { false, true }
        where IsEarned(tab.BindCookingId, stage, isGold)
        select (tab.BindCookingId, stage, isGold);

    private Dictionary<int, int> Take(IReadOnlyList<(int MapId, CFStageRewardsConfig Stage, bool IsGold)> waiting)
    {
        var rewards = new List<(int Id, int Count, ItemChangeReasonArgs Reason)>();
        foreach (var (mapId, stage, isGold) in waiting)
        {
            Save.CookingFundRewards[KeyOf(mapId, stage, isGold)] = true;
            var reason = new ItemChangeReasonArgs(ItemChangeReason.CookingFundReward, $"{mapId}", isGold ? "gold" : "normal");
            rewards.AddRange(stage.GetRewards(isGold).Select(reward => (reward.Id, reward.Count, reason)));
        }

        rewards = [.. rewards.OrderBy(static reward => IsEndlessEnergy(reward.Id))];
        foreach (var (id, count, reason) in rewards)
            CommonUtils.AddRewardById(id, count, reason);
        RefreshRedPoint();
        return CommonUtils.RewardDoubleListToDictionary(rewards.Select(static reward => (reward.Id, reward.Count)));
    }

    private static string KeyOf(int mapId) => mapId.ToString(CultureInfo.InvariantCulture);

    private static string KeyOf(int mapId, CFStageRewardsConfig stage, bool isGold) =>
        string.Create(CultureInfo.InvariantCulture, $"{mapId}_{stage.Id}_{(isGold ? 0 : 1)}");

    private static int CountWonLevels(int mapId) => RestaurantUtils.FindFinishedLevelCount(KeyOf(mapId));

    private static void InitBasedScore(int mapId)
    {
        var key = KeyOf(mapId);
        if (!Save.CookingFundBasedScore.ContainsKey(key))
            Save.CookingFundBasedScore[key] = CountWonLevels(mapId) * (Normal?.ScoreRatio ?? 0);
        if (!Save.CookingFundPurchasedScore.ContainsKey(key))
            Save.CookingFundPurchasedScore[key] = 0;
    }

    /// <summary>Players of old are asked whether they are far enough; whoever was new to the fund's restaurants once stays so.</summary>
    private static bool IsCFNewPlayer()
    {
        if (CookingDataUtils.GetStorageExtensionData(NewPlayerKey) == Yes)
            return true;
        return CookingDataUtils.GetStorageExtensionData(ClassifiedKey) != Yes && Classify();
    }

    private static bool Classify()
    {
        CookingDataUtils.SetStorageExtensionData(ClassifiedKey, Yes);
        var map = CookingDataUtils.GetMainMapId();
        var isNew = map > 0 && Tables.TabConfigs.Any(tab => tab.BindCookingId >= map);
        CookingDataUtils.SetStorageExtensionData(NewPlayerKey, isNew ? Yes : "false");
        return isNew;
    }

    /// <summary>The first question that may be answered with yes starts the fund.</summary>
    private static bool Runs(long? seconds)
    {
        if (Normal is not { } normal || (!IsCFNewPlayer() && !ActivityModel.CheckOpenType(normal.OpenType, normal.OpenTypeParam)))
            return false;
        if (Save.CookingFundStartTime < 1 || Utils.IsFromFarAhead(Save.CookingFundStartTime))
            Save.CookingFundStartTime = Clock.DeviceNow;
        return Clock.DeviceNow - Save.CookingFundStartTime <= seconds * 1000;
    }

    private int CountWaiting()
    {
        if (!_isBadgeFresh)
            RefreshRedPoint();
        return Manager<RedPointCenter>.Instance.Get(Badge);
    }

    private void OpenFromHome()
    {
        if (IsCanClaim)
            CookingFundMainUIController.Open();
    }
}
