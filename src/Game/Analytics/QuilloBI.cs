using Quillo.Engine;
using Quillo.Game.Analytics.Sending;
using Quillo.Game.Home;
using Quillo.Game.Level.Host;
using Quillo.Protocol;

namespace Quillo.Game.Analytics;

/// <summary>
/// Where features report what players do. It goes to the game server, to a record that people can read, and the latest
/// stays in the <see cref="GameEventLog"/>.
/// </summary>
public static class QuilloBI
{
    private static IEventRecord? Record => Stage.Current.Services.Find<IEventRecord>();

    private static EventSender Sender => Manager<EventSender>.Instance;

    public static void SendGameEvent(
        GameEventType type,
        string? data1 = null,
        string? data2 = null,
        string? data3 = null,
        string status = "",
        ulong duration = 0,
        bool automatic = false)
    {
        var happened = new GameEvent(type, data1, data2, data3, status, duration, automatic);
        Manager<GameEventLog>.Instance.Add(happened);
        Sender.Add(EventMessages.Of(happened));
        Record?.Write("game", $"{type}", ("data1", data1), ("data2", data2), ("data3", data3));
    }

    /// <summary>Reports what a player got, or paid with a negative amount.</summary>
    public static void SendItemChangeEvent(Item item, long amount, long current, ItemChangeReasonArgs reason)
    {
        var change = new ItemChange(item, amount, current, reason);
        Manager<GameEventLog>.Instance.Add(change);
        Sender.Add(EventMessages.Of(change));
        Record?.Write(
            "items",
            $"{item}",
            ("boost", reason.BoostId == 0 ? null : (long)reason.BoostId),
            ("amount", amount),
            ("current", current),
            ("reason", reason.Reason),
            ("data1", reason.Data1));
    }

    /// <summary>Reports one run of a level.</summary>
    public static void SendEvent(LevelInfo level)
    {
        Manager<GameEventLog>.Instance.Add(level);
        Sender.Add(EventMessages.Of(level));
        Record?.Write(
            "levels", level.LevelResult, ("level", level.LevelId), ("reason", level.FailReason), ("score", level.LevelScore), ("coins", level.Coin));
    }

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
        var done = new Decoration(
            feature,
            room.GetID(),
            itemId,
            styleId,
            decisionTime,
            isFromPlan ? 2 : 1,
            coinOffset + room.GetUnFinishedNodeCount() - starPlaces,
            starOffset + starPlaces,
            room.GetUnGetVrItemCount(),
            room.GetUnGetDiamondItemCount());
        Manager<GameEventLog>.Instance.Add(done);
        Sender.Add(EventMessages.Of(done));
        Record?.Write("rooms", feature, ("room", done.RoomId), ("place", itemId), ("style", styleId));
    }

    /// <summary>Reports what a player does about buying something for money.</summary>
    public static void SendPurchaseEvent(
        string type, MonetizationIAPEventPlacement placement, string productId, string reason = "", string data1 = "", string data2 = "")
    {
        Sender.Add(new BiEventQuillo5
        {
            MonetizationIapEvent = new BiEventQuillo5.Types.MonetizationIAPEvent
            {
                MonetizationEventType = type,
                Placement = (int)placement,
                ProductId = productId,
                Reason = reason,
                Data1 = data1,
                Data2 = data2,
            },
        });
        Record?.Write("purchases", type, ("placement", placement), ("product", productId), ("reason", reason), ("data1", data1), ("data2", data2));
    }

    /// <summary>Reports that something bought with money has been delivered.</summary>
    public static void SendEvent(PurchaseEvent delivered)
    {
        Manager<GameEventLog>.Instance.Add(delivered);
        Sender.Add(EventMessages.Of(delivered));
        Record?.Write(
            "purchases",
            "delivered",
            ("product", delivered.ProductId),
            ("transaction", delivered.TransactionId),
            ("item", delivered.Item),
            ("amount", delivered.Amount));
    }

    /// <summary>Reports what an ad has brought the player.</summary>
    public static void SendEvent(MonetizationAdEvent ad)
    {
        Sender.Add(EventMessages.Of(ad));
        Record?.Write("ads", $"{ad.Type}", ("placement", ad.Placement), ("item", ad.RewardItemType), ("amount", ad.RewardAmount));
    }

    /// <summary>Reports what happens in an event or an offer.</summary>
    public static void SendEvent(OpsEvent happened)
    {
        Manager<GameEventLog>.Instance.Add(happened);
        Sender.Add(EventMessages.Of(happened));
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
