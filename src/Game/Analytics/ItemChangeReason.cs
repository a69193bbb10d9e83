/*
 * Lists the reasons that ItemChangeReasonArgs carries along with a change of items.
 */
namespace Quillo.Game.Analytics;

/// <summary>Why a player got or paid something.</summary>
public enum ItemChangeReason
{
    /// <summary>
    /// Being 0, this is also the reason in a default ItemChangeReasonArgs.
    /// </summary>
    Debug,
    Iap,
    Fte,
    PassLevel,
    Ads,
    PlayLevel,
    PauseLevel,
    TimeEnergy,
    TimeFsEnergy,
    BuyEnergy,
    BuyFsEnergy,
    BuyBoost,
    BuyInLevelBoost,
    UnlockRound,
    Upgrade,
    CreateProfile,
    PuchaseFsDeductSteakcoin,
    PuchaseDecoration,
    RoomCompletedRewards,
    BuyDiamondDeco,
    DailyAdsTaskRewards,
}
