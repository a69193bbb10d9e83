using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>The cooking game: wallets, energy, progress, boosts, offers, and the records of all events.</summary>
[SaveRecord]
public sealed partial class StorageCook
{
    public partial StorageList<int> LevelProgressArr { get; } // unused
    public partial StorageCookUpgrade UpgradeData { get; }
    public partial StorageDictionary<string, bool> WorldData { get; } // unused
    [ForcesSave] public partial StorageDictionary<string, int> BoostsData { get; } // held, by boost id
    [ForcesSave] public partial int SurpriseBoost { get; set; } // won by a clip for the next level; 0 for none
    public partial StorageDictionary<string, int> BoostsBuyData { get; } // times bought in the store, by boost id
    public partial StorageDictionary<string, int> BoostsFromIAPData { get; } // received with paid offers, by boost id
    public partial StorageList<string> ReunlockLevelIds { get; } // levels that must be unlocked again
    public partial StorageList<int> GuiderStepArray { get; } // finished steps of the world guide, in order
    public partial StorageCookRateUs RateUsData { get; }
    public partial StorageCookLikeUs LikeUsData { get; }
    public partial StorageList<int> LastDailyTaskProgress { get; } // unused
    [ForcesSave] public partial StorageList<string> LastTaskCookingContent { get; } // by slot; "0" in an empty one
    public partial StorageList<bool> LastTaskCookingRewardFetched { get; } // by slot
    public partial StorageList<int> LastTaskCookingProgress { get; } // by slot
    public partial StorageList<long> LastFinishTaskUTCTime { get; } // unused
    public partial StorageDictionary<string, int> ActivityHighScore { get; } // unused
    public partial StorageDictionary<string, int> AdVideoWatchCount { get; } // since the last reset, by position id
    public partial StorageDictionary<string, long> AdVideoWatchTime { get; } // s, by position id; 0 ends the cool-down
    public partial StorageDictionary<string, bool> InjectedData { get; } // unused
    public partial StorageDictionary<string, StorageCookPromotion> PromotionDataNew { get; } // by the name of the promoted app
    public partial long LastPromotionPopTime { get; set; } // ms
    public partial string LastPromotionPopAppName { get; set; } = "";
    public partial StorageCookActivity ActivityDataNew { get; }
    [ForcesSave] public partial int Energy { get; set; }
    [ForcesSave] public partial int FsEnergy { get; set; } // energy of the Food Street
    public partial long LastAddEnergyTime { get; set; } // ms, of the last refill; below 1 when none is due
    public partial long FsLastAddEnergyTime { get; set; } // ms, of the last refill; below 1 when none is due
    public partial int HourlyBonusLevel { get; set; }
    public partial long HourlyBonusTime { get; set; } // ms; from then on it can be collected
    [ForcesSave] public partial int LastWorldId { get; set; } // read as at least 1
    public partial int MaxBonusWorld { get; set; } // unused
    public partial int LastLoginDay { get; set; } // in days since 1970
    public partial int ConsecutiveLoginDays { get; set; }
    public partial int TotalLoginDays { get; set; } // unused
    public partial int LastClaimDailyBonusDay { get; set; } // in days since 1970
    public partial int TakenDailyGifts { get; set; } // in this week; a bit for each day, the first one lowest
    public partial int LeftWatchCount { get; set; } // unused
    public partial long LastWatchTime { get; set; } // unused
    public partial int NewBeeTimeLeftInSeconds { get; set; } // unused
    public partial int UnlimitEnergyTimeLeftInSeconds { get; set; } // unused
    public partial long FsUnlimitEnergyEndUTCTimeInSeconds { get; set; } // end of unlimited energy in the Food Street
    public partial long UnlimitEnergyEndUTCTimeInSeconds { get; set; }
    public partial int FriendHelpLastDay { get; set; } // unused
    [ForcesSave] public partial int Diamond { get; set; } // gems of older saves; moved to CookingDiamond once
    [ForcesSave] public partial StorageDictionary<string, StorageCookCoin> Coin { get; } // only "islandId_1" is in use
    public partial StorageCookDiamond CookingDiamond { get; } // gems
    [ForcesSave] public partial bool MergedDiamond { get; set; } // the gems of an older save were moved
    [ForcesSave] public partial int FsStarCount { get; set; }
    [ForcesSave] public partial int FsCrepeCount { get; set; }
    [ForcesSave] public partial int FsBentoCount { get; set; }
    [ForcesSave] public partial int StarCount { get; set; } // held; spent on the home
    [ForcesSave] public partial int FragmentCount { get; set; } // keys held
    [ForcesSave] public partial int TotalFragmentCount { get; set; } // keys ever collected
    public partial long ReunlockExpireTime { get; set; } // unused
    public partial int MaxUnlockRoundId { get; set; } // in the main world
    public partial int RoleExp { get; set; } // unused
    public partial int RoleSilentExp { get; set; } // unused
    public partial int RoleLevel { get; set; } // unused
    public partial long VipBoughtTime { get; set; } // unused
    public partial int VipClaimTimes { get; set; } // unused
    public partial long LastReceiveVipTime { get; set; } // unused
    public partial bool ThankLetterRead { get; set; } // unused
    public partial bool LastTaskBonusClaimed { get; set; } // today's
    public partial long LastAcceptEnergyTime { get; set; } // ms, of the last gift from a friend
    public partial int LastAcceptEnergyCount { get; set; } // gifts accepted on that day
    public partial string CurrentPromotionAppName { get; set; } = ""; // unused
    public partial string CurrentPromotionFromName { get; set; } = ""; // unused
    public partial long LastClaimDailyTaskTime { get; set; } // unused
    public partial int LastCreateDailyTaskGroup { get; set; } // unused
    public partial long LastCreateDailyTaskTime { get; set; } // ms; 0 when there are none yet
    public partial int UnclaimedBonusId { get; set; } // unused
    public partial long LastTaskRefreshTime { get; set; } // ms; 0 for never
    public partial int CurrentTaskBonusId { get; set; } // drawn for the day
    public partial int CurrentTaskBonusParam { get; set; } // unused
    public partial int CurrentTaskBonusCount { get; set; } // its amount
    public partial bool CurrentTaskRead { get; set; } // unused
    public partial long CurrentTaskBonusUTCTime { get; set; } // unused
    public partial int CurrentTaskCoinsCount { get; set; } // unused
    public partial string ResVersion { get; set; } = ""; // unused
    public partial long AdEnterGameCoolDownTime { get; set; } // unused
    public partial long AdResetTime { get; set; } // s; then the counts start again
    public partial int AdSettingWatchCount { get; set; } // interstitials since the last reset
    public partial bool FacebookBindingRewardFetched { get; set; } // unused
    public partial bool EmailBindRewarded { get; set; } // unused
    public partial int LastLevel { get; set; } // played last, in the main world
    public partial int MaxLevel { get; set; } // highest reached in the main world; 0 before the first
    [ForcesSave] public partial int MaxWorld { get; set; } // read as at least 1
    public partial string LastDisplayId { get; set; } = ""; // unused
    public partial string MaxDisplayId { get; set; } = ""; // unused
    public partial int OpenStoreTimesWithoutPayment { get; set; } // since the last purchase
    public partial StorageDictionary<string, StorageCookAchievement> AchievementProgress { get; } // by achievement id
    public partial bool MusicClose { get; set; }
    public partial bool SoundEffectClose { get; set; }
    [ForcesSave] public partial StorageDictionary<string, bool> GameGuideData { get; } // guides in levels, by group id
    [ForcesSave] public partial bool Privacy_agreed { get; set; } // the player has accepted the privacy terms
    public partial long FacebookLoginLastPopTime { get; set; } // ms; 0 for never
    public partial StorageDictionary<string, bool> NewWorldBounds { get; } // worlds whose new-restaurant window was closed
    [ForcesSave] public partial int StarterPackBuyCount { get; set; }
    [ForcesSave] public partial long StarterPackBeginTime { get; set; } // in ticks of 100 ns since year 1; 0 before the offer
    [ForcesSave] public partial long StarterPackLastPopTime { get; set; } // ms
    [ForcesSave] public partial long StarterPackLastFailedPopTime { get; set; } // ms
    public partial StorageDictionary<string, int> BuyBoostNum { get; } // unused
    public partial bool IsSentBeInvited { get; set; } // the server knows that this invited player got far enough
    public partial StorageDictionary<string, StorageCookSale> SaleData { get; } // by bundle id
    public partial StorageDictionary<string, int> SaleDataGroupUser { get; } // the buyer group chosen for each server bundle
    public partial StorageDictionary<string, int> WorldProgressReward { get; } // index of the last reward claimed, by world id
    public partial StorageGallery Gallery { get; }
    public partial StorageCookDebris Debris { get; } // blue card fragments
    public partial StorageCookDebris DebrisRed { get; } // red card fragments
    public partial StorageDictionary<int, StorageRestaurantData> RestaurantData { get; } // by world id × 10000 + map id
    [ForcesSave] public partial StorageDictionary<string, int> FsMaxLevelData { get; } // highest reached, by map id
    [ForcesSave] public partial StorageDictionary<string, int> FsMaxUnlockRoundIdData { get; } // by map id
    [ForcesSave] public partial StorageDictionary<string, int> FsLastLevelData { get; } // played last, by map id
    [ForcesSave] public partial StorageDictionary<string, int> FsFragmentCountData { get; } // keys held, by map id
    [ForcesSave] public partial StorageDictionary<string, int> FsTotalFragmentCountData { get; } // keys ever collected, by map id
    public partial StorageDictionary<int, StorageStoreSale> StoreSaleData { get; } // by shop item id
    public partial StorageDictionary<int, bool> NewChefBuyState { get; } // bought, by shop item id
    public partial long NewChefEndTime { get; set; } // ms; 0 before the offer
    public partial long NewChefPopWindowTime { get; set; } // ms
    public partial int StarterPackSelectId { get; set; } // the pack chosen for the player; 0 before
    public partial long BuyEnergyBundleBuyTime { get; set; } // ms
    public partial long BuyEnergyBundleBuyCount { get; set; } // on the day of the last purchase
    public partial long MoreGuestBundleLastRandomTime { get; set; } // ms; 0 draws anew
    public partial int MoreGuestBundleRandomItemId { get; set; } // drawn for the day
    public partial StorageDictionary<string, bool> CookingFundRewards { get; } // "map_stage_0" on the paid track, "_1" on the free one
    public partial StorageDictionary<string, bool> CookingFundTickets { get; } // passes bought, by map id
    [ForcesSave] public partial StorageDictionary<string, int> CookingFundPurchasedScore { get; } // by map id
    [ForcesSave] public partial StorageDictionary<string, int> CookingFundBasedScore { get; } // for levels finished before, by map id
    [ForcesSave] public partial long CookingFundStartTime { get; set; } // ms
    public partial int LevelPredictUserGroup { get; set; } // decides how hard levels are
}
