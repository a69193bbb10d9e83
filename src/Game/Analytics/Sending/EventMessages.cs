/*
 * Turns the records that features report into the one message type the game server takes,
 * BiEventQuillo5. QuilloBI calls Of with a record, the record's type picks the overload, and the
 * new message goes straight to IEventSender.Add. Each overload fills a single part of the message,
 * and that part shows what kind of report it is. Enums are cast to their numbers, so renumbering a
 * member changes what the server reads. Nothing is kept between calls.
 */
using Quillo.Protocol;

namespace Quillo.Game.Analytics.Sending;

/// <summary>What the game reports, as the game server reads it.</summary>
internal static class EventMessages
{
    /// <summary>
    /// QuilloBI.SendGameEvent leaves data1 to data3 null unless a caller gives them, and setters of
    /// protobuf texts throw on null, so each null becomes an empty text. Status has no such guard
    /// and must not be null.
    /// </summary>
    public static BiEventQuillo5 Of(GameEvent happened) => new()
    {
        GameEvent = new BiEventQuillo5.Types.GameEvent
        {
            GameEventType = (int)happened.Type,
            Status = happened.Status,
            Data1 = happened.Data1 ?? "",
            Data2 = happened.Data2 ?? "",
            Data3 = happened.Data3 ?? "",
            IsAuto = happened.Automatic,
        },
    };

    /// <summary>
    /// The sign of Amount is kept: a payment of 50 arrives as -50. A BoostId of 0 is sent as it is,
    /// while the readable record in QuilloBI leaves it out.
    /// </summary>
    public static BiEventQuillo5 Of(ItemChange change) => new()
    {
        ItemChange = new BiEventQuillo5.Types.ItemChange
        {
            Item = (int)change.Item,
            Amount = change.Amount,
            Current = change.Current,
            Reason = (int)change.Reason.Reason,
            BoostId = change.Reason.BoostId,
            CardId = change.Reason.CardId,
            Data1 = change.Reason.Data1 ?? "",
            Data2 = change.Reason.Data2 ?? "",
            Data3 = change.Reason.Data3 ?? "",
        },
    };

    /// <summary>
    /// Zeros are sent like other values: TimesAfterFinished goes out as 0 here, where QuilloBI
    /// writes null to the readable record.
    /// </summary>
    public static BiEventQuillo5 Of(Decoration done) => new()
    {
        Decoration = new BiEventQuillo5.Types.Decoration
        {
            Feature = done.Feature,
            RoomId = done.RoomId,
            ItemId = done.ItemId,
            StyleId = done.StyleId,
            DecisionTime = done.DecisionTime,
            ItemStyleFrom = done.ItemStyleFrom,
            RoomTaskCoin = done.RoomTaskCoin,
            RoomTaskStar = done.RoomTaskStar,
            VideoStylesLeft = done.VideoStylesLeft,
            GemStylesLeft = done.GemStylesLeft,
            TimesAfterFinished = done.TimesAfterFinished,
        },
    };

    /// <summary>
    /// The numbers come from the enums and have gaps: PLACEMENT_RV_04 is sent as 3, PLACEMENT_RV_19
    /// as 18, and PLACEMENT_INT_AD_1 as 20. Data1 is empty by default and goes on unguarded, so a
    /// null given by a caller would make the setter throw.
    /// </summary>
    public static BiEventQuillo5 Of(MonetizationAdEvent ad) => new()
    {
        MonetizationAdEvent = new BiEventQuillo5.Types.MonetizationAdEvent
        {
            MonetizationEventType = (int)ad.Type,
            Reason = (int)ad.Reason,
            Placement = (int)ad.Placement,
            RewardItemType = (int)ad.RewardItemType,
            RewardAmount = ad.RewardAmount,
            Data1 = ad.Data1,
        },
    };

    /// <summary>
    /// Fills the same part as QuilloBI.SendPurchaseEvent, so the type text tells them apart: it is
    /// fixed here because a PurchaseEvent stands for a finished delivery. Item, amount, transaction
    /// and Data3 are set only on this way, Reason only on the other.
    /// </summary>
    public static BiEventQuillo5 Of(PurchaseEvent delivered) => new()
    {
        MonetizationIapEvent = new BiEventQuillo5.Types.MonetizationIAPEvent
        {
            MonetizationEventType = "MONETIZATION_EVENT_IAP_PURCHASE_SUCCESS",
            Placement = (int)delivered.Placement,
            RewardItemType = (int)delivered.Item,
            RewardAmount = delivered.Amount,
            ProductId = delivered.ProductId,
            TransactionId = delivered.TransactionId,
            Data1 = delivered.Data1,
            Data2 = delivered.Data2,
            Data3 = delivered.Data3,
        },
    };

    /// <summary>
    /// Type and action are cast without a check, so members that the schema does not number go out
    /// with their own values: ViewReward as 1000, for example.
    /// </summary>
    public static BiEventQuillo5 Of(OpsEvent happened) => new()
    {
        OpsEvent = new BiEventQuillo5.Types.OpsEvent
        {
            EventId = happened.EventId,
            EventType = (int)happened.Type,
            EventAction = (int)happened.Action,
            IsAuto = happened.IsAuto,
            Round = happened.Round,
            Data1 = happened.Data1,
            Data2 = happened.Data2,
            Data3 = happened.Data3,
        },
    };

    /// <summary>
    /// Boosts and VideoBoosts are added to lists that the message already owns, as protobuf's
    /// repeated fields have no setter. The entries are copied, and a null list would throw.
    /// </summary>
    public static BiEventQuillo5 Of(LevelInfo level) => new()
    {
        LevelInfo = new BiEventQuillo5.Types.LevelInfo
        {
            EnterMode = level.EnterMode,
            LevelStartTime = level.LevelStartTime,
            LevelEndTime = level.LevelEndTime,
            LevelId = level.LevelId,
            MapId = level.MapId,
            KeyLevel = level.KeyLevel,
            LevelMode = level.LevelMode,
            LevelRequirement = level.LevelRequirement,
            LevelTime = level.LevelTime,
            LevelResult = level.LevelResult,
            FailReason = level.FailReason,
            EnterTime = level.EnterTime,
            LevelScore = level.LevelScore,
            Coin = level.Coin,
            ComboScore = level.ComboScore,
            Tips = level.Tips,
            ComboMax = level.ComboMax,
            ComboBreakTimes = level.ComboBreakTimes,
            CustomerOrder = level.CustomerOrder,
            CustomerComplete = level.CustomerComplete,
            CustomerPatience = level.CustomerPatience,
            FoodOrder = level.FoodOrder,
            FoodComplete = level.FoodComplete,
            FoodThrow = level.FoodThrow,
            FoodBurn = level.FoodBurn,
            UpgradeFood = level.UpgradeFood,
            UpgradeKitchenware = level.UpgradeKitchenware,
            Boosts = { level.Boosts },
            BoostsAd = { level.VideoBoosts },
            BoostStartShowAd = level.BoostStartShowAd,
            BoostRetryShowAd = level.BoostRetryShowAd,
            BoostUseAd = level.BoostUseAd,
            BoostIdAd = level.BoostIdAd,
            WinStreakBoost = level.WinStreakBoost,
            ComboMaster = level.ComboMaster,
            ComboMasterStage = level.ComboMasterStage,
        },
    };
}
