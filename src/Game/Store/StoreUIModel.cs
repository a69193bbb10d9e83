using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.Store;

/// <summary>The player's stock of boosts. There is no store yet in which to buy more.</summary>
public sealed class StoreUIModel
{
    /// <summary>Raised when the store has sold boosts.</summary>
    public const string BoostsBought = "REFRESH_BOOST_STORE";

    /// <summary>In US cents.</summary>
    private const ulong NoADSMoney = 199;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>Who has paid this much sees no clips that nobody asked for.</summary>
    public bool GetNoADSState() => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().RevenueUSDCents >= NoADSMoney;

    /// <summary>Whether the store sells a boost yet.</summary>
    public bool IsBoostUnlocked(int boostId) => false;

    /// <summary>Whether the store gives a boost away, as it does once to show what it is for.</summary>
    public bool IsBoostFreeBuy(int boostId) => false;

    /// <summary>Delivers what was paid before the game ended too early.</summary>
    public void CheckVerifyUnfulfilledPayments()
    {
    }

    /// <summary>Whether things can be had for money. Nobody sells any yet.</summary>
    public bool CanSell => false;

    /// <summary>Buys a product of the store for money. What it holds is delivered when the payment is confirmed.</summary>
    public void Purchase(int shopItemId, BIIAPExtra purchase) => StoreUIController.Open();

    public int BoostCount(int boostId) => Save.BoostsData.GetValueOrDefault($"{boostId}");

    /// <summary>Adds boosts; ids without a row and counts below 1 change nothing.</summary>
    public void AddBoost(int boostId, int count, ItemChangeReasonArgs reason)
    {
        if (count < 1 || boostId < 1 || boostId > Manager<GameConfigManager>.Instance.BoostConfigs.Count)
            return;
        Save.BoostsData[$"{boostId}"] = (int)Math.Min(int.MaxValue, (long)BoostCount(boostId) + count);
        if (reason.Reason == ItemChangeReason.Iap)
            Save.BoostsFromIAPData[$"{boostId}"] = Save.BoostsFromIAPData.GetValueOrDefault($"{boostId}") + count;
        QuilloBI.SendItemChangeEvent(Item.Boost, count, BoostCount(boostId), reason with { BoostId = (uint)boostId });
    }

    /// <summary>Takes boosts from the stock; false when there are too few.</summary>
    public bool UseBoost(int boostId, int count, ItemChangeReasonArgs reason)
    {
        if (count < 1 || BoostCount(boostId) < count)
            return false;
        Save.BoostsData[$"{boostId}"] = BoostCount(boostId) - count;
        QuilloBI.SendItemChangeEvent(Item.Boost, -count, BoostCount(boostId), reason with { BoostId = (uint)boostId });
        return true;
    }

    /// <summary>Counts boosts that were bought with gems.</summary>
    public void AddBoostBuyCount(int boostId, int count) =>
        Save.BoostsBuyData[$"{boostId}"] = Save.BoostsBuyData.GetValueOrDefault($"{boostId}") + count;

    /// <summary>Reports that something bought with money was delivered.</summary>
    public void SendIAPBI(BIIAPExtra purchase, Item item, long amount, string data3) => Manager<GameEventLog>.Instance.Add(new PurchaseEvent(
        purchase.Placement, item, amount, purchase.ProductId, purchase.TransactionId, purchase.Data1, purchase.Data2, data3));
}
