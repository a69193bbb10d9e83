namespace Quillo.Game.Level.Guides;

/// <summary>What happens in a level that a guide may wait for.</summary>
public enum GGEventTypeEnum
{
    LevelFailed = 2,
    CustomerShowOrder = 11,
    CustomerProduced = 12,
    AreaWorkFinished = 21,
    AreaWorkStart = 22,
    FoodDone = 31,
    FoodBurn = 32,
    DropFood = 33,
    TouchArea = 45,
    ProvideFood = 49,
    AreaBeginTurnOver = 50,
}
