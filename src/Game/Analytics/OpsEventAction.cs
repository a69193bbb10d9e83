namespace Quillo.Game.Analytics;

/// <summary>What a player did, or was shown, in an event or offer.</summary>
public enum OpsEventAction
{
    ShowIcon = 0,
    PopMain = 1,
    Play = 2,
    PopReward = 4,
    ClaimReward = 5,
    PopHelp = 6,
    PopRank = 7,
    QuitPopup = 8,
    QuitNo = 9,
    QuitYes = 10,
    Purchase = 11,
    PopPurchaseSuccess = 12,
    PopEventPromotion = 15,
    PopUseEnergy = 21,
    UseEnergyYes = 22,
    UseEnergyClose = 23,
    LevelRushProgress = 28,
    LevelRushFailure = 29,
    PopCoupon = 30,
    ClaimCoupon = 31,
    FiveOffersClick = 33,
    FiveOffersSuccess = 34,
    CookingMasterCupProgress = 35,

    // The schema has no numbers for these, so they stay clear of its own.
    ViewReward = 1000,
    RewardShare = 1001,
    PopFinalReward = 1002,
    PopEventEnd = 1003,
    PopLevelEntry = 1004,
    PopLevelPlay = 1005,
    PopAttemptBuy = 1006,
    FoodFestivalClick = 1007,
    FoodFestivalSuccess = 1008,
    LevelWeeklyDiamonds = 1009,
    LuckyDrawProgress = 1010,
}
