namespace Quillo.Game.Level.Preparation;

/// <summary>What the goal of a level counts.</summary>
public enum LevelPassType
{
    Coin = 0,
    Dish = 1,
    Like = 2,
    Combocoins = 3,
}
