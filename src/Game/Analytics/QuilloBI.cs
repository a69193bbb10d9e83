using Quillo.Engine;
using Quillo.Game.Analytics.Sending;
using Quillo.Protocol;

namespace Quillo.Game.Analytics;

/// <summary>
/// Where features report what players do. It goes to the game server, to a record that people can read, and the latest
/// stays in the <see cref="GameEventLog"/>.
/// </summary>
public static class QuilloBI
{
    private static IEventRecord? Record => Stage.Current.Services.Find<IEventRecord>();

    private static IEventSender? Sender => Stage.Current.Services.Find<IEventSender>();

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
        Sender?.Add(EventMessages.Of(happened));
        Record?.Write("game", $"{type}", ("data1", data1), ("data2", data2), ("data3", data3));
    }

    /// <summary>Reports what a player got, or paid with a negative amount.</summary>
    public static void SendItemChangeEvent(Item item, long amount, long current, ItemChangeReasonArgs reason)
    {
        var change = new ItemChange(item, amount, current, reason);
        Manager<GameEventLog>.Instance.Add(change);
        Sender?.Add(EventMessages.Of(change));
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
        Sender?.Add(EventMessages.Of(level));
        Record?.Write(
            "levels", level.LevelResult, ("level", level.LevelId), ("reason", level.FailReason), ("score", level.LevelScore), ("coins", level.Coin));
    }

    /// <summary>Reports what a player did to a room.</summary>
    public static void SendEvent(Decoration done)
    {
        Manager<GameEventLog>.Instance.Add(done);
        Sender?.Add(EventMessages.Of(done));
        Record?.Write(
            "rooms",
            done.Feature,
            ("room", done.RoomId),
            ("place", done.ItemId),
            ("style", done.StyleId),
            ("times", done.TimesAfterFinished == 0 ? null : done.TimesAfterFinished));
    }

    /// <summary>Reports what a player does about buying something for money.</summary>
    public static void SendPurchaseEvent(
        string type, MonetizationIAPEventPlacement placement, string productId, string reason = "", string data1 = "", string data2 = "")
    {
        Sender?.Add(new BiEventQuillo5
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
        Sender?.Add(EventMessages.Of(delivered));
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
        Sender?.Add(EventMessages.Of(ad));
        Record?.Write("ads", $"{ad.Type}", ("placement", ad.Placement), ("item", ad.RewardItemType), ("amount", ad.RewardAmount));
    }

    /// <summary>Reports no more than that the player has got something by an ad, or by paying in its place.</summary>
    public static void SendEmptyAdEvent() => Sender?.Add(new BiEventQuillo5 { MonetizationAdEvent = new BiEventQuillo5.Types.MonetizationAdEvent() });

    /// <summary>Reports what happens in an event or an offer.</summary>
    public static void SendEvent(OpsEvent happened)
    {
        Manager<GameEventLog>.Instance.Add(happened);
        Sender?.Add(EventMessages.Of(happened));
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
