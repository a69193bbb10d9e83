namespace Quillo.Game.Level.Guides;

/// <summary>What a step of a level's guide points at.</summary>
public enum GGHoleBindTypeEnum
{
    None = 0,
    FixedArea = 1,
    DropArea = 2,
    BurntArea = 3,
    CustomerPatience = 4,
    CustomerLike = 5,
    SmallFood = 6,
    BigFood = 7,
    Customer = 8,
    GameIcon = 9,
    GameTimeIcon = 10,
    GameCombo = 11,
}
