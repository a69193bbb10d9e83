using Quillo.Game.Level.Host;

namespace Quillo.Game.Analytics;

/// <summary>Where features report what players do. Nothing is sent anywhere yet: the events are kept for this run.</summary>
public static class QuilloBI
{
    public static void SendGameEvent(
        GameEventType type,
        string? data1 = null,
        string? data2 = null,
        string? data3 = null,
        string status = "",
        ulong duration = 0,
        bool automatic = false) => Manager<GameEventLog>.Instance.Add(new GameEvent(type, data1, data2, data3, status, duration, automatic));

    /// <summary>Reports what a player got, or paid with a negative amount.</summary>
    public static void SendItemChangeEvent(Item item, long amount, long current, ItemChangeReasonArgs reason) =>
        Manager<GameEventLog>.Instance.Add(new ItemChange(item, amount, current, reason));

    /// <summary>Reports one run of a level.</summary>
    public static void SendEvent(LevelInfo level) => Manager<GameEventLog>.Instance.Add(level);
}
