using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI;
using Quillo.Game.UI.Rewards;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;

namespace Quillo.Game.Lobby.Window;

/// <summary>One style in the rack: its picture, and what it still costs.</summary>
public sealed class UISelectableItem : UISceneObjectWrapper
{
    private const string Price = "Card/ExtraCharge/Price";

    private static readonly System.Numerics.Vector2 Largest = new(170, 116);

    private readonly TableRoom_Node _node;
    private readonly int _index;

    public UISelectableItem(SceneObject card, RoomLevel level, TableRoom_Node node, int index, Action<int> onClick)
        : base(card)
    {
        _node = node;
        _index = index;
        IsOwned = level.OwnsStyle(node.id, index);
        PlaceCost = level.IsNodeOpen(node.id) ? level.GetCost(node) : null;
        RoomPictures.Fit(GetItem<Image>("Card/IconTesture")!, RoomPictures.OfStyle(node, index), Largest);
        BindButton(() => onClick(index));
        Refresh();
        SetSelected(false);
    }

    public bool IsOwned { get; }

    /// <summary>What the player pays besides, for the place itself; null when it is furnished already.</summary>
    public ItemData? PlaceCost { get; }

    /// <summary>A style for a video costs gems while there is none to watch.</summary>
    public ItemUnlockType UnlockType => (ItemUnlockType)_node.Node_UnlockType.ElementAtOrDefault(_index) switch
    {
        _ when IsOwned => ItemUnlockType.Common,
        ItemUnlockType.Video when !Manager<AdLogicManager>.Instance.ShouldShowRV(RewardedVideoPositionEnum.E_VrGetItem, withBI: true) => ItemUnlockType.Diamond,
        var type => type,
    };

    /// <summary>In gems; null for a style that has no price and is not sold.</summary>
    public int? Gems => _node.Node_UnlockCost.ElementAtOrDefault(_index) is > 0 and var price ? price : null;

    /// <summary>The chosen card comes out of the rack towards the room.</summary>
    public bool IsRackOnRight { get; set; }

    public void SetSelected(bool selected)
    {
        GetItem("Card/SelectedBase")?.SetActive(selected);
        GetItem("Card/SelectedIndicator")?.SetActive(selected);
        GetItem<Animator>()?.Play((selected ? "out" : "in") + (IsRackOnRight ? "-left" : ""));
    }

    /// <summary>Tells all that the player will pay: for the place, unless it is furnished already, and for the style.</summary>
    public void Refresh()
    {
        var type = UnlockType;
        var isFree = type == ItemUnlockType.Common && PlaceCost is null;
        GetItem("Card/ExtraCharge/Free")?.SetActive(isFree && !IsOwned);
        GetItem("Card/ExtraCharge/Own")?.SetActive(isFree && IsOwned);
        GetItem(Price)?.SetActive(!isFree);
        GetItem(Price + "/Place")?.SetActive(PlaceCost is not null);
        if (PlaceCost is { } cost)
            new UIItemData(GetItem<Image>(Price + "/Place/Icon"), GetItem<Label>(Price + "/Place/Text")).SetData(cost);
        GetItem(Price + "/Video")?.SetActive(type == ItemUnlockType.Video);
        GetItem(Price + "/Diamond")?.SetActive(type == ItemUnlockType.Diamond);
        var amount = GetItem<Label>(Price + "/Diamond/AmountText")!;
        amount.Text = Utils.FormatNumber(Gems ?? 0);
        amount.Outline = Manager<DiamondModel>.Instance.DiamondNumber < Gems ? Palette.Berry : null;
    }
}
