using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.App.Audio;
using Quillo.Game.Data;
using Quillo.Game.UI.Views;

namespace Quillo.Game.Store;

/// <summary>A pack of gems on its shelf.</summary>
public sealed class StorePurchaseItemController : Behaviour, IStoreCell
{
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

    public void Refresh()
    {
        ProductPicture.Show(_view.__purchaseIconImage, Product.Image, height: 165);
        _view.__nowGemNumberLabel.Text = $"{Product.Amount:N0}";
        _view.__nowPriceTextLabel.Text = Store.GetPriceText(Product);
        _view.__noads.SetActive(Store.EndsAds(Product));
        _view.__mostAndBestMose.SetActive((int)Product.Best_Deal == 2);
        _view.__mostAndBestBest.SetActive((int)Product.Best_Deal == 1);
        _view.__moreText.SetActive(Product.Discount > 0);
        _view.__moreTextLabel.Text = Manager<LocalizationManager>.Instance.GetLocalizedStringWithFormat(
            "&key.UI_store_buygems_more_desc_text", $"{Math.Round((decimal)Product.Discount * 100)}%");
    }

    protected override void OnCreated()
    {
        _view.FindChildren(Object);
        _view.__button.Get<Button>()!.Clicked += () =>
        {
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
            Store.Purchase(Product.Id, Object.GetAbove<StoreUIController>()?.IAPBIPara);
        };
        Object.Find("icon")!.Get<Button>()!.Clicked += () => StoreMotion.Hop(Object.Find("icon")!);
    }
}
