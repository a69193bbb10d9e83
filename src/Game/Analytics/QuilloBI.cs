using Quillo.Engine;
using Quillo.Game.Home;
using Quillo.Game.Level.Host;

namespace Quillo.Game.Analytics;

/// <summary>
/// Where features report what players do. It stays on this machine: in the local record, and the latest in the
/// <see cref="GameEventLog"/>.
/// </summary>
public static class QuilloBI
{
    private static IEventRecord? Record => Stage.Current.Services.Find<IEventRecord>();

    public static void SendGameEvent(
        GameEventType type,
        string? data1 = null,
        string? data2 = null,
        string? data3 = null,
        string status = "",
        ulong duration = 0,
        bool automatic = false)
    {
        Manager<GameEventLog>.Instance.Add(new GameEvent(type, data1, data2, data3, status, duration, automatic));
        Record?.Write("game", $"{type}", ("data1", data1), ("data2", data2), ("data3", data3));
    }

    /// <summary>Reports what a player got, or paid with a negative amount.</summary>
    public static void SendItemChangeEvent(Item item, long amount, long current, ItemChangeReasonArgs reason)
    {
        Manager<GameEventLog>.Instance.Add(new ItemChange(item, amount, current, reason));
        Record?.Write("items", $"{item}", ("amount", amount), ("current", current), ("reason", reason.Reason), ("data1", reason.Data1));
    }

    /// <summary>Reports one run of a level.</summary>
    public static void SendEvent(LevelInfo level) => Manager<GameEventLog>.Instance.Add(level);

    /// <summary>Reports what a player did to a room.</summary>
    /// <param name="feature">"enter_room", "change_style", "complete_room" and so on.</param>
    /// <param name="room">The room; nothing is reported without one.</param>
    /// <param name="itemId">The place, or 0.</param>
    /// <param name="styleId">The style that was chosen.</param>
    /// <param name="decisionTime">Seconds that the choice took.</param>
    /// <param name="starOffset">Star places that count as open although they were just furnished.</param>
    /// <param name="coinOffset">The same for the others.</param>
    /// <param name="isFromPlan">The place was chosen in the drawing of the room.</param>
    public static void SendDecoEvent(
        string feature,
        RoomLevel? room,
        int itemId = 0,
        int styleId = 0,
        int decisionTime = 0,
        int starOffset = 0,
        int coinOffset = 0,
        bool isFromPlan = false)
    {
        if (room is null)
            return;
        var starPlaces = room.GetUnFinishedStarNodeCount();
        Manager<GameEventLog>.Instance.Add(new Decoration(
            feature,
            room.GetID(),
            itemId,
            styleId,
            decisionTime,
            isFromPlan ? 2 : 1,
            coinOffset + room.GetUnFinishedNodeCount() - starPlaces,
            starOffset + starPlaces,
            room.GetUnGetVrItemCount(),
            room.GetUnGetDiamondItemCount()));
    }

    /// <summary>Reports what a player does about buying something for money.</summary>
    public static void SendPurchaseEvent(
        string type, MonetizationIAPEventPlacement placement, params ReadOnlySpan<(string Name, object? Value)> details) =>
        Record?.Write("purchases", type, [("placement", placement), .. details]);

    /// <summary>Reports what an ad has brought the player.</summary>
    public static void SendEvent(MonetizationAdEvent ad) =>
        Record?.Write("ads", $"{ad.Type}", ("placement", ad.Placement), ("item", ad.RewardItemType), ("amount", ad.RewardAmount));

    /// <summary>Reports what happens in an event or an offer.</summary>
    public static void SendEvent(OpsEvent happened)
    {
        Manager<GameEventLog>.Instance.Add(happened);
        Record?.Write(
            "events",
            $"{happened.Type} {happened.Action}",
            ("id", happened.EventId),
            ("automatic", happened.IsAuto),
            ("round", (long)happened.Round),
            ("data1", happened.Data1),
            ("data2", happened.Data2),
            ("data3", happened.Data3));
    }
}
