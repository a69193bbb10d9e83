using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;

namespace Quillo.Game.Lobby.Window;

/// <summary>One style in the rack: its picture, and what it still costs.</summary>
public sealed class UISelectableItem : UISceneObjectWrapper
{
    private static readonly Microsoft.Xna.Framework.Color Lacking = new(255, 110, 90);

    private static readonly System.Numerics.Vector2 Largest = new(170, 116);

    private readonly TableRoom_Node _node;
    private readonly int _index;

    public UISelectableItem(SceneObject card, RoomLevel level, TableRoom_Node node, int index, Action<int> onClick)
        : base(card)
    {
        _node = node;
        _index = index;
        IsOwned = level.OwnsStyle(node.id, index);
        RoomPictures.Fit(GetItem<Image>("Card/IconTesture")!, RoomPictures.OfStyle(node, index), Largest);
        BindButton(() => onClick(index));
        Refresh();
        SetSelected(false);
    }

    public bool IsOwned { get; }

    /// <summary>A style for a video costs gems while there is none to watch.</summary>
    public ItemUnlockType UnlockType => (ItemUnlockType)_node.Node_UnlockType.ElementAtOrDefault(_index) switch
    {
        _ when IsOwned => ItemUnlockType.Common,
        ItemUnlockType.Video when !Manager<AdLogicManager>.Instance.ShouldShowRV(RewardedVideoPositionEnum.E_VrGetItem, withBI: true) => ItemUnlockType.Diamond,
        var type => type,
    };

    /// <summary>In gems; null for a style that has no price and is not sold.</summary>
    public int? Price => _node.Node_UnlockCost.ElementAtOrDefault(_index) is > 0 and var price ? price : null;

    /// <summary>The chosen card comes out of the rack towards the room.</summary>
    public bool IsRackOnRight { get; set; }

    public void SetSelected(bool selected)
    {
        GetItem("Card/SelectedBase")?.SetActive(selected);
        GetItem("Card/SelectedIndicator")?.SetActive(selected);
        GetItem<Animator>()?.Play((selected ? "out" : "in") + (IsRackOnRight ? "-left" : ""));
    }

    /// <summary>The player's gems may have changed since.</summary>
    public void Refresh()
    {
        var type = UnlockType;
        GetItem("Card/ExtraCharge/Free")?.SetActive(type == ItemUnlockType.Common && !IsOwned);
        GetItem("Card/ExtraCharge/Own")?.SetActive(IsOwned);
        GetItem("Card/ExtraCharge/Video")?.SetActive(type == ItemUnlockType.Video);
        GetItem("Card/ExtraCharge/Diamond")?.SetActive(type == ItemUnlockType.Diamond);
        var amount = GetItem<Label>("Card/ExtraCharge/Diamond/AmountText")!;
        amount.Text = Utils.FormatNumber(Price ?? 0);
        amount.Color = Manager<DiamondModel>.Instance.DiamondNumber < Price ? Lacking : Microsoft.Xna.Framework.Color.White;
    }
}
