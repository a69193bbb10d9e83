/*
 * Draws one gem pack and adjusts it to the sale that is running for it. Setting Product, or an
 * event in the store window, leads to Refresh, which shows the plain pack and then lets ShowSale
 * set amounts, prices and buttons. ShowSale ends in ShowSteps, the progress towards the sale's
 * prize. The buttons pay, take a free pack or open the wheel, and a finished spin raises the event
 * that redraws the cells.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Store.Packs;
using Quillo.Game.Store.Sales;
using Quillo.Game.Store.Sales.Windows;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Window;

/// <summary>A pack of gems on its shelf, and what a sale makes of it.</summary>
public sealed class StorePurchaseItemController : Behaviour, IStoreCell
{
    /// <summary>
    /// The template needs an object Steps/Step1 up to Steps/Step3, as ShowSteps looks up that many.
    /// </summary>
    private const int MostSteps = 3;

    private readonly StorePurchaseItemView _view = new();
    private ShopConfig _product = new();

    public ShopConfig Product
    {
        get => _product;
        set
        {
            _product = value;
            Refresh();
        }
    }

    private static StoreUIModel Store => Manager<StoreUIModel>.Instance;

    private static StoreSaleModel Sales => Manager<StoreSaleModel>.Instance;

    private SceneObject InfoButton => Object.Find("DiamondDiscount/InfoButton")!;

    public void Refresh()
    {
        ProductPicture.Show(_view.__purchaseIconImage, Product.Image, height: 165);
        _view.__noads.SetActive(Store.EndsAds(Product));

        // While some packs bring more than usual, another one may be the better deal.
        var bonus = Stage.Services.Find<IGemBonus>();
        // A missing bonus service counts as one that is not running, so the badges then depend on
        // the gem sale alone.
        var isUsual = !Sales.HasGemSaleLive && bonus is not { IsRunning: true };
        _view.__mostAndBestMose.SetActive(isUsual && (int)Product.Best_Deal == 2);
        _view.__mostAndBestBest.SetActive(isUsual && (int)Product.Best_Deal == 1);
        _view.__moreText.SetActive(Product.Discount > 0);
        // Discount is a fraction: 0.25 reads as 25%. Math.Round takes halves to the even number,
        // so 0.125 becomes 12%.
        _view.__moreTextLabel.Text = Texts.Get(
            "&key.UI_store_buygems_more_desc_text", $"{Math.Round((decimal)Product.Discount * 100)}%");
        // The pack must have a sale config even when no sale is open, because ShowSale reads it in
        // either case.
        ShowSale(Sales.GetGemSaleConfig(Product.Id)!);
        bonus?.Mark(Object, Product);
    }

    protected override void OnCreated()
    {
        // Fills the view's fields, so it must run before the bindings below and before Product is
        // set, whose Refresh uses them.
        _view.FindChildren(Object);
        // The item to buy is asked for at the tap, with the same call that ShowSale uses for the
        // price, so both follow the current state of the sale.
        Bind(_view.__button, () => Store.Purchase(Sales.GetShopItemToBuy(Product.Id), Object.GetAbove<StoreUIController>()?.IAPBIPara));
        Bind(_view.__buyGetFreeButton, () => Store.TakeFreePack(Product));
        Bind(_view.__buyGetSpinButton, Spin);
        Bind(InfoButton, Explain);
        Bind(_view.__noads, () => StoreMotion.ExplainNoAds(_view.__noads));
        Bind(Object.Find("icon")!, () => StoreMotion.Hop(Object.Find("icon")!));
    }

    private static void Bind(SceneObject button, Action tapped) => button.Get<Button>()!.Listen(tapped);

    private static void Write(SceneObject sign, string text) => sign.Find("Text")!.Get<Label>()!.Text = text;

    private Sprite Picture(string name) => Stage.Assets.Sprite(name, nameof(StorePurchaseItemController));

    private void ShowSale(StoreSaleConfigModel sale)
    {
        // A sale that is not open is treated as Normal, whatever type is planned for it.
        var kind = sale.IsOpen() ? sale.PlannedType : StoreSaleGemType.Normal;
        var isMore = kind == StoreSaleGemType.HandselMultiples;
        var isLess = Sales.IsSecondDiscountDiscount(Product.Id);
        var (isFree, isSpin) = (Sales.IsBuyGetFreeFree(Product.Id), Sales.IsBuyGetSpinSpin(Product.Id));

        // StoreSaleData1 counts the extra portions. With 2 of them a pack of 100 shows 300 here,
        // 100 as the original number and a factor of 3.
        _view.__nowGemNumberLabel.Text = Utils.FormatNumber(Product.Amount * (isMore ? sale.StoreSaleData1 + 1 : 1));
        _view.__originalGemNumber.SetActive(isMore);
        Write(_view.__originalGemNumber, Utils.FormatNumber(Product.Amount));
        _view.__handselMultiplesRoot.SetActive(isMore);
        Write(_view.__handselMultiplesRoot, Utils.FormatTimes(sale.StoreSaleData1 + 1));

        // During a sale another shop item may be sold in place of Product; its price is the
        // current one, and Product's own price becomes the original.
        var sold = Manager<GameConfigManager>.Instance.GetShopConfig(Sales.GetShopItemToBuy(Product.Id));
        _view.__nowPriceTextLabel.Text = Store.GetPriceText(sold);
        _view.__originalPriceNumber.SetActive(isLess);
        Write(_view.__originalPriceNumber, Store.GetPriceText(Product));
        _view.__secondDiscountRoot.SetActive(isLess);
        // This percentage is a text from the sale config; the price shown is not calculated from
        // it.
        Write(_view.__secondDiscountRoot, $"−{sale.StoreSaleData2}%");

        _view.__buyGetFreeButton.SetActive(isFree);
        _view.__buyGetSpinButton.SetActive(isSpin);
        // The pay button gives way as soon as a free pack or a spin is due.
        _view.__button.SetActive(!isFree && !isSpin);
        InfoButton.SetActive(kind != StoreSaleGemType.Normal);
        // This compares enum values, so the order of StoreSaleGemType matters: kinds up to
        // HandselMultiples have no steps. Once the second discount applies, the steps are hidden
        // too.
        ShowSteps(sale, isShown: kind > StoreSaleGemType.HandselMultiples && !isLess);
    }

    /// <summary>A tick for each pack that was bought; what is too much for ticks is counted in digits.</summary>
    private void ShowSteps(StoreSaleConfigModel sale, bool isShown)
    {
        _view.__steps.SetActive(isShown);
        if (!isShown)
            return;
        // Purchases beyond the paid packs are cut off, so the count cannot read 6 / 5.
        var bought = Math.Min(sale.Purchases, sale.PaidPacks);
        var fits = sale.PaidPacks <= MostSteps;
        // Two paid packs and one won read "2 + 1". Five paid packs are too many for ticks, so
        // after three purchases this reads "3 / 5".
        _view.__steps.Find("Sum")!.Get<Label>()!.Text = fits ? $"{sale.PaidPacks} + {sale.WonPacks}" : $"{bought} / {sale.PaidPacks}";
        _view.__steps.Find("Steps/Prize")!.Get<Image>()!.Sprite = Picture(sale.PlannedType switch
        {
            StoreSaleGemType.SecondDiscount => "UIStore/burst-cherry",
            StoreSaleGemType.BuyGetSpin => "SaleAtlas/wheel-face",
            _ => "UICommon/gift",
        });
        for (var step = 1; step <= MostSteps; step++)
        {
            var mark = _view.__steps.Find($"Steps/Step{step}")!;
            // With two paid packs and one bought, step 1 is on, step 2 is off and step 3 is
            // hidden. When the packs do not fit, all three are hidden.
            mark.SetActive(fits && step <= sale.PaidPacks);
            mark.Get<Image>()!.Sprite = Picture(step <= bought ? "UIStore/step-on" : "UIStore/step-off");
        }
    }

    /// <summary>The turn counts like a pack of the sale as soon as its prize is taken.</summary>
    private void Spin() => StoreSaleBuyGetSpinSpinController.Open(
        Sales.GetGemSaleConfig(Product.Id)!.SpinConfig,
        Sales.GetBuyGetSpinSpinRewardIndex(Product.Id),
        () =>
        {
            Sales.AddSpinReward(Product.Id);
            Sales.AddBuyCount(Product.Id);
            // Dispatched last, because the store window answers by refreshing its cells, and they
            // should read the state after the reward and the purchase were added.
            Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(StoreUIModel.PurchaseEnded));
        });

    private void Explain()
    {
        var text = Sales.GetDescStringa(Product.Id);
        if (text.Length > 0)
            (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)?.ShowTipMsg(text, InfoButton, 0, -60);
    }
}
