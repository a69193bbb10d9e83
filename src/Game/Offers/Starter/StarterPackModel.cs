using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Offers.Starter;

/// <summary>The first pack that a player is offered: cheap, for two days, and once.</summary>
public sealed class StarterPackModel : IPackSeller
{
    private const int WaitsForStarterPack = 6;

    /// <summary>For developers: the pack can always be opened.</summary>
    public bool OpenForever { get; set; }

    /// <summary>It has greeted the player since the game was started.</summary>
    public bool IsPopedUpStartNotice { get; private set; }

    /// <summary>The last second still counts; below 0 it is over, and so it is for players who have set the clock back.</summary>
    public long SecondsLeft
    {
        get
        {
            InitBeginTime();
            var elapsed = Save.StarterPackBeginTime == 0 ? 0 : (Utils.ParseTimeMilliSecond(Clock.DeviceNow).Ticks - Save.StarterPackBeginTime) / TimeSpan.TicksPerSecond;
            return elapsed < 0 ? elapsed : (GetConfig()?.Duration ?? 0) - elapsed;
        }
    }

    /// <summary>All chances to get it have passed, so that other offers may come.</summary>
    public bool IsDead
    {
        get
        {
            if (GetFirstConfig() is not { } rule || FindConfig() is null || Save.StarterPackBuyCount >= rule.MaxBuyCount)
                return true;
            return Save.StarterPackBeginTime >= 1 && (!IsOpenFor(rule) || SecondsLeft < 0);
        }
    }

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static IReadOnlyList<SpecialOfferConfig> Configs => Manager<GameConfigManager>.Instance.SpecialOfferConfigs;

    private string ProductId => GetConfig() is { } pack && Manager<GameConfigManager>.Instance.ShopConfigsDic.TryGetValue(pack.ShopItemId, out var product)
        ? product.Product_Id
        : "";

    /// <summary>Decides for whom the pack opens, and how often it can be bought.</summary>
    public static SpecialOfferConfig? GetFirstConfig() => Configs.Count > 0 ? Configs[0] : null;

    public static LobbyButton MakeButton() => new("StarterpackButton", LobbyPlace.Offer, "LobbyAtlas/disc-starter", static () => Manager<StarterPackModel>.Instance.TryOpenDialog(isAuto: false))
    {
        Window = StarterPackController.Path,
        Subject = static () => nameof(StarterPackModel),
        IsShown = static () => Manager<StarterPackModel>.Instance.CheckIfCanOpen(isAuto: false),
        SecondsLeft = static () => Manager<StarterPackModel>.Instance.SecondsLeft,
    };

    /// <summary>What is sold. Once chosen, it stays the same for the player.</summary>
    public SpecialOfferConfig? GetConfig()
    {
        var pack = FindConfig();
        if (Save.StarterPackSelectId == 0 && pack is not null)
            Save.StarterPackSelectId = pack.Id;
        return pack;
    }

    public string GetCurrentPrice() => GetConfig() is { } pack ? OfferPrices.Now(pack.ShopItemId, pack.CurPrice) : "";

    /// <param name="isAuto">It would open by itself, which it does once a day.</param>
    public bool CheckIfCanOpen(bool isAuto)
    {
        if (OpenForever)
            return true;
        if (GetFirstConfig() is not { } rule || !IsOpenFor(rule) || GetConfig() is null || Save.StarterPackBuyCount >= rule.MaxBuyCount)
            return false;
        if (isAuto && IsToday(Save.StarterPackLastPopTime))
            return false;
        return Save.StarterPackBeginTime < 1 || SecondsLeft >= 0;
    }

    /// <param name="isAuto">Nobody has tapped on it.</param>
    /// <param name="onCloseOver">Runs when the player is done with the pack.</param>
    public bool TryOpenDialog(bool isAuto, Action? onCloseOver = null)
    {
        if (!CheckIfCanOpen(isAuto))
            return false;
        if (isAuto)
            Save.StarterPackLastPopTime = Clock.DeviceNow;
        Open(isAuto, onCloseOver);
        return true;
    }

    /// <summary>Greets the player once a run of the game.</summary>
    public bool TryOpenDialogWhenLogin(Action onCloseOver)
    {
        if (IsPopedUpStartNotice || !CheckIfCanOpen(isAuto: false))
            return false;
        Open(isAuto: true, onCloseOver);
        IsPopedUpStartNotice = true;
        return true;
    }

    /// <summary>Helps the player after a lost level, once a day.</summary>
    public bool TryOpenDialogWhenFailed(Action onCloseOver)
    {
        if (!Manager<ClientMgr>.Instance.IsAfterDefeat || IsToday(Save.StarterPackLastFailedPopTime) || !CheckIfCanOpen(isAuto: false))
            return false;
        Save.StarterPackLastFailedPopTime = Clock.DeviceNow;
        Open(isAuto: true, onCloseOver);
        return true;
    }

    public void Purchase()
    {
        if (!CheckIfCanOpen(isAuto: false) || GetConfig() is not { } pack)
            return;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_STARTER_PACK_PURCHASE, ProductId);
        Manager<StoreUIModel>.Instance.Purchase(pack.ShopItemId, new BIIAPExtra
        {
            Placement = MonetizationIAPEventPlacement.PLACEMENT_STARTER_PACK,
            Data1 = $"{CommonUtils.GetCurrentLevelId()}",
            Data2 = $"{SecondsLeft * 1000}",
        });
    }

    public PaidPack? Find(ShopConfig product, string promise) =>
        (Configs.FirstOrDefault(row => row.Id == Save.StarterPackSelectId && row.ShopItemId == product.Id)
            ?? Configs.FirstOrDefault(row => row.ShopItemId == product.Id)) is { } pack
            ? new PaidPack(PaidPack.Zip(pack.RewardItemList, pack.RewardItemCountList), "Common/shopPurchase3")
            : null;

    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        Save.StarterPackBuyCount++;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_STARTER_PACK_SUCCESS, product.Product_Id);
        Manager<UIManager>.Instance.GetOpenedWindowByPath<StarterPackController>(StarterPackController.Path)?.Close();
    }

    /// <summary>Whoever would have to wait for the pack to be over before it begins never gets it.</summary>
    private static bool IsOpenFor(SpecialOfferConfig rule) =>
        !rule.OpenType.Contains(WaitsForStarterPack) && ActivityModel.CheckOpenType(rule.OpenType, rule.OpenTypeParam);

    private static bool IsToday(long time) => time > 0 && Utils.IsSameDay(Clock.DeviceNow / 1000, time / 1000);

    /// <summary>The home asks every second, so it makes nothing anew.</summary>
    private static SpecialOfferConfig? FindConfig()
    {
        var (chosen, hasBegun) = (Save.StarterPackSelectId, Save.StarterPackBeginTime != 0);
        for (var i = 0; i < Configs.Count; i++)
        {
            if (chosen != 0 || hasBegun ? Configs[i].Id == Math.Max(1, chosen) : Configs[i].IsOpen == 1)
                return Configs[i];
        }

        return null;
    }

    /// <summary>The time runs from the moment in which the player could first have it.</summary>
    private void InitBeginTime()
    {
        var isNew = Save.StarterPackBeginTime == 0 && CheckIfCanOpen(isAuto: false);
        if (isNew || Utils.IsFromFarAhead((Save.StarterPackBeginTime - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond))
            Save.StarterPackBeginTime = Utils.ParseTimeMilliSecond(Clock.DeviceNow).Ticks;
    }

    private void Open(bool isAuto, Action? onCloseOver)
    {
        InitBeginTime();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_STARTER_PACK_POP, automatic: isAuto);
        OfferWindow.Open(StarterPackController.Path, UIWindowType.Normal, onCloseOver);
    }
}
