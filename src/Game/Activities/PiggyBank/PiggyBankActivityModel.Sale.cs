using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.PiggyBank;

/// <content>What it costs to crack him.</content>
public sealed partial class PiggyBankActivityModel : IPackSeller
{
    /// <summary>What it costs where the player lives.</summary>
    public string GetCurrentPrice() => Manager<StoreUIModel>.Instance.GetPriceText(Bank.GetShopConfig());

    public void Purchase()
    {
        var product = Bank.GetShopConfig();
        Manager<StoreUIModel>.Instance.Purchase(product.Id, new BIIAPExtra
        {
            Placement = MonetizationIAPEventPlacement.PLACEMENT_PIGGY_BANK,
            Data1 = FormattableString.Invariant($"{product.Price}"),
            Data2 = ActivityId,
        });
    }

    /// <summary>Whoever has paid for a bank that is too empty by now gets a full one.</summary>
    /// <inheritdoc/>
    public PaidPack? Find(ShopConfig product, string promise)
    {
        if (FindSold(product.Id) is not { } bank || !Manager<ActivityModel>.Instance.IsActivityResourcesDownloaded(ActivityId))
            return null;
        var held = GetOneData(bank).DiamondData;
        return new PaidPack([(RewardIds.Gems, held >= bank.RewardDown ? held : bank.RewardUp)], OfferId: bank.Id);
    }

    /// <summary>The next bank takes the place of the one that breaks now.</summary>
    /// <inheritdoc/>
    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        if (pack.OfferId == Save.NowDataId)
            SelectNextConfigId(Save);
        Manager<UIManager>.Instance.OpenWindowIn<PiggyBankRewardController>(GetResFolder(), UIWindowType.Fixed, window => window.Gems = pack.Rewards[0].Count);
    }

    /// <summary>One of the player's own banks, if it has this price, else any.</summary>
    private PiggyBankActivityConfig? FindSold(int shopId) =>
        Configs.GetIds(StorageKey).Select(Configs.Find).FirstOrDefault(bank => bank!.ShopItemId == shopId)
        ?? Configs.All.FirstOrDefault(bank => bank.ShopItemId == shopId);
}
