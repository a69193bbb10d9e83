using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.Store.Purchased;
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
        var context = new BIIAPExtra
        {
            Placement = MonetizationIAPEventPlacement.PLACEMENT_PIGGY_BANK,
            Data1 = FormattableString.Invariant($"{product.Price}"),
            Data2 = ActivityId,
        };
        Manager<StoreUIModel>.Instance.Purchase(product.Id, context, promise: Serve(Bank).Write());
    }

    /// <summary>
    /// A payment may arrive when its round is over. Then it brings what was in the bank, and leaves that of the next round alone. It
    /// never brings less than there was when the player paid: the bank may have begun anew since, or come from another device.
    /// </summary>
    /// <inheritdoc/>
    public PaidPack? Find(ShopConfig product, string promise)
    {
        // Until the server has told of its events, nobody knows which round runs.
        var events = Manager<ActivityModel>.Instance;
        if (Told is null && !events.HasList)
            return null;
        var promised = PaidPack.Read(promise, window: "");
        if (promised is not null && !IsOfThisRound(promised))
            return AtLeast(promised, CountLeft(promised));
        if (FindSold(product.Id) is not { } bank || !events.IsActivityResourcesDownloaded(ActivityId))
            return null;
        var pack = Serve(bank);
        return promised is null ? pack : AtLeast(pack, promised.Rewards[0].Count);
    }

    /// <summary>The next bank takes the place of the one that breaks now.</summary>
    /// <inheritdoc/>
    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        var gems = pack.Rewards[0].Count;
        if (!IsOfThisRound(pack))
        {
            shopPurchaseController.Serve(product, gems);
            return;
        }

        if (pack.OfferId == NameOf(Save.NowDataId))
            SelectNextConfigId(Save);
        Manager<UIManager>.Instance.OpenWindowIn<PiggyBankRewardController>(GetResFolder(), UIWindowType.Fixed, window => window.Gems = gems);
    }

    /// <summary>Whoever has paid for a bank that is too empty by now gets a full one.</summary>
    private PaidPack Serve(PiggyBankActivityConfig bank)
    {
        var held = GetOneData(bank).DiamondData;
        return new PaidPack([(RewardIds.Gems, held >= bank.RewardDown ? held : bank.RewardUp)], OfferId: NameOf(bank.Id));
    }

    private static PaidPack AtLeast(PaidPack pack, int gems) =>
        pack.Rewards[0].Count >= gems ? pack : pack with { Rewards = [(RewardIds.Gems, gems)] };

    /// <summary>The gems that a bank had at the end of its round: some may have dropped into it after the player had paid.</summary>
    private int CountLeft(PaidPack pack) => pack.OfferId.Split('/') is [var round, var bank]
        && Rounds.TryGetValue(StorageKeyOf(round), out var save)
        && save.AllPiggyBankData.TryGetValue(bank, out var data) ? data.DiamondData : 0;

    /// <summary>Each round has the same banks.</summary>
    private string NameOf(string bankId) => $"{ActivityId}/{bankId}";

    private bool IsOfThisRound(PaidPack pack) => pack.OfferId.StartsWith(NameOf(""), StringComparison.Ordinal);

    /// <summary>One of the player's own banks, if it has this price, else any.</summary>
    private PiggyBankActivityConfig? FindSold(int shopId) =>
        Configs.GetIds(StorageKey).Select(Configs.Find).FirstOrDefault(bank => bank!.ShopItemId == shopId)
        ?? Configs.All.FirstOrDefault(bank => bank.ShopItemId == shopId);
}
