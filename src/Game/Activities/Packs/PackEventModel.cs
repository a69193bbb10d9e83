using System.Globalization;
using System.Text.Json;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Packs;

/// <summary>An offer of the calendar: some packs side by side, each for money and only a few times.</summary>
/// <param name="folder">Of its windows in UI/Cooking.</param>
/// <param name="reportType">As reports call it.</param>
/// <param name="placement">As reports call the place where its packs are bought.</param>
/// <param name="bought">As reports call a delivered pack.</param>
/// <param name="reason">As reports call it where its goods come from.</param>
/// <param name="picture">Of its button at home.</param>
public abstract class PackEventModel(
    string folder, OpsEventType reportType, MonetizationIAPEventPlacement placement, OpsEventAction bought, ItemChangeReason reason, string picture)
    : ActivityEntityBaseModel(folder, reportType), IPackSeller
{
    private readonly string _mainWindow = folder + "MainUI";

    private PackEventTables _tables = new();

    /// <summary>Nothing is left to be fetched when it is over.</summary>
    public override bool IsActivityInReward => false;

    /// <summary>By what the list of all popups calls it.</summary>
    protected virtual string PopupName => "Check" + Folder;

    /// <inheritdoc/>
    public override IReadOnlyDictionary<string, PopMethod> Popups => field ??= new Dictionary<string, PopMethod>
    {
        [PopupName] = new EventOffer(this, CheckActivityNoticePop),
    };

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(picture, OpenFromHome);

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<PackEventConfig> Packs => _tables.RewardsConfig.Count > 0 ? _tables.RewardsConfig : _tables.PacksConfig;

    public bool IsSoldOut
    {
        get
        {
            foreach (var pack in Packs)
            {
                if (CanBuy(pack))
                    return false;
            }

            return true;
        }
    }

    /// <inheritdoc/>
    protected override IEventRule? Rule => _tables.NormalConfig.FirstOrDefault();

    /// <summary>The save knows the present round.</summary>
    protected abstract bool HasRecord { get; }

    /// <summary>Whoever was once offered a round's packs keeps them, also when a newer version offers them later.</summary>
    /// <inheritdoc/>
    protected override bool IsForPlayer => base.IsForPlayer || (Rule is not null && HasRecord);

    private PackEventWindow? Opened => Manager<UIManager>.Instance.GetOpenedWindowByPath<PackEventWindow>($"{GetResFolder()}/{_mainWindow}");

    public int GetBoughtCnt(int packId) => BoughtIn(StorageKey).GetValueOrDefault(packId);

    /// <summary>What a pack is called in reports.</summary>
    public virtual string NameOf(string packId, int shopId) => packId;

    public bool CanBuy(PackEventConfig pack) => GetBoughtCnt(pack.Id) < pack.BuyLimited;

    public void Purchase(PackEventConfig pack) => Manager<StoreUIModel>.Instance.Purchase(
        pack.ShopId, new BIIAPExtra { Placement = placement, Data1 = NameOf($"{pack.Id}", pack.ShopId) }, promise: Serve(pack).Write());

    /// <summary>What was promised at the payment holds, also when the offer is over.</summary>
    /// <inheritdoc/>
    public PaidPack? Find(ShopConfig product, string promise) => PaidPack.Read(promise, window: "") ?? (FindSold(product) is { } pack ? Serve(pack) : null);

    /// <inheritdoc/>
    public ItemChangeReasonArgs? ReasonOf(ShopConfig product, PaidPack pack) => new(reason, $"{product.Id}", ReadOffer(pack).PackId, ActivityId);

    /// <summary>
    /// Whoever has paid gets the pack, also one too many. It counts in the round in which it was sold, whichever runs now. Then
    /// the offer shows again to whoever has bought there, but not when the payment comes from an earlier run of the game.
    /// </summary>
    /// <inheritdoc/>
    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        var (round, packId) = ReadOffer(pack);
        Report(bought, NameOf(packId, product.Id));
        if (round.Length > 0 && int.TryParse(packId, CultureInfo.InvariantCulture, out var id))
        {
            var counts = BoughtIn(StorageKeyOf(round));
            counts[id] = counts.GetValueOrDefault(id) + 1;
            if (round == ActivityId)
                OnBought(id);
        }

        Action? next = Opened is { Closed: var closed } ? () => ShowAgain(closed) : null;
        var rewards = pack.Rewards.Select(static reward => new FlyAnimationData(reward.RewardId, reward.Count)).ToList();
        UIPublicRewardController.Show(new RewardWindowData(RewardViewType.Best, rewards), next, disableShowRV: true);
    }

    /// <inheritdoc/>
    public override bool CheckActivityNoticePop(Action? closed)
    {
        if (!IsActivityOpened || IsSoldOut || !OpenWindow(_mainWindow, closed))
            return false;
        Report(OpsEventAction.PopEventPromotion, "lobby", isAuto: true);
        return true;
    }

    protected override void ReadConfig(string json) => _tables = JsonSerializer.Deserialize(json, PackEventJson.Default.PackEventTables)!;

    /// <summary>How often each pack was bought in a round, by the name of its record.</summary>
    protected abstract StorageDictionary<int, int> BoughtIn(string storageKey);

    /// <summary>The player has one of the packs of this round.</summary>
    protected virtual void OnBought(int packId)
    {
    }

    /// <summary>Each round numbers its packs alike.</summary>
    private PaidPack Serve(PackEventConfig pack) => new(pack.Rewards, OfferId: $"{ActivityId}/{pack.Id}");

    /// <summary>Earlier versions of the game named no round.</summary>
    private static (string Round, string PackId) ReadOffer(PaidPack pack)
    {
        var end = pack.OfferId.LastIndexOf('/');
        return (pack.OfferId[..Math.Max(0, end)], pack.OfferId[(end + 1)..]);
    }

    private PackEventConfig? FindSold(ShopConfig product) => Packs.FirstOrDefault(pack => pack.ShopId == product.Id);

    /// <summary>Who has bought all there was is led on.</summary>
    private void ShowAgain(Action? closed)
    {
        if (IsSoldOut && Opened is { } window)
            window.OnBack();
        else if (!IsActivityOpened || !OpenWindow(_mainWindow, closed))
            closed?.Invoke();
    }

    private void OpenFromHome()
    {
        Report(OpsEventAction.PopMain, "lobby");
        OpenWindow(_mainWindow);
    }
}
