namespace Quillo.Game.Data.Common.Cooking;

/// <summary>The boosts. The player's stock of each is kept under its number.</summary>
public enum BoostTypeEnum
{
    E_None = 0,

    /// <summary>Nothing burns.</summary>
    E_SupperCook = 1,

    E_DoubleProfit = 2,

    /// <summary>Everything is cooked at once.</summary>
    E_InstantCook = 3,

    E_AddCustomer = 4,

    E_AddTime = 5,

    /// <summary>A candy that gives one guest all patience back.</summary>
    E_SmallFood = 6,

    /// <summary>A cake with which all guests are happy to wait.</summary>
    E_BigFood = 7,

    /// <summary>Goes on after a mistake that ended the level.</summary>
    E_Resurgence = 8,

    E_AddComboTime = 9,

    E_InfinityMagicCandy = 10,
}
