/*
 * Holds one reported game event, as GameEventLog keeps it.
 */
namespace Quillo.Game.Analytics;

public sealed record GameEvent(
    GameEventType Type,
    string? Data1,
    string? Data2,
    string? Data3,
    string Status,
    ulong Duration,
    bool Automatic);
