/*
 * Describes one offer, a pack or a card table, through the interface that both share, and lets the
 * player buy it. The opener passes the offer, its title and the purchase itself as an action, so
 * this window knows nothing of how either kind is bought. OnOpenWindow fills the texts, buttons
 * and icon; Buy closes the window and then runs the action.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Shop;

/// <summary>Explains an offer of the card shop, and sells it.</summary>
public sealed class GalleryFunctionInformationController : UIWindowController
{
    private const string Path = "Gallery/GalleryFunctionInformation";
    private const float IconSize = 193;

    private ILotteryInfoCfg? _config;
    private string _title = "";
    private Action? _lotteryAction;

    /// <param name="config">The offer.</param>
    /// <param name="title">What it is called.</param>
    /// <param name="lotteryAction">Buys it.</param>
    public static void Open(ILotteryInfoCfg config, string title, Action lotteryAction) =>
        Manager<UIManager>.Instance.OpenCookingWindow<GalleryFunctionInformationController>(Path, UIWindowType.PopupTip, window => (window._config, window._title, window._lotteryAction) = (config, title, lotteryAction));

    public override bool OnBack()
    {
        Leave(GetItem("Root"));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("Root/__CloseButton", _ => Leave(GetItem("Root")));
        BindEvent("Root/__FreeButton", _ => Buy());
        BindEvent("Root/__CostButton", _ => Buy());
    }

    protected override void OnFirstFrame() => GalleryTopUIController.CheckSortingOrder(Object);

    protected override void OnOpenWindow()
    {
        if (_config is not { } config)
            return;
        GetItem<Label>("Root/Title/__TitleText")!.Text = _title;
        // Details wins when it has text; an empty one falls back to the short description that the
        // shop's cell shows.
        GetItem<Label>("Root/__DescriptionText")!.Text = config.Details.Length > 0 ? config.Details : config.DesString;
        GetItem<Label>("Root/__CostButton/Word")!.Text = config.ButtonKey;
        GetItem<Label>("Root/__CostButton/Price/__NumberText")!.Text = Utils.FormatNumber(config.ItemPrice);
        // A price of 0 shows the free button and a price of 1 or more the cost button, as on the
        // cells of the shop.
        GetItem("Root/__FreeButton")!.SetActive(config.ItemPrice < 1);
        GetItem("Root/__CostButton")!.SetActive(config.ItemPrice > 0);
        ShowIcon(Stage.Assets.Sprite("UICommon/" + config.PictureName, Name));
    }

    /// <summary>As large as its place allows, with its middle there.</summary>
    private void ShowIcon(Sprite sprite)
    {
        var icon = GetItem<Image>("Root/Icon/__TargetIconImage")!;
        icon.Sprite = sprite;
        icon.Transform.Size = sprite.BodySize;
        // With the pivot in the middle, the scaling below grows or shrinks the icon evenly around
        // its place.
        icon.Transform.Pivot = new Vector2(0.5f);
        // The longer side comes to IconSize and the shape is kept: a body of 386 by 193 gets scale
        // 0.5 and shows as 193 by 96.5. Smaller pictures are enlarged in the same way.
        icon.Transform.Scale = new Vector2(IconSize / Math.Max(sprite.BodySize.X, sprite.BodySize.Y));
    }

    private void Buy()
    {
        // This window goes first, because the action raises the event on which the shop closes
        // itself and moves on to the draw or the table.
        CloseWindowWithinUIMgr(destroy: true);
        _lotteryAction?.Invoke();
    }
}
