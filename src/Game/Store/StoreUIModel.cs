using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.Store;

/// <summary>Sells what the store has, for money or gems, and keeps the player's stock of boosts.</summary>
public sealed partial class StoreUIModel : IBoostStock
{
    /// <summary>Raised when the stock of boosts has grown, wherever they came from.</summary>
    public const string BoostsBought = "REFRESH_BOOST_STORE";

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static IReadOnlyList<BoostConfig> Boosts => Manager<GameConfigManager>.Instance.BoostConfigs;

    public int BoostCount(int boostId) => Save.BoostsData.GetValueOrDefault($"{boostId}");

    /// <summary>How often the player has bought a boost.</summary>
    public int BoostBuyCount(int boostId) => Save.BoostsBuyData.GetValueOrDefault($"{boostId}");

    /// <summary>Boosts have the ids 1 to N.</summary>
    public BoostConfig GetBoostConfig(int boostId) => Boosts[boostId - 1];

    /// <summary>Whether the store sells a boost yet.</summary>
    public bool IsBoostUnlocked(int boostId) => IsBoost(boostId) && GetBoostConfig(boostId).IsUnlock;

    /// <summary>Whether the store gives a boost away, as it does once to show what it is for.</summary>
    public bool IsBoostFreeBuy(int boostId) =>
        IsBoostUnlocked(boostId) && GetBoostConfig(boostId).IsFreeinTutorial && BoostBuyCount(boostId) == 0;

    /// <summary>Buys boosts for gems. Without enough of them the store shows where they come from.</summary>
    public bool BuyBoost(int boostId, BIIAPExtra? extra = null)
    {
        if (!IsBoost(boostId))
            return false;
        var boost = GetBoostConfig(boostId);
        var reason = new ItemChangeReasonArgs(ItemChangeReason.BuyBoost, $"{boostId}");
        if (!Manager<DiamondModel>.Instance.CostDiamond(boost.CostDiamond, reason))
        {
            StoreUIController.Open(StoreUIController.StoreType.Purchase, extra);
            return false;
        }

        GiveBoosts(boost, reason);
        return true;
    }

    /// <summary>Gives a boost away, once.</summary>
    public void TakeFreeBoost(int boostId)
    {
        if (IsBoostFreeBuy(boostId))
            GiveBoosts(GetBoostConfig(boostId), new ItemChangeReasonArgs(ItemChangeReason.Fte));
    }

    /// <summary>Adds boosts; ids without a row and counts below 1 change nothing.</summary>
    public void AddBoost(int boostId, int count, ItemChangeReasonArgs reason)
    {
        if (count < 1 || !IsBoost(boostId))
            return;
        Save.BoostsData[$"{boostId}"] = (int)Math.Min(int.MaxValue, (long)BoostCount(boostId) + count);
        if (reason.Reason == ItemChangeReason.Iap)
            Save.BoostsFromIAPData[$"{boostId}"] = Save.BoostsFromIAPData.GetValueOrDefault($"{boostId}") + count;
        Ledger.Book(Item.Boost, count, BoostCount(boostId), reason with { BoostId = (uint)boostId });
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(BoostsBought));
    }

    /// <summary>Takes boosts from the stock; false when there are too few.</summary>
    public bool UseBoost(int boostId, int count, ItemChangeReasonArgs reason)
    {
        if (count < 1 || BoostCount(boostId) < count)
            return false;
        Save.BoostsData[$"{boostId}"] = BoostCount(boostId) - count;
        Manager<EventDispatcher>.Instance.DispatchEvent(new UseItemEvent(boostId));
        Ledger.Book(Item.Boost, -count, BoostCount(boostId), reason with { BoostId = (uint)boostId });
        return true;
    }

    /// <summary>Counts boosts that were bought with gems.</summary>
    public void AddBoostBuyCount(int boostId, int count) => Save.BoostsBuyData[$"{boostId}"] = BoostBuyCount(boostId) + count;

    private static bool IsBoost(int boostId) => boostId >= 1 && boostId <= Boosts.Count;

    private void GiveBoosts(BoostConfig boost, ItemChangeReasonArgs reason)
    {
        AddBoostBuyCount(boost.Id, 1);
        AddBoost(boost.Id, boost.BuyCount, reason);
    }
}
