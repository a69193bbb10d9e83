using Google.Protobuf;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;
using Quillo.Protocol;

namespace Quillo.Game.Store.Sales;

/// <summary>A sale of one pack of gems, as the server has planned it.</summary>
public sealed class StoreSaleConfigModel
{
    private readonly ShopSaleConfig? _told;
    private readonly StoreSaleGemType _storeSaleType;
    private readonly string _config = "";
    private readonly IReadOnlyList<int> _openTypes = [];
    private readonly IReadOnlyList<int> _openParams = [];

    /// <summary>A pack that is on no sale.</summary>
    public StoreSaleConfigModel(int shopItemId = 0) => ShopItemId = shopItemId;

    public StoreSaleConfigModel(ShopSaleConfig sale)
    {
        _told = sale;
        ShopItemId = (int)sale.ShopItemId;
        StoreSaleInsId = sale.ShopSaleInsId;
        (StartTime, EndTime, ManualEnd) = ((long)sale.StartTime, (long)sale.EndTime, sale.ManualEnd);
        (StoreSaleData1, StoreSaleData2, StoreSaleData3) = (sale.ShopSaleData1, sale.ShopSaleData2, sale.ShopSaleData3);
        _config = sale.Config;
        if (sale.OpenType.Length > 0 && sale.OpenParam.Length > 0)
            (_openTypes, _openParams) = (CommonUtils.StringToIntList(sale.OpenType), CommonUtils.StringToIntList(sale.OpenParam));
        StoreSaleGemDisplayStyle = sale.DisplayStyle is 1 or 2 ? (StoreSaleGemDisplayStyle)sale.DisplayStyle : StoreSaleGemDisplayStyle.None;
        var kind = sale.ShopSaleType switch
        {
            "HANDSEL_MULTIPLES" => StoreSaleGemType.HandselMultiples,
            "SECOND_DISCOUNT" => StoreSaleGemType.SecondDiscount,
            "BUY_GET_FREE" => StoreSaleGemType.BuyGetFree,
            "BUY_GET_SPIN" => StoreSaleGemType.BuyGetSpin,
            _ => StoreSaleGemType.Normal,
        };
        _storeSaleType = IsWhole(kind) ? kind : StoreSaleGemType.Normal;
    }

    public int ShopItemId { get; }

    /// <summary>This sale's own id. The next sale of the same pack has another one, and begins from nothing.</summary>
    public string StoreSaleInsId { get; } = "";

    public long StartTime { get; }

    public long EndTime { get; }

    /// <summary>The sale was stopped before its time.</summary>
    public bool ManualEnd { get; }

    public StoreSaleGemDisplayStyle StoreSaleGemDisplayStyle { get; }

    /// <summary>How many times the gems come on top, which pack costs less, or how many packs must be bought.</summary>
    public int StoreSaleData1 { get; }

    /// <summary>The percents off, or how many packs or turns are free.</summary>
    public int StoreSaleData2 { get; }

    /// <summary>The product that is the same pack for less.</summary>
    public int StoreSaleData3 { get; }

    /// <summary>What it gives, whether it runs or not.</summary>
    public StoreSaleGemType PlannedType => _storeSaleType;

    /// <summary>The prizes of its wheel, by their ids.</summary>
    public IReadOnlyDictionary<int, StoreSaleBuyGetSpinSpinConfig> SpinConfig => field ??= StoreSaleSpins.Read(_config);

    /// <summary>How many packs the player has bought in this sale, and what else is remembered of it.</summary>
    public StorageStoreSaleItem Bought => BoughtIn(ShopItemId, StoreSaleInsId);

    /// <summary>How far the player has come on the way to what the sale gives.</summary>
    public int Purchases => Bought.BuyCount;

    /// <summary>The player has bought enough for a free pack or a turn of the wheel, and has not taken it. It stays theirs when the sale is over.</summary>
    public bool IsOwing =>
        _storeSaleType is StoreSaleGemType.BuyGetFree or StoreSaleGemType.BuyGetSpin
        && Purchases >= StoreSaleData1
        && Purchases < StoreSaleData1 + StoreSaleData2;

    /// <summary>It runs, and its coupon waits for the player. They take it from a window that brings it, or at the gems.</summary>
    public bool HasCoupon =>
        GetStoreSaleType() > StoreSaleGemType.HandselMultiples && !Bought.IsClaimCard && StoreSaleModel.IsOpenCommonCondition();

    /// <summary>How many packs the player pays in full.</summary>
    public int PaidPacks => _storeSaleType == StoreSaleGemType.SecondDiscount ? StoreSaleData1 - 1 : StoreSaleData1;

    /// <summary>How many packs cost less, are free, or are turns of the wheel.</summary>
    public int WonPacks => _storeSaleType == StoreSaleGemType.SecondDiscount ? 1 : StoreSaleData2;

    public int SecondsLeft => (int)(Math.Max(0, EndTime - Clock.ServerNow) / 1000);

    /// <summary>What it gives now, which is nothing before its start, after its end, and to players for whom it is not meant.</summary>
    /// <param name="ignoreEndTime">It may have ended since the player saw it.</param>
    public StoreSaleGemType GetStoreSaleType(bool ignoreEndTime = false)
    {
        if (_storeSaleType == StoreSaleGemType.Normal)
            return StoreSaleGemType.Normal;
        var isMeant = IsMeantForPlayer();
        return isMeant && StartTime < Clock.ServerNow && (ignoreEndTime || Clock.ServerNow < EndTime) ? _storeSaleType : StoreSaleGemType.Normal;
    }

    /// <summary>Whether the player can still get something out of it. All but the simplest kind begin with a coupon.</summary>
    public bool IsOpen(bool ignoreEndTime = false) => StoreSaleModel.IsOpenCommonCondition() && GetStoreSaleType(ignoreEndTime) switch
    {
        StoreSaleGemType.HandselMultiples => Purchases < 1,
        StoreSaleGemType.SecondDiscount => Bought.IsClaimCard && Purchases < StoreSaleData1,
        StoreSaleGemType.BuyGetFree or StoreSaleGemType.BuyGetSpin => Bought.IsClaimCard && Purchases < StoreSaleData1 + StoreSaleData2,
        _ => false,
    };

    /// <summary>The prize of the next turn. It is drawn once, and stays until the player has it.</summary>
    public StoreSaleBuyGetSpinSpinConfig DrawPrize()
    {
        if (!SpinConfig.ContainsKey(Bought.SpinRewardId))
            Bought.SpinRewardId = Utils.RandomByWeight(SpinConfig.ToDictionary(static prize => prize.Key, static prize => prize.Value.Weight));
        return SpinConfig[Bought.SpinRewardId];
    }

    /// <summary>Gives the player the prize that was drawn.</summary>
    public StoreSaleBuyGetSpinSpinConfig GivePrize()
    {
        var prize = DrawPrize();
        Bought.SpinRewardId = 0;
        CommonUtils.AddRewardById(prize.Type, prize.Value, new ItemChangeReasonArgs(ItemChangeReason.ShopSaleSpin, $"Spin_{ShopItemId}", $"{prize.Id}"));
        return prize;
    }

    /// <summary>Keeps the sale in the save, if it may come to owe the player something: the server does not tell of it when it is over.</summary>
    public void KeepPlan()
    {
        if (_told is not null && _storeSaleType is StoreSaleGemType.BuyGetFree or StoreSaleGemType.BuyGetSpin && Bought is { IsClaimCard: true, Plan: null } bought)
            bought.Plan = Convert.ToBase64String(_told.ToByteArray());
    }

    /// <summary>Says in the player's language what the sale is about.</summary>
    /// <param name="text">The beginning of the text's name, which the kind of the sale completes.</param>
    public string Describe(string text) => Texts.Get(
        $"&key.{text}{_storeSaleType}",
        _storeSaleType == StoreSaleGemType.HandselMultiples ? [$"{StoreSaleData1 + 1}"] : [$"{PaidPacks}", $"{StoreSaleData2}"]);

    internal static StorageStoreSaleItem BoughtIn(int shopItemId, string saleId)
    {
        var sales = Manager<StorageManager>.Instance.GetStorage<StorageCook>().StoreSaleData;
        if (!sales.TryGetValue(shopItemId, out var pack))
            sales[shopItemId] = pack = new StorageStoreSale();
        if (!pack.BuyInfo.TryGetValue(saleId, out var sale))
            pack.BuyInfo[saleId] = sale = new StorageStoreSaleItem();
        return sale;
    }

    /// <summary>Whoever was meant once stays so, wherever they have come since.</summary>
    private bool IsMeantForPlayer()
    {
        if (Bought.IsIgnoreOpenType)
            return true;
        if (!ActivityModel.CheckOpenType(_openTypes, _openParams) || !StoreSaleModel.IsOpenCommonCondition())
            return false;
        Bought.IsIgnoreOpenType = true;
        return true;
    }

    private bool IsWhole(StoreSaleGemType kind)
    {
        if (kind == StoreSaleGemType.Normal || ManualEnd || !Manager<GameConfigManager>.Instance.ShopConfigs.Any(row => row.Id == ShopItemId && row.ProductType == ProductKind.Gems))
            return false;
        var missing = StoreSaleData1 == 0 ? "Data1"
            : kind != StoreSaleGemType.HandselMultiples && StoreSaleData2 == 0 ? "Data2"
            : kind == StoreSaleGemType.SecondDiscount && StoreSaleData3 == 0 ? "Data3"
            : "";
        if (missing.Length > 0)
            DebugUtil.LogError("Gem sale of the kind {0}: {1} is missing.", kind, missing);
        return missing.Length == 0 && (kind != StoreSaleGemType.BuyGetSpin || SpinConfig.Count > 0);
    }
}
