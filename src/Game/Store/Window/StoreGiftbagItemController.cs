/*
 * Draws one gift bag and starts its purchase. Setting Product finds the matching bundle, builds
 * the list of contents and then calls Refresh for price and badges. Later calls to Refresh by the
 * store window touch just those, not the contents.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Store.Purchased;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Window;

/// <summary>A gift bag on its shelf, with the list of what is in it.</summary>
public sealed class StoreGiftbagItemController : Behaviour, IStoreCell
{
    private ShopConfig _product = new();
    private BundleConfig _bundle = new();

    public ShopConfig Product
    {
        get => _product;
        set
        {
            _product = value;
            // First throws when no bundle names this product. The lookup has to precede
            // ShowContents, which reads _bundle.
            _bundle = Manager<GameConfigManager>.Instance.BundleConfigs.First(row => row.ShopItemId == value.Id);
            ShowContents();
            Refresh();
        }
    }

    private static StoreUIModel Store => Manager<StoreUIModel>.Instance;

    public void Refresh()
    {
        Object.Find("Button/Text")!.Get<Label>()!.Text = Store.GetPriceText(Product);
        Object.Find("Noads")!.SetActive(Store.EndsAds(Product));
        // Best_Deal picks at most one badge: 2 shows "most", 1 shows "best", and other values show
        // neither.
        Object.Find("Most&Best/TEXT_most")!.SetActive((int)Product.Best_Deal == 2);
        Object.Find("Most&Best/TEXT_best")!.SetActive((int)Product.Best_Deal == 1);
    }

    protected override void OnCreated()
    {
        // Product is read at the tap, so the listener can be bound before a product is set.
        Object.Listen("Button", () => Store.Purchase(Product.Id, Object.GetAbove<StoreUIController>()?.IAPBIPara ?? new BIIAPExtra()));
        Object.Listen("icon", OnClickGoods);
        Object.Listen("Noads", () => StoreMotion.ExplainNoAds(Object.Find("Noads")!));
    }

    /// <summary>
    /// Called from the setter and not from Refresh, since a run creates reward rows and a redraw
    /// would create them again.
    /// </summary>
    private void ShowContents()
    {
        Object.Find("icon/icon")!.Get<Image>()!.Sprite = Stage.Assets.Sprite("UIStore/" + _bundle.Icon, nameof(StoreGiftbagItemController));
        Object.Find("goods/reward1/diamond/Text")!.Get<Label>()!.Text = Utils.FormatNumber(_bundle.BundleItemCountList[0]);
        // Entry 0 has its own label above, so rows begin at 1: three entries give one label and
        // two rows. The count list must be at least as long as the item list.
        for (var i = 1; i < _bundle.BundleItemList.Count; i++)
            GiftbagReward.Create(Object.Find("goods/Content")!, _bundle.BundleItemList[i], (int)_bundle.BundleItemCountList[i]);
    }

    private void OnClickGoods()
    {
        StoreMotion.Hop(Object.Find("icon")!);
        (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)?.ShowTipMsg(
            $"{Texts.Get("&key." + _bundle.Name)}: {Texts.Get("&key." + _bundle.Description)}", Object.Find("icon/icon")!);
    }
}
