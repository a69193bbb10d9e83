using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store.Sales;
using Quillo.Game.Store.Window;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Store;

/// <summary>What stands in the store while the player looks at it.</summary>
public sealed class ShelfTests : HomeTest
{
    private const int Day = 24 * 3600;

    public ShelfTests()
    {
        Play("reach 2011");
        (Save.StarterPackBuyCount, Save.NewChefEndTime) = (1, 1);
    }

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    [Fact]
    public void A_sale_that_ends_leaves_the_shelf()
    {
        Play("sale SecondDiscount");
        var sale = Manager<StoreSaleModel>.Instance.SaleConfigs.Single(static sale => sale.IsOpen());
        sale.Bought.BuyCount = sale.StoreSaleData1 - 1;
        StoreUIController.Open();
        Assert.NotNull(FindShown("__originalPriceNumber"));
        Play($"clock +{Day}");
        Assert.Null(FindShown("__originalPriceNumber"));
    }

    [Fact]
    public void No_pack_is_called_the_best_while_others_come_twice()
    {
        Save.NewChefEndTime = Clock.DeviceNow + (Day * 1000L);
        StoreUIController.Open();
        Assert.Null(FindShown("__mostAndBestBest"));
        Play($"clock +{Day + 1}");
        Assert.NotNull(FindShown("__mostAndBestBest"));
    }

    private SceneObject? FindShown(string name)
    {
        Play("wait 60");
        return Windows.FindWindow<StoreUIController>("Common")!.Object.FindDeep(child => child.Name == name && child.ActiveSelf);
    }
}
