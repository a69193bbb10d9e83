namespace Quillo.Game.Level.Host;

/// <summary>What the goal of a level counts.</summary>
public enum GamePassTypeEnum
{
    E_Coin = 0,
    E_Dish = 1,

    /// <summary>Guests who were happy when they had all dishes.</summary>
    E_Happy = 2,

    /// <summary>Only coins from combos.</summary>
    E_ComboCoin = 3,
}
