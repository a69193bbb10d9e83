namespace Quillo.Game.Analytics;

/// <summary>What a player did to a room, and what is left to do there.</summary>
public sealed record Decoration(
    string Feature,
    int RoomId,
    int ItemId,
    int StyleId,
    int DecisionTime,
    int ItemStyleFrom,
    int RoomTaskCoin,
    int RoomTaskStar,
    int VideoStylesLeft,
    int GemStylesLeft,
    int TimesAfterFinished);
