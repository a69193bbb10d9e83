using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Lobby.Bubbles;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Systems;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;

namespace Quillo.Game.Lobby.Window;

/// <summary>The pin over a place that can be furnished now.</summary>
public sealed class UIBubble2 : UISceneObjectWrapper, IFDGNode
{
    private const string Icons = "UIIconHomeBrushAtlas/";
    private const float TipDistance = 14;

    /// <summary>What the tip and the counters need above a pin.</summary>
    private const float RoomForTip = 126;

    /// <summary>What those at the left and the right edge need, with the edge of the tip.</summary>
    private const float RoomForDiscs = 166;

    private readonly int _id;
    private readonly SceneObject _object;

    public UIBubble2(TableRoom_Node node, ItemData cost, SceneObject pin, Action onTap)
        : base(pin)
    {
        _object = pin;
        _id = node.id;
        pin.Name = $"{pin.Name}_{node.id}";
        IsStar = cost.Id == (int)ResourceId.Star;
        GetItem("PlaceBg/Background")?.SetActive(!IsStar);
        GetItem("PlaceBg/Background_star")?.SetActive(IsStar);
        if (GetItem<Image>("PlaceBg/PlaceIcon") is { } icon)
            icon.Sprite = GetIconSprite(node);
        if (GetItem<Image>("PlaceBg/Price/Icon") is { } coin)
            coin.Sprite = GlobalSystem<UserData>.Instance.GetResourceIcon(cost.Id);
        GetItem<Label>("PlaceBg/Price/AmountText")!.Text = Utils.FormatNumber(cost.Count);
        BindButton(onTap);
    }

    public bool IsStar { get; }

    public float Size => _object.Transform.Size.Y;

    public bool IsPin => false;

    public Button? Button => GetItem<Button>();

    public bool IsGuideTipVisible => GetItem("PlaceBg/UI_Guide") is { ActiveSelf: true };

    /// <summary>The picture of what belongs to a place.</summary>
    public static Sprite GetIconSprite(TableRoom_Node node) => Stage.Current.Assets.Sprite(
        Icons + GlobalSystem<DataVisiter>.Instance.GetTableItemType(node.Nod_Type_ItemType)?.Item_RoomRes,
        nameof(UIBubble2));

    public int GetId() => _id;

    public Vector2 GetPosition() => _object.Transform.AnchoredPosition;

    public void Drop() => GetItem<Animator>()?.Play("drop");

    /// <summary>Shows or hides a word beside the pin; an empty key keeps the last one.</summary>
    public void SetGuideTipVisible(bool visible, string i18nKey)
    {
        if (GetItem("PlaceBg/UI_Guide") is not { } tip)
            return;
        tip.SetActive(visible);
        if (!visible)
            return;
        if (i18nKey.Length > 0)
            tip.GetInTree<Label>()!.Text = Texts.Get(i18nKey);
        PlaceTip(tip);

        // The pins beside it would cover the words.
        _object.SiblingIndex = int.MaxValue;
    }

    /// <summary>Above the pin, or below it where the counters leave no room, and beside the discs at the edges.</summary>
    private void PlaceTip(SceneObject tip)
    {
        var root = Manager<UIManager>.Instance.Root.Root.Transform;
        var pin = root.ToLocal(_object.Transform.Position);
        var side = pin.Y + _object.Transform.Size.Y + RoomForTip < root.Size.Y / 2 ? 1 : 0;
        var reach = Math.Max(0, ((root.Size.X - tip.GetInTree<Label>()!.PreferredSize.X) / 2) - RoomForDiscs);
        var aside = Math.Clamp(pin.X, -reach, reach) - pin.X;
        tip.Transform.AnchorTo(new Vector2(0.5f, side));
        tip.Transform.Pivot = new Vector2(0.5f, 1 - side);
        tip.Transform.AnchoredPosition = new Vector2(aside, side == 1 ? TipDistance : -TipDistance);
        if (tip.Find("Tail")?.Transform is not { } tail)
            return;
        tail.AnchorMin = tail.AnchorMax = new Vector2(0.5f, 1 - side);
        tail.AnchoredPosition = new Vector2(-aside, 0);
        tail.Scale = new Vector2(1, side == 1 ? 1 : -1);
    }
}
