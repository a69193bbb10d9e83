namespace Quillo.Game.Analytics;

/// <summary>Kinds of events and offers as the reports number them, which is not how the activities' own list does.</summary>
public enum OpsEventType
{
    NoDieChallenge = 2,
    Sale = 5,
    Endless = 8,
    WinStreak = 10,
    PiggyBank = 12,
    CollectionRank = 13,
    ComboMaster = 14,
    CollectionThx = 15,
    LevelRush = 18,
    StoreSale = 19,
    MysteriousBox = 21,
    WeeklyDiamonds = 22,
    FiveOffers = 23,
    CookingMasterCup = 24,
    LuckyDraw = 25,
    FoodFestival = 26,

    // An event for which the schema has no number. Its id tells which one it is.
    Other = 1000,
}
