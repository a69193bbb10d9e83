/*
 * Runs the store window with its three tabs. Open hands the tab, analytics data and callback to
 * the window, and OnOpenWindow fills the shelf through LoadItems. Switching tabs destroys the
 * cells and builds new ones, while purchase events, sale events and the clock merely refresh those
 * present. Closing goes through a last offer to CloseStore, which runs the caller's callback or
 * leaves it to the video or invite window.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Layout;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.States;
using Quillo.Game.Store.Packs;
using Quillo.Game.Store.Sales;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Window;

/// <summary>The one shop: boosts for gems, and gems and gift bags for money.</summary>
public sealed class StoreUIController : UIWindowController
{
    public const string Path = "Common/StoreUI";

    private const string Panel = "Store/Image/";

    /// <summary>Of 100 players who leave without buying, this many are offered a video; the others may invite friends.</summary>
    private const int VideoShare = 60;

    private static readonly (StoreType Type, string Button)[] Tabs =
        [(StoreType.Boost, "BoostButton"), (StoreType.Purchase, "DiamondButton"), (StoreType.Giftbag, "GiftbagButton")];

    /// <summary>
    /// Holds the cells of the current tab and so a single cell type at a time; LoadBoosts relies on
    /// that when it casts them.
    /// </summary>
    private readonly List<IStoreCell> _cells = [];
    /// <summary>
    /// Shop item ids of the sales open at the last look, with a 0 at the end while the gem bonus
    /// runs.
    /// </summary>
    private List<int> _bargains = [];
    private Action? _onCloseOver;
    /// <summary>
    /// Used for one scroll in LoadBoosts and then reset to E_None.
    /// </summary>
    private BoostTypeEnum _boostTypeEnumOnEnter;

    public enum StoreType
    {
        Boost = 0,

        /// <summary>Gem packs.</summary>
        Purchase = 1,
        Giftbag = 2,
    }

    /// <summary>Where the player comes from, as analytics calls it.</summary>
    public enum Position
    {
        /// <summary>The currency bar.</summary>
        hud = 0,
        lobby = 1,
        level = 2,

        /// <summary>The hourly bonus.</summary>
        candy = 3,
    }

    /// <summary>
    /// Gives null as well when the window exists but is not open.
    /// </summary>
    public static StoreUIController? Opened => Manager<UIManager>.Instance.GetOpenedWindowByPath<StoreUIController>(Path) is { IsOpen: true } store ? store : null;

    public StoreType TabType { get; private set; }

    /// <summary>From where the player came, for what is bought here.</summary>
    public BIIAPExtra IAPBIPara { get; private set; } = new();

    private static Position BiDefaultPosition => Main.Game.IsInTinyGame() ? Position.level : Position.lobby;

    private ScrollView ScrollView1 => GetItem<ScrollView>(Panel + "ScrollView1")!;

    /// <summary>Opens the store for somebody who comes from a place that has something to sell. Reports say how far they have come.</summary>
    public static void Open(StoreType storeType, MonetizationIAPEventPlacement placement, Position? biPos = null) =>
        Open(storeType, new BIIAPExtra { Placement = placement, Data1 = $"{CommonUtils.GetCurrentLevelId()}" }, biPos);

    /// <param name="storeType">The tab.</param>
    /// <param name="extra">For analytics of what is bought.</param>
    /// <param name="biPos">Where the player comes from; found out when left out.</param>
    /// <param name="boostTypeEnum">A boost to show first.</param>
    /// <param name="onCloseOver">Runs when the player has left the store, and whatever is offered at its door.</param>
    public static void Open(
        StoreType storeType = StoreType.Purchase,
        BIIAPExtra? extra = null,
        Position? biPos = null,
        BoostTypeEnum boostTypeEnum = BoostTypeEnum.E_None,
        Action? onCloseOver = null)
    {
        var position = biPos ?? BiDefaultPosition;
        var isInLevel = Main.Game.IsInTinyGame();
        // Inside a level, or for boosts, the store opens as a popup; gems or gift bags from the
        // lobby open it as a normal window.
        Manager<UIManager>.Instance.OpenCookingWindow<StoreUIController>(Path, isInLevel || storeType == StoreType.Boost ? UIWindowType.PopupTip : UIWindowType.Normal, store =>
        {
            (store.TabType, store._boostTypeEnumOnEnter) = (storeType, boostTypeEnum);
            // A null argument keeps what the window already holds, here and for the callback
            // below.
            store.IAPBIPara = extra ?? store.IAPBIPara;
            store._onCloseOver = onCloseOver ?? store._onCloseOver;
        });
        QuilloBI.SendGameEvent(
            GameEventType.GAME_EVENT_SHOP_OPEN,
            $"{position}",
            BiTabType(storeType),
            isInLevel ? $"{IPlayerProgress.Current.CurrentLastFightLevelId}" : "");
    }

    /// <summary>
    /// The back key takes the same way out as the close button, so the offers at the door are made
    /// here too.
    /// </summary>
    public override bool OnBack()
    {
        OnClickClose();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("close", _ => OnClickClose());
        foreach (var (type, button) in Tabs)
            BindEvent(Panel + button, _ => ChooseTab(type));
        // Must stay above the early return, which skips just the scaling meant for wide screens.
        Manager<SecondClock>.Instance.Follow(Object, LookForBargains);
        if (!DeviceHelper.IsWideScreenDevice())
            return;
        GetItem("Store")!.Transform.Scale = new Vector2(0.9f);
        // The close button is placed apart from the panel, so its position shrinks by the same 0.9
        // to keep it at the panel's edge.
        GetItem("close")!.Transform.AnchoredPosition *= 0.9f;
    }

    protected override void OnOpenWindow()
    {
        StoreWallet.Show();
        LoadItems(isOpening: true);
        // The check is a function because the player can change tabs later; it reads the tab at
        // the time it is called.
        FreeBoostGuide.PointAtTab(GetItem(Panel + "BoostButton")!, isElsewhere: () => TabType != StoreType.Boost);
    }

    protected override void OnEnabled()
    {
        Manager<EventDispatcher>.Instance.AddEventListener(StoreUIModel.BoostsBought, OnChanged);
        Manager<EventDispatcher>.Instance.AddEventListener(StoreUIModel.PurchaseEnded, OnChanged);
        Manager<EventDispatcher>.Instance.AddEventListener(StoreSaleUpdateEvent.EventType, OnChanged);
    }

    /// <summary>
    /// Has to mirror OnEnabled, or a disabled window would go on refreshing its cells.
    /// </summary>
    protected override void OnDisabled()
    {
        Manager<EventDispatcher>.Instance.RemoveEventListener(StoreUIModel.BoostsBought, OnChanged);
        Manager<EventDispatcher>.Instance.RemoveEventListener(StoreUIModel.PurchaseEnded, OnChanged);
        Manager<EventDispatcher>.Instance.RemoveEventListener(StoreSaleUpdateEvent.EventType, OnChanged);
    }

    protected override void OnCloseWindow(bool destroy) => StoreWallet.Hide();

    private static string BiTabType(StoreType storeType) => storeType switch
    {
        StoreType.Boost => "boost",
        StoreType.Purchase => "diamond",
        StoreType.Giftbag => "bundle",
        _ => "",
    };

    private void OnChanged(BaseEvent raised) => Refresh();

    /// <summary>
    /// Redraws the cells in place; it neither adds nor removes any, which is the work of LoadItems.
    /// </summary>
    private void Refresh() => _cells.ForEach(static cell => cell.Refresh());

    /// <summary>Sales begin and end by the clock, also while the player stands before the shelf.</summary>
    private void LookForBargains()
    {
        if (TabType == StoreType.Purchase)
            Manager<StoreSaleModel>.Instance.TakeCoupons();
        List<int> bargains = [.. Manager<StoreSaleModel>.Instance.SaleConfigs.Where(static sale => sale.IsOpen()).Select(static sale => sale.ShopItemId)];
        // The 0 makes the start and end of the bonus visible to the comparison: [12] becomes [12,
        // 0], and the cells are refreshed.
        if (Stage.Services.Find<IGemBonus>() is { IsRunning: true })
            bargains.Add(0);
        // Without this check each look would redraw the whole shelf. The order of the ids counts
        // as well.
        if (bargains.SequenceEqual(_bargains))
            return;
        _bargains = bargains;
        Refresh();
    }

    private void ChooseTab(StoreType type)
    {
        // A tap on the chosen tab does nothing, so its goods are not destroyed and dropped onto
        // the shelf again.
        if (type == TabType)
            return;
        TabType = type;
        LoadItems();
    }

    private void LoadItems(bool isOpening = false)
    {
        foreach (var (type, button) in Tabs)
        {
            var isChosen = type == TabType;
            GetItem<Image>(Panel + button)!.Sprite = Stage.Assets.Sprite(isChosen ? "UICommon/tab-on" : "UICommon/tab-off", nameof(StoreUIController));
            GetItem(Panel + button + "/Text1")!.SetActive(isChosen);
            GetItem(Panel + button + "/Text2")!.SetActive(!isChosen);
        }

        GetItem<Label>("Floor/Words/Text")!.Text = $"&key.UI_store_words_{BiTabType(TabType)}";
        // Boosts and gems share the first scroll view, and gift bags have the second to
        // themselves.
        GetItem(Panel + "ScrollView1")!.SetActive(TabType != StoreType.Giftbag);
        GetItem(Panel + "ScrollView2")!.SetActive(TabType == StoreType.Giftbag);
        // The old cells must go before the new tab loads, since boosts and gems land in the same
        // scroll view. Clearing the list also restarts the count that Add uses for delays.
        foreach (var cell in _cells.Cast<Behaviour>())
            cell.Object.Destroy();
        _cells.Clear();
        switch (TabType)
        {
            case StoreType.Boost:
                LoadBoosts(isOpening);
                break;
            case StoreType.Purchase:
                LoadGems();
                break;
            case StoreType.Giftbag:
                LoadBags();
                break;
        }
    }

    private void LoadBoosts(bool isOpening)
    {
        ShowShelves("BoostShelf", columns: 5, new Vector2(206, 242));
        foreach (var boost in Manager<GameConfigManager>.Instance.BoostConfigs.Where(static row => row.CanBuy == 1).OrderBy(static row => row.Order))
            Add<StoreBoostItemController>("Common/StoreBoostItem", ScrollView1).BoostId = boost.Id;
        // A wanted boost that is not for sale has no cell, and the list then stays where it is.
        if (_cells.Cast<StoreBoostItemController>().FirstOrDefault(cell => cell.BoostId == (int)_boostTypeEnumOnEnter) is { } wanted)
            CommonUtils.ScrollVertically2Cell(ScrollView1, wanted.Object);
        // Forgotten after one use, so coming back to this tab does not scroll again.
        _boostTypeEnumOnEnter = BoostTypeEnum.E_None;
        if (_cells.Cast<StoreBoostItemController>().FirstOrDefault(static cell => cell.BoostId == (int)BoostTypeEnum.E_SupperCook) is { } gift)
            FreeBoostGuide.PointAtGift(gift.Object, isOpening);
    }

    /// <summary>Whoever sees the sales here is not told of them at home.</summary>
    private void LoadGems()
    {
        HomeNews.Remember(nameof(StoreSaleModel));
        // Runs while there are no cells, so a refresh it causes has nothing to draw. The cells
        // made below then read the sales after the coupons were taken.
        LookForBargains();
        ShowShelves("GemShelf", columns: 3, new Vector2(340, 246));
        foreach (var product in Products(ProductKind.Gems))
            Add<StorePurchaseItemController>("Common/StorePurchaseItem", ScrollView1).Product = product;
    }

    private void LoadBags()
    {
        foreach (var product in Products(ProductKind.GiftBag))
            Add<StoreGiftbagItemController>("Common/StoreGiftbagItem", GetItem<ScrollView>(Panel + "ScrollView2")!).Product = product;
    }

    private static IEnumerable<ShopConfig> Products(int kind) => Manager<GameConfigManager>.Instance.ShopConfigs.Where(row => row.ProductType == kind);

    /// <summary>Gems need taller shelves than boosts.</summary>
    private void ShowShelves(string shown, int columns, Vector2 cellSize)
    {
        // The grid is shared by both tabs, so columns and cell size are set at each load.
        var grid = ScrollView1.Content.Get<Grid>()!;
        (grid.Columns, grid.CellSize) = (columns, cellSize);
        // The cells lie among the same children as the shelves; the name ending keeps them out of
        // this switch.
        foreach (var shelf in ScrollView1.Content.Children.Where(static child => child.Name.EndsWith("Shelf", StringComparison.Ordinal)))
            shelf.SetActive(shelf.Name == shown);
    }

    private T Add<T>(string template, ScrollView view)
        where T : Behaviour, IStoreCell, new()
    {
        var cell = Stage.Templates.Make("UI/Cooking/" + template, view.Content)!.Add<T>();
        // The count is taken before the cell is added, so the first lands without delay and the
        // fifth after 4 × 0.04 = 0.16 seconds.
        StoreMotion.Land(cell.Object, _cells.Count);
        _cells.Add(cell);
        return cell;
    }

    /// <summary>
    /// CloseStore is handed to the sellers as the step after their offer; without sellers it runs
    /// at once.
    /// </summary>
    private void OnClickClose() => Leave(GetItem("Store"), closed: () =>
    {
        if (Stage.Services.Find<IPackSellers>() is { } sellers)
            sellers.OfferLast(CloseStore);
        else
            CloseStore();
    });

    /// <summary>Nobody leaves the store empty-handed: there may be a video, or friends to invite.</summary>
    private void CloseStore()
    {
        // The tab at closing time decides, not the one the store was opened with. Leaving from the
        // boosts counts no visit and offers no video.
        if (TabType != StoreType.Boost)
        {
            CommonUtils.IncreaseOpenStoreTimesWithoutPayment();
            if (Manager<AdLogicManager>.Instance.ShouldShowRV(RewardedVideoPositionEnum.E_CloseStore, withBI: true))
            {
                OfferVideo();
                // Skips the callback below, because OfferVideo now has the duty to run it or pass
                // it on.
                return;
            }
        }

        _onCloseOver?.Invoke();
    }

    private void OfferVideo()
    {
        // Next(100) yields 0 to 99, so 60 of the 100 values lead to a video.
        var isVideo = Manager<UIManager>.Instance.Root.Stage.Random.Next(100) < VideoShare;
        if (isVideo)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, nameof(RewardedVideoPositionEnum.E_CloseStore));
        var panel = isVideo ? RewardVideoController.StoreType.AD : RewardVideoController.StoreType.Invite;
        // If no offer window opens, the callback runs here; otherwise whoever opened the store
        // would wait for it in vain.
        if (RewardVideoController.Open(panel) is not { } offer)
        {
            _onCloseOver?.Invoke();
            return;
        }

        offer.VideoPosition = RewardedVideoPositionEnum.E_CloseStore;
        // The callback moves on to the offer and is not invoked here, which would run it while the
        // offer still stands.
        offer.OnCloseOver = _onCloseOver;
    }
}
