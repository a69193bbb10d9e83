using Quillo.Engine;
using Quillo.Engine.Hosting;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Game.Activities.WeeklyBundle;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Start.Subsystems;
using Quillo.Game.Store;
using Quillo.Game.Store.Payments;
using Quillo.Game.Store.Sales;
using Quillo.Game.Tests.Activities;
using Quillo.Game.Tests.Net;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Protocol;
using Quillo.Services.Store;

namespace Quillo.Game.Tests.Store;

/// <summary>
/// A game with its store, its server and its windows, but without scenes. It can end at any frame: what lies in its folder
/// then is all that the next one has.
/// </summary>
internal sealed class StoreGame : IDisposable
{
    /// <summary>What things count that are no gems.</summary>
    public const int Ticket = 1000;

    private static readonly string[] Served =
    [
        "Common/shopPurchase", "Common/shopPurchase2", "Common/shopPurchase3", "Common/CommonShowReward", "Common/SaleReward", "Common/FS_ShopPurchase",
        "Common/CommonGetReward",
    ];

    private readonly HeadlessHost _host = new(new StageOptions { Assets = WholeGameTest.Content, Seed = 1 });
    private readonly string _folder;

    public StoreGame(ServerAccess server, string folder, StepRecord record, Action? changeProducts = null)
    {
        _folder = folder;
        Stage.Time.StartWallClockAt(ServerTest.Now);
        if (changeProducts is null)
            Stage.Services.Set(WholeGameTest.SharedTables);
        Stage.Services.Set(server);
        // A busy machine answers late, and frames fly by here.
        ConfigurationController.Instance.Beta = new ServerSettings { APIServerTimeout = 3600 };
        Stage.Services.Set<PreferenceStore>(new PreferenceFile(Path.Combine(folder, "preferences")));
        Stage.Services.Set<IEventRecord>(record);
        Stage.Services.Set<IStorePlatform>(new StreetTill(folder) { AskForMoney = static (_, _, answered) => answered(null) });
        Stage.Services.Set(UIRoot.Create(Stage));
        Manager<UIManager>.Instance.Init();
        new StorageSubSystem().Init();
        new SceneObject(nameof(SaveKeeper)).Add<SaveKeeper>();
        new AccountSubSystem().Init();
        Manager<GameConfigManager>.Instance.InitConfigs();
        changeProducts?.Invoke();
        Manager<StoreUIModel>.Instance.Init();
        bool? isLoggedIn = false;
        Until(() =>
        {
            if (isLoggedIn == false)
            {
                isLoggedIn = null;
                Manager<AccountManager>.Instance.Login(result => isLoggedIn = result);
            }

            return isLoggedIn == true && Manager<IAPManager>.Instance.IsInitialized;
        });
    }

    public Stage Stage => _host.Stage;

    public int Gems => Get<DiamondModel>().DiamondNumber;

    /// <summary>Gems, and what else was bought.</summary>
    public int Worth => Gems + (Get<CookingFundModel>().IsHaveTicket(1) ? Ticket : 0) + (Get<WeeklyBundleActivityModel>().IsBought ? Ticket : 0);

    public T Get<T>()
        where T : class, new()
    {
        _host.Step();
        return Manager<T>.Instance;
    }

    public void Step() => _host.Step();

    public void Until(Func<bool> test) => _host.Await(test);

    /// <summary>The player has come so far, and the server knows it.</summary>
    public void Win(int level, int gems)
    {
        var storage = Get<StorageManager>();
        storage.GetStorage<StorageCook>().MaxLevel = level;
        Get<DiamondModel>().SetDiamondNumber(gems);
        storage.SyncForceRemote = true;
        Until(() => !storage.Versions.IsUploadDue);
    }

    /// <summary>Another player takes over.</summary>
    /// <param name="token">What the social network has given them.</param>
    /// <param name="takesServer">Whoever has a save on the server goes on with that.</param>
    public void SignIn(string token, bool takesServer = true)
    {
        var exchange = Get<ProfileExchange>();
        bool? isSignedIn = null;
        Get<AccountManager>().LoginWithFacebook(token, result => isSignedIn = result);
        Until(() => isSignedIn is not null || exchange.InConflict);
        if (exchange.InConflict)
            exchange.ResolveProfileConfict(exchange.InConflictProfile!, takesServer);
        Until(() => isSignedIn == true);
    }

    /// <summary>Some packs of gems are on sale, and the player has taken the coupons.</summary>
    public void BeginSales()
    {
        EndFirstOffers();
        var sales = Get<StoreSaleModel>();
        sales.ParseActivityServerData(new SGetShopConfig
        {
            ShopSaleConfigs =
            {
                Plan("BUY_GET_FREE", pack: 2, 2, 1),
                Plan("SECOND_DISCOUNT", pack: 3, 2, 50, 11),
                Plan("HANDSEL_MULTIPLES", pack: 4, 1),
            },
        });
        foreach (var sale in sales.SaleConfigs)
            sales.SaveClaimCard(sale.ShopItemId);
    }

    /// <summary>All offers of the calendar run, and the golden spoon, as for newcomers.</summary>
    public void BeginOffers()
    {
        _host.Step();
        CookingFundModel.MarkCFNewPlayer();
        foreach (var offer in new[] { "PiggyBank", "WeeklyBundle", "FiveOffers", "FoodFestival" })
            EventRounds.Tell(offer);
    }

    /// <summary>The packs for beginners are over; sales of gems wait for that.</summary>
    public void EndFirstOffers()
    {
        var save = Get<StorageManager>().GetStorage<StorageCook>();
        save.StarterPackBuyCount = 1;
        save.NewChefEndTime = 1;
    }

    /// <summary>The player takes all that is served.</summary>
    public void TakeAll()
    {
        _host.Step();
        foreach (var window in Served)
            Manager<UIManager>.Instance.CloseWindow(window, destroy: true);
    }

    /// <summary>Comes home, where the game looks what is still owed, until there is nothing.</summary>
    public void Settle()
    {
        for (var tries = 0; tries < 5 && (Get<IAPManager>().HasUnfulfilled || Get<PaidGoods>().Items.Count > 0); tries++)
        {
            Get<StoreUIModel>().CheckVerifyUnfulfilledPayments();
            _host.Run(200);
            TakeAll();
        }
    }

    /// <summary>The files as they are at this moment, for another game to go on with.</summary>
    public string Kill()
    {
        var left = Kills.Copy(_folder, "preferences", "till");

        // What is killed says nothing any more to the server.
        Manager<StorageManager>.Instance.Exchange = null;
        return left;
    }

    public void Dispose() => _host.Dispose();

    public static ShopSaleConfig Plan(string type, uint pack, int data1, int data2 = 0, int data3 = 0, string config = "")
    {
        var now = (ulong)ServerTest.Now.ToUnixTimeMilliseconds();
        return new ShopSaleConfig
        {
            ShopItemId = pack,
            ShopSaleInsId = $"sale-{pack}",
            ShopSaleType = type,
            ShopSaleData1 = data1,
            ShopSaleData2 = data2,
            ShopSaleData3 = data3,
            StartTime = now - 1000,
            EndTime = now + 3_600_000,
            DisplayStyle = 1,
            Config = config,
        };
    }
}
