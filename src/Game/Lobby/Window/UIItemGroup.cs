/*
 * Runs the rack in which the player tries on up to three styles for one place and pays for the
 * chosen one. SetData resets the state, fills the cards and selects one; SelectItem previews a
 * style in the room without recording it. Gems or a video settle the price of a style and then go
 * on to OnSelectionConfirm, which charges for the place if it is still open and records the style.
 * Confirming and cancelling both end in Close, which reports to the owner. The listener for gems
 * is added in SetData and removed in Close, so the two calls belong together.
 */
using System.Globalization;
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Events;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.Store.Window;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Rewards;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;

namespace Quillo.Game.Lobby.Window;

/// <summary>The rack of styles for one place: a tap tries one on in the room, and a button gets it.</summary>
public sealed class UIItemGroup : UISceneObjectWrapper
{
    /// <summary>
    /// The cards are named FurnitureItem0 to FurnitureItem2; styles beyond the third get no card.
    /// </summary>
    private const int ItemCount = 3;
    private const float RackMargin = 24;
    private const string Buttons = "DecisionMakingGroup/";

    private readonly SceneObject _object;
    private readonly Action<Event, TableRoom_Node?> _onEvent;
    private readonly List<UISelectableItem> _uiItems = [];
    private TableRoom_Node? _nodeCfg;
    /// <summary>
    /// Index into _uiItems and also the number of the style; -1 while nothing is chosen.
    /// </summary>
    private int _currentSelectIndex = -1;
    /// <summary>
    /// Counts the calls of SelectItem since the rack opened, for analytics. The selection made by
    /// SetData counts too, so it is 1 before the player taps anything.
    /// </summary>
    private int _itemChangeTime;
    /// <summary>
    /// Whether the rack was opened from the room's drawing; only the change_style event uses it.
    /// </summary>
    private bool _isFromButton;

    public UIItemGroup(SceneObject group, Action<Event, TableRoom_Node?> onEvent)
        : base(group)
    {
        _object = group;
        _onEvent = onEvent;
        group.Listen(Buttons + "CloseSelectButton", OnSelectionCancel);
        BindButton(Buttons + "ConfirmSelectButton", OnSelectionConfirm);
        BindButton(Buttons + "DiamondConfirmSelectButton", PayGems);
        group.Listen(Buttons + "VideoButton", WatchVideo);
    }

    public enum Event
    {
        SelectionConfirm = 0,
        SelectionCancel = 1,
    }

    public bool IsShown => _object.ActiveSelf;

    /// <summary>What the player has paid for the place since the rack opened; null for nothing.</summary>
    public ItemData? Paid { get; private set; }

    private static Room? Room => GlobalSystem<RoomManager>.Instance.GetCurrentRoom();

    private static GuideSubSystem Guides => GlobalSystem<GuideSubSystem>.Instance;

    private static LevelManager Levels => GlobalSystem<LevelManager>.Instance;

    /// <summary>
    /// Null for -1, as ElementAtOrDefault gives null outside the list.
    /// </summary>
    private UISelectableItem? Selected => _uiItems.ElementAtOrDefault(_currentSelectIndex);

    /// <summary>Fills the rack for a place. What the player has there is chosen, or else the first style.</summary>
    public void SetData(TableRoom_Node nodeCfg, bool isFromButton = false)
    {
        (_nodeCfg, _isFromButton, _itemChangeTime, _currentSelectIndex, Paid) = (nodeCfg, isFromButton, 0, -1, null);
        _object.SetActive(true);
        _uiItems.Clear();
        GetItem("SelectFurnituresGroup/Rack")!.GetInTree<Label>()!.Text = Texts.Get(nodeCfg.Nod_Name);
        var level = Levels.GetRoomLevel(nodeCfg.Nod_Room_ID)!;
        for (var i = 0; i < ItemCount; i++)
        {
            var card = GetItem($"SelectFurnituresGroup/FurnituresLayout/FurnitureItem{i}")!;
            // With two styles, cards 0 and 1 are shown and card 2 is hidden. Only shown cards join
            // the list, and they come first, so list index and style number stay equal.
            card.SetActive(i < nodeCfg.Nod_Item_Res2D.Count);
            if (card.ActiveSelf)
                _uiItems.Add(new UISelectableItem(card, level, nodeCfg, i, SelectItem));
        }

        ShowGuide(!Guides.IsFinished(GuideId.FirstSelectItem));
        Manager<EventDispatcher>.Instance.AddEventListener(DiamondChangedEventd.EventType, OnGemsChanged);
        // A piece left of the middle has a negative offset and gets the rack on the right. Without
        // a node the comparison is false and the rack goes left. The cards must exist by now,
        // since each is told its side.
        PlaceRack(isRight: Room?.GetNode(nodeCfg.id)?.Offset.X < 0);
        // Comes last because it needs the cards. A negative index, for a place without a style,
        // becomes 0; a finished index of 2 stays 2.
        SelectItem(Math.Max(0, level.GetNodeFinishedIndex(nodeCfg.id)));
    }

    /// <summary>Tries a style on in the room.</summary>
    public void SelectItem(int index)
    {
        // Id and style are joined without a separator: place 101 with style 2 is sent as "1012".
        if (!Guides.IsFinished(GuideId.FirstSelectItem))
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_SELECT_DECOR_TAP, $"{_nodeCfg!.id}{index}");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.Room_item_select);
        _itemChangeTime++;
        SetUISelect(index);
        // Only a preview: the level still holds the old style, which OnSelectionCancel relies on
        // to put it back.
        Room?.ChangeItem(_nodeCfg!.id, index, onItemUpdate: null, focusOn: true, change: true);
        RefreshButtons();
    }

    /// <summary>
    /// Marks the cards only; the room and the buttons are left to SelectItem. An index that no card
    /// has clears every mark.
    /// </summary>
    public void SetUISelect(int index)
    {
        _currentSelectIndex = index;
        for (var i = 0; i < _uiItems.Count; i++)
            _uiItems[i].SetSelected(i == index);
    }

    /// <summary>Takes the chosen style: the first one of a place costs what the place costs.</summary>
    public void OnSelectionConfirm()
    {
        if (_nodeCfg is not { } node || _currentSelectIndex < 0 || Levels.GetRoomLevel(node.Nod_Room_ID) is not { } level)
            return;
        // Only a place that is still open costs something; changing the style of a furnished one
        // skips TryPay. If paying fails, the rack stays open and nothing is recorded.
        if (level.IsNodeOpen(node.id) && !TryPay(level, node))
            return;

        // Must be sent before SetFinished below, which makes this condition false.
        if (!Guides.IsFinished(GuideId.FirstSelectItem))
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_CONFIRM_DECOR_TAP);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.Room_item_confirm);
        Guides.SetFinished((int)GuideId.FirstSelectItem);
        // Compared before FinishRoomNode stores the new index; afterwards the two would agree.
        var isSame = level.GetNodeFinishedIndex(node.id) == _currentSelectIndex;
        // The first style of a place isn't a change; TryPay reports that purchase.
        if (level.IsNodeFinished(node.id))
            QuilloBI.SendDecoEvent("change_style", level, node.id, _currentSelectIndex, _itemChangeTime, isFromPlan: _isFromButton);
        // With style 1 in place, taking 1 again plays Confirm, while taking 2 plays FirstConfirm,
        // although the place was furnished before.
        Room?.PlayNodeAction(node.id, _currentSelectIndex, isSame ? RoomNodeAction.Confirm : RoomNodeAction.FirstConfirm);
        // Recorded before Close, because the owner reads the level's progress as soon as it is
        // told.
        Levels.FinishRoomNode(node.Nod_Room_ID, node.id, _currentSelectIndex);
        Close(Event.SelectionConfirm);
    }

    /// <summary>The first time, nothing but a new piece leads out of here.</summary>
    public void OnBack()
    {
        // Holds back only the way back; OnSelectionCancel itself has no such check, so a closing
        // window can still cancel the rack.
        if (Guides.IsFinished(GuideId.FirstSelectItem))
            OnSelectionCancel();
    }

    /// <summary>Puts back what stood there before.</summary>
    public void OnSelectionCancel()
    {
        // The level still knows the style from before the preview; -1 is passed when there is no
        // level.
        if (_nodeCfg is { } node)
            Room?.GetNode(node.id)?.EndPreview(Levels.GetRoomLevel(node.Nod_Room_ID)?.GetNodeFinishedIndex(node.id) ?? -1);
        Close(Event.SelectionCancel);
    }

    /// <summary>The rack stands where it does not cover the piece, and its buttons below it.</summary>
    private void PlaceRack(bool isRight)
    {
        var rack = GetItem("SelectFurnituresGroup")!.Transform;
        rack.AnchorTo(new Vector2(isRight ? 1 : 0, 0.5f));
        // The margin changes its sign with the side: -24 from the right edge, 24 from the left.
        // The height stays as it is.
        rack.AnchoredPosition = new Vector2(isRight ? -RackMargin : RackMargin, rack.AnchoredPosition.Y);
        _uiItems.ForEach(item => item.IsRackOnRight = isRight);
        GetItem<Animator>()?.Play(isRight ? "right" : "left");
    }

    /// <summary>The price is compared once more: the player may have spent something since the rack opened.</summary>
    private bool TryPay(RoomLevel level, TableRoom_Node node)
    {
        if (level.CheckWatchNode(node.id) != LevelError.Success)
            return false;
        var cost = level.GetCost(node);
        var wallet = GlobalSystem<UserData>.Instance;
        wallet.SetRes(cost.Id, wallet.GetRes(cost.Id) - cost.Count, new ItemChangeReasonArgs(ItemChangeReason.PuchaseDecoration));
        // Set only after the wallet was charged: the owner reads it to let the payment fly, and
        // SetData clears it for the next place.
        Paid = cost;
        if (cost.Id is (int)ResourceId.Coin or (int)ResourceId.Star)
        {
            var isStar = cost.Id == (int)ResourceId.Star;
            // A place paid with stars sends -1 and 0, one paid with coins 0 and -1; other
            // currencies send no event.
            QuilloBI.SendDecoEvent("purchase_style", level, node.id, _currentSelectIndex, _itemChangeTime, isStar ? -1 : 0, isStar ? 0 : -1);
        }

        return true;
    }

    /// <summary>The first time, a hand points at the button that takes the chosen style.</summary>
    private void ShowGuide(bool isNew)
    {
        GetItem(Buttons + "ConfirmSelectButton/GuidePoint")?.SetActive(isNew);
        // Together with the check in OnBack, this keeps a newcomer in the rack until they take a
        // style.
        GetItem<Button>(Buttons + "CloseSelectButton")!.Interactable = !isNew;
        if (!isNew)
            return;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_SELECT_DECOR_GUIDE);
        Guides.SetShowingGuide(GuideId.FirstSelectItem);
    }

    private void PayGems()
    {
        if (Selected is not { UnlockType: ItemUnlockType.Diamond, Gems: { } price })
            return;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DIAMOND_DECO_PURCHASE_BUTTON);
        // Comes before the gems are taken: OnSelectionConfirm refuses a place the player can't
        // pay, and the gems would be gone by then.
        if (!CanPayPlace())
            return;
        var index = _currentSelectIndex.ToString(CultureInfo.InvariantCulture);
        // When the gems don't suffice, the store opens and the rack keeps its selection, so the
        // player can try again.
        if (!Manager<DiamondModel>.Instance.CostDiamond(price, new ItemChangeReasonArgs(ItemChangeReason.BuyDiamondDeco, index)))
        {
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DIAMOND_DECO_PURCHASE_FAIL, "Not enough money!");
            StoreUIController.Open(StoreUIController.StoreType.Purchase, MonetizationIAPEventPlacement.PLACEMENT_BUY_DIAMOND_DECO_NOT_ENOUGH);
            return;
        }

        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DIAMOND_DECO_PURCHASE_SUCCESSS);
        // The gems paid for the style only; this charges for the place if it is still open,
        // records the style and closes the rack.
        OnSelectionConfirm();
        QuilloBI.SendEmptyAdEvent();
    }

    private void WatchVideo()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_RV_DECO_GAIN_BUTTON);
        // Kept as they are at the tap, so the style given for the video doesn't depend on a later
        // selection.
        var (node, style) = (_nodeCfg!.id, _currentSelectIndex);
        // True means that the video has started, and OnWatched brings its result. An unaffordable
        // place and a video that can't be shown both end in the failure below.
        if (CanPayPlace()
            && Manager<AdLogicManager>.Instance.TryShowRewardedVideo(RewardedVideoPositionEnum.E_VrGetItem, OnWatched, pay: () => Levels.GiveStyle(node, style)))
        {
            return;
        }

        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_RV_DECO_GAIN_FAIL, "Failed to watch!");
        ShowPrices();
    }

    private void OnWatched(bool isWatched, string reason)
    {
        // The rack may have closed during the video, so after a failure the prices are refreshed
        // only while it is shown.
        if (isWatched)
            OnSelectionConfirm();
        else if (IsShown)
            ShowPrices();
        QuilloBI.SendGameEvent(
            isWatched ? GameEventType.GAME_EVENT_RV_DECO_PURCHASE_SUCCESSS : GameEventType.GAME_EVENT_RV_DECO_GAIN_FAIL,
            isWatched ? null : "Failed to watch!");
        if (isWatched)
            QuilloBI.SendEmptyAdEvent();
    }

    /// <summary>Nobody pays gems or watches a video for a place that they can't afford.</summary>
    private bool CanPayPlace() =>
        Levels.GetRoomLevel(_nodeCfg!.Nod_Room_ID) is { } level
        && (level.IsNodeFinished(_nodeCfg.id) || level.CheckWatchNode(_nodeCfg.id) == LevelError.Success);

    private void OnGemsChanged(BaseEvent raised) => ShowPrices();

    private void ShowPrices()
    {
        // The cards come first, since the buttons take their type and price from the selected one.
        _uiItems.ForEach(item => item.Refresh());
        RefreshButtons();
    }

    private void RefreshButtons()
    {
        // The type decides which of the three buttons is visible; with nothing selected, the plain
        // one is.
        var type = Selected?.UnlockType ?? ItemUnlockType.Common;
        GetItem(Buttons + "ConfirmSelectButton")?.SetActive(type == ItemUnlockType.Common);
        GetItem<Label>(Buttons + "ConfirmSelectButton/Text")!.Text = Selected is { IsOwned: true } ? "&key.UI_share_done" : "&key.UI_get_it";
        GetItem(Buttons + "VideoButton")?.SetActive(type == ItemUnlockType.Video);
        GetItem(Buttons + "DiamondConfirmSelectButton")?.SetActive(type == ItemUnlockType.Diamond);
        GetItem<Label>(Buttons + "DiamondConfirmSelectButton/AmountText")!.Text = Utils.FormatNumber(Selected?.Gems ?? 0);
        ShowPlaceCost(Buttons + "DiamondConfirmSelectButton/Place", Selected?.PlaceCost);
        GetItem(Buttons + "DiamondConfirmSelectButton")!.FindDeep("Owned")!.GetInTree<Label>()!.Text = Manager<LocalizationManager>.Instance
            .GetLocalizedStringWithFormat("&key.UI_you_have", Utils.FormatNumber(Manager<DiamondModel>.Instance.DiamondNumber));
    }

    /// <summary>
    /// The path is a prefix: ending in "Place", it finds "PlaceIcon" and "PlaceText". Without a
    /// cost both are hidden, so no old price remains.
    /// </summary>
    private void ShowPlaceCost(string path, ItemData? cost)
    {
        var (icon, text) = (GetItem<Image>(path + "Icon")!, GetItem<Label>(path + "Text")!);
        icon.Object.SetActive(cost is not null);
        text.Object.SetActive(cost is not null);
        if (cost is { } price)
            new UIItemData(icon, text).SetData(price);
    }

    private void Close(Event how)
    {
        Manager<EventDispatcher>.Instance.RemoveEventListener(DiamondChangedEventd.EventType, OnGemsChanged);
        _object.SetActive(false);
        // Another guide may be showing by now; only the rack's own is cleared.
        if (Guides.GetShowingGuideId() == GuideId.FirstSelectItem)
            Guides.ClearShowingGuide();
        // Told last, when the rack is already hidden: the owner's ShowRoomInfo(true) would return
        // early while IsShown is true.
        _onEvent(how, _nodeCfg);
    }
}
