namespace Quillo.Game.Analytics;

/// <summary>Where in the game an ad showed: first the places of videos, then those of clips that nobody asked for.</summary>
public enum MonetizationAdEventPlacement
{
    PLACEMENT_RV_01 = 0,
    PLACEMENT_RV_02 = 1,
    PLACEMENT_RV_03 = 2,
    PLACEMENT_RV_04 = 3,
    PLACEMENT_RV_05 = 4,
    PLACEMENT_RV_06 = 5,
    PLACEMENT_RV_07 = 6,
    PLACEMENT_RV_08 = 7,
    PLACEMENT_RV_09 = 8,
    PLACEMENT_RV_10 = 9,
    PLACEMENT_RV_11 = 10,
    PLACEMENT_RV_12 = 11,
    PLACEMENT_RV_13 = 12,
    PLACEMENT_RV_14 = 13,
    PLACEMENT_RV_15 = 14,
    PLACEMENT_RV_16 = 15,
    PLACEMENT_RV_17 = 16,
    PLACEMENT_RV_18 = 17,
    PLACEMENT_RV_19 = 18,
    PLACEMENT_INT_AD_1 = 20,
    PLACEMENT_INT_AD_2 = 21,
    PLACEMENT_INT_AD_3 = 22,
    PLACEMENT_INT_AD_4 = 23,
    PLACEMENT_INT_AD_5 = 24,
}
