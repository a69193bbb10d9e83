using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store.Sales;
using Quillo.Game.Store.Window;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Store;

/// <summary>What stands in the store while the player looks at it.</summary>
public sealed class ShelfTests : HomeTest
{
    [Fact]
    public void A_sale_that_ends_leaves_the_shelf()
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        (save.StarterPackBuyCount, save.NewChefEndTime) = (1, 1);
        Play("reach 2011\nsale SecondDiscount");
        var sale = Manager<StoreSaleModel>.Instance.SaleConfigs.Single(static sale => sale.IsOpen());
        sale.Bought.BuyCount = sale.StoreSaleData1 - 1;
        StoreUIController.Open();
        Play("wait 60");
        var oldPrice = Windows.FindWindow<StoreUIController>("Common")!.Object
            .FindDeep(static child => child is { Name: "__originalPriceNumber", ActiveSelf: true });
        Assert.NotNull(oldPrice);
        Play("clock +86400\nwait 60");
        Assert.False(oldPrice.ActiveSelf);
    }
}
