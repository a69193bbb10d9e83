/*
 * WorldGuideManager casts these steps to int to store and look them up in the save, so renumbering
 * one loses its finished state.
 */
namespace Quillo.Game.Home.Guides;

/// <summary>The guides that each player sees once, by their numbers in the save.</summary>
public enum GuideStepEnum
{
    E_None = -1,
    E_SuperBoost = 1,
    E_BoostStore = 2,
    E_HourlyBonus = 3,
    E_InstantBoost = 4,
    E_DoubleProfit = 5,
    E_AddComboTime = 6,
    /// <summary>
    /// Listed in WorldGuideManager.Retired: IsFinished is true even without a saved entry, so
    /// TryShowGuide refuses it.
    /// </summary>
    E_ReUnlockLv = 8,
    E_CollectFrag = 9,
    E_Select_1011 = 1011,
    E_Select_1021 = 1021,
    E_Select_1031 = 1031,
    E_UpgradeCookerOrFood = 101061,
    E_UpgradeCookerOrFoodAfterFailed = 111061,
    E_Gallery = 111081,
    E_GalleryAfterLottery = 111082,
    E_Gallery1stRepeatedCard = 111083,
    E_GalleryAchievementCard = 111084,
    E_UnlockNewRestaurant = 111085,
    E_GalleryNextAchievementCard = 111086,
    /// <summary>
    /// Retired as well, like the two after it.
    /// </summary>
    E_LastKey2NewWorldUnlock = 111099,
    E_NewWorldUnlock = 111100,
    E_NewWorld1stRestaurant = 111101,
}
