using System.Text.Json;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Data.Common;
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.DevTools;

/// <summary>Lets offers run whose windows are to be seen, whatever the player has paid and reached.</summary>
internal static class SampleOffers
{
    private const long Day = 24 * 3_600_000;
    private const string Table = "Quillo.Game.Events.SalePack.json";

    private static UIManager Windows => Manager<UIManager>.Instance;

    /// <summary>The offer for new chefs began some hours ago.</summary>
    public static void OpenNewChef(string window)
    {
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().NewChefEndTime = Clock.DeviceNow + Day - 1_133_000;
        Windows.OpenCookingWindow(window, UIWindowType.PopupTip);
    }

    /// <summary>The packs that are there for some hours have begun.</summary>
    public static void OpenPobing(string window)
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        save.NewChefEndTime = save.ActivityDataNew.StoragePobing.PobingStartTime = Clock.DeviceNow - (Day / 4);
        Manager<PobingManager>.Instance.InitPobingStartTimeAndActiveState();
        Windows.OpenCookingWindow(window, UIWindowType.PopupTip);
    }

    /// <summary>The piggy bank has been there for some days.</summary>
    public static void OpenPiggy(string window, int gems)
    {
        var piggy = Manager<PiggyBankActivityModel>.Instance;
        (piggy.Data.OldManOpenState, piggy.Data.DiamondData) = (true, gems);
        piggy.OpenWindow(window);
    }

    /// <summary>Packs of the server, one by one or side by side.</summary>
    public static void OpenSale(string window, int packs)
    {
        BeginSale();
        Windows.OpenCookingWindow<SaleSpecialOfferBaseController>(
            window, UIWindowType.PopupTip, opened => opened.Prepare([.. Manager<SaleModel>.Instance.Live.Take(packs)], onCloseOver: null));
    }

    /// <summary>What the player sees when something was bought.</summary>
    public static void OpenReward(string window, int product) => Windows.OpenCookingWindow<PackRewardController>(
        window,
        UIWindowType.Fixed,
        served => served.Prepare(Manager<GameConfigManager>.Instance.GetShopConfig(product), new PaidPack([(101, 450), (1, 4), (2, 4), (104, 7200), (6, 5)])));

    /// <summary>The sale that the server plans runs from now on.</summary>
    public static void BeginSale()
    {
        using var table = typeof(SampleOffers).Assembly.GetManifestResourceStream(Table)!;
        using var rows = JsonDocument.Parse(table, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        var now = (ulong)Clock.ServerNow;
        Manager<SaleModel>.Instance.ParseActivityServerData(new SGetNewResBundles
        {
            BundleActivities =
            {
                new BundleResActivity
                {
                    BundleId = "SalePack-sample",
                    StartTime = now - 1,
                    EndTime = now + (ulong)Day + 31_260_000,
                    Config = JsonSerializer.Serialize(rows.RootElement.GetProperty("Config")),
                },
            },
        });
    }
}
