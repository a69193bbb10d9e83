/*
 * Opens the store in a game at home and checks what it shows while sales begin or end and the
 * clock moves, and whether a pack comes up when the player leaves. Play scripts wait, press keys
 * and shift the clock, while the tests change the save and the managers directly in between. The
 * constructor first puts the offers for beginners behind the player, and single tests bring one
 * back where they need it.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Lobby.Buttons;
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Offers.StoreSales;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store.Sales;
using Quillo.Game.Store.Window;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Store;

/// <summary>What stands in the store while the player looks at it.</summary>
public sealed class ShelfTests : HomeTest
{
    /// <summary>
    /// In seconds, as the clock script takes it; times in the save are milliseconds, hence the
    /// factor 1000 below.
    /// </summary>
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
        // Leaves the sale one purchase short of its goal: with a StoreSaleData1 of 2 the count
        // becomes 1, and the next purchase is the discounted one.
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
        // One second more than the day set above, so the offer for new chefs is surely over.
        Play($"clock +{Day + 1}");
        Assert.NotNull(FindShown("__mostAndBestBest"));
    }

    /// <summary>Their coupons may find no visit that has room for their window. Nobody is told at home of what they have seen here.</summary>
    [Fact]
    public void Whoever_looks_at_the_gems_finds_every_sale_there()
    {
        Play("sale SecondDiscount coupon\nsale BuyGetFree coupon");
        Manager<LobbyButtons>.Instance.All.Single(static button => button.Name == "SaleButton" && button.IsShown()).Open();
        Assert.Equal(2, CountSales());
        Assert.False(new PopStep(nameof(CheckStoreSale), PopKind.Offer, new CheckStoreSale()).IsNew);
        // This sale begins while the store is open, so the third pack has to appear without
        // opening the window again.
        Play("sale BuyGetSpin coupon");
        Assert.Equal(3, CountSales());

        int CountSales()
        {
            Play("wait 70");
            var packs = new List<StorePurchaseItemController>();
            StoreUIController.Opened!.Object.CollectInTree(packs);
            return packs.Count(static pack => pack.Object.Find("DiamondDiscount/InfoButton")!.ActiveSelf);
        }
    }

    [Fact]
    public void Whoever_leaves_meets_the_pack_at_the_door_before_anything_else()
    {
        BeginPackAtDoor();
        var isLeft = false;
        StoreUIController.Open(StoreUIController.StoreType.Boost, onCloseOver: () => isLeft = true);
        // Escape closes the store, but onCloseOver has to wait until the pack is closed too; the
        // second script does that.
        Play("wait 60\nkey Escape\nuntil PobingPack\nwait 60");
        Assert.False(isLeft);
        Play("key Escape\ngone PobingPack");
        Assert.True(isLeft);
    }

    [Fact]
    public void Whoever_has_looked_at_a_pack_today_does_not_meet_it_at_the_door()
    {
        BeginPackAtDoor();
        Manager<LobbyButtons>.Instance.All.Single(static button => button.Name == "PobingpackButton").Open();
        Play("wait 60\nkey Escape\ngone PobingPack");
        var isLeft = false;
        StoreUIController.Open(StoreUIController.StoreType.Boost, onCloseOver: () => isLeft = true);
        // A pack at the door would hold back onCloseOver, as in the test above, and isLeft would
        // still be false after the wait.
        Play("wait 60\nkey Escape\ngone StoreUI\nwait 60");
        Assert.True(isLeft);
    }

    private static void BeginPackAtDoor()
    {
        Save.ActivityDataNew.StoragePobing.PobingStartTime = Clock.DeviceNow;
        Manager<PobingManager>.Instance.InitPobingStartTimeAndActiveState();
        // Makes sure that the pack could open at all; otherwise its absence would prove nothing.
        Assert.True(Manager<PobingManager>.Instance.LimitBuyPack.CanOpen);
    }

    private SceneObject? FindShown(string name)
    {
        // Gives the window time to follow the last change before looking. The result is null if no
        // child of that name is active itself.
        Play("wait 60");
        return Windows.FindWindow<StoreUIController>("Common")!.Object.FindDeep(child => child.Name == name && child.ActiveSelf);
    }
}
