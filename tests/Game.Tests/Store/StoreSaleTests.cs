/*
 * Plays sales of gem packs against the test server and checks the gems that arrive, in one game or
 * across two that share a folder. Plans go into StoreSaleModel as if the server had sent them, and
 * Buy then lets the model choose the product, purchases it and compares the gems with what the
 * table promised. Tests with two games save before the first one ends, because the next knows only
 * the folder and the server. One test asks the server itself for its plans, day by day.
 */
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.Store.Payments;
using Quillo.Game.Store.Sales;
using Quillo.Game.Systems;
using Quillo.Game.Tests.Net;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Store;

/// <summary>What players get out of the sales of gems.</summary>
public sealed class StoreSaleTests : ServerTest, IDisposable
{
    /// <summary>
    /// Cup, Sundae and Pot are sold as quillo.gems.2, quillo.gems.3 and quillo.gems.4; these ids
    /// are also the ShopItemId of the plans.
    /// </summary>
    private const int Cup = 2;
    private const int Sundae = 3;
    private const int Pot = 4;
    private const int Stand = 5;

    private readonly string _folder = Directory.CreateTempSubdirectory("sales").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Each_sale_gives_what_it_says_and_then_ends()
    {
        using var game = Start();
        game.BeginSales();

        // The plan has a multiple of 1, so the first purchase brings 600 and once more 600; the
        // second is an ordinary one.
        Assert.Equal([("quillo.gems.4", 1200), ("quillo.gems.4", 600)], [Buy(game, Pot), Buy(game, Pot)]);
        // The plan names product 11 for the second purchase, which brings the same 280 gems as
        // another product. The third is back to the usual one.
        Assert.Equal([("quillo.gems.3", 280), ("quillo.gems.3.sale", 280), ("quillo.gems.3", 280)], [Buy(game, Sundae), Buy(game, Sundae), Buy(game, Sundae)]);
        // Two purchases earn one free pack, so nothing can be taken before them, 100 gems after
        // them, and nothing a second time.
        Assert.Equal(0, TakeFree(game, Cup));
        Assert.Equal([("quillo.gems.2", 100), ("quillo.gems.2", 100)], [Buy(game, Cup), Buy(game, Cup)]);
        Assert.Equal([100, 0], [TakeFree(game, Cup), TakeFree(game, Cup)]);
        Assert.False(game.Get<StoreSaleModel>().HasGemSaleLive);
    }

    [Fact]
    public void A_turn_of_the_wheel_is_drawn_once_and_given_once()
    {
        int drawn;
        using (var game = Start())
        {
            BeginWheel(game);
            Buy(game, Stand);
            drawn = game.Get<StoreSaleModel>().GetBuyGetSpinSpinRewardIndex(Stand);
            game.Settle();
            // The draw has to be saved before the game ends; otherwise the next game could not be
            // held to it.
            game.Get<StorageManager>().SaveAndFlush();
        }

        using var next = Start();
        BeginWheel(next);
        var sales = next.Get<StoreSaleModel>();
        Assert.Equal(drawn, sales.GetBuyGetSpinSpinRewardIndex(Stand));
        var before = next.Gems;
        sales.AddSpinReward(Stand);
        sales.AddBuyCount(Stand);
        // Prize n is worth n gems, so the gain equals the index drawn. AddBuyCount has closed the
        // turn, so no spin is left.
        Assert.Equal((drawn, false), (next.Gems - before, sales.IsBuyGetSpinSpin(Stand)));
    }

    /// <summary>A free pack and a turn of the wheel are paid for; a pack that is bought later costs and brings what it always does.</summary>
    [Fact]
    public void When_a_sale_ends_what_was_paid_for_stays()
    {
        using (var game = Start())
        {
            game.BeginSales();
            BeginWheel(game);
            // Earns a free pack and a turn of the wheel, and takes neither.
            _ = (Buy(game, Cup), Buy(game, Cup), Buy(game, Stand));
            // Ended half a second before Now, so the pot brings its plain 600 instead of 1200.
            var over = new ShopSaleConfig(StoreGame.Plan("HANDSEL_MULTIPLES", Pot, 1)) { EndTime = (ulong)Now.ToUnixTimeMilliseconds() - 500 };
            Parse(game, over);
            Assert.Equal(("quillo.gems.4", 600), Buy(game, Pot));
            // The sales of the cup and the stand run for an hour yet, so what they owe is not paid
            // out now.
            Assert.Empty(game.Get<StoreSaleModel>().PayRest());
            game.Settle();
            game.Get<StorageManager>().SaveAndFlush();
        }

        ClockShift = TimeSpan.FromDays(1);
        using var next = Start();
        // The game has to learn the server's new time first; until then the sales would not count
        // as over.
        next.Until(() => Clock.ServerNow >= (Now + ClockShift).ToUnixTimeMilliseconds());
        var before = next.Gems;
        var paid = next.Get<StoreSaleModel>().PayRest();
        Assert.Equal([StoreSaleGemType.BuyGetFree, StoreSaleGemType.BuyGetSpin], paid.Select(static one => one.Kind));
        Assert.Equal(next.Gems - before, paid.Sum(static one => one.Count));
        // The first call has settled the debt, so a second one must find nothing.
        Assert.Empty(next.Get<StoreSaleModel>().PayRest());
    }

    [Fact]
    public void New_chefs_get_each_pack_twice_once()
    {
        using var game = Start();
        game.EndFirstOffers();
        game.Get<StorageManager>().GetStorage<StorageCook>().NewChefEndTime = Now.AddDays(1).ToUnixTimeMilliseconds();
        // Equal limits fix the bonus at 100 per cent: 600 and 600 more for the first pot, and no
        // bonus for the second.
        foreach (var pack in game.Get<GameConfigManager>().NewChefConfigs)
            (pack.LowLimit, pack.UpLimit) = (100, 100);
        Assert.Equal([("quillo.gems.4", 1200), ("quillo.gems.4", 600)], [Buy(game, Pot), Buy(game, Pot)]);
    }

    /// <summary>The surprise of the offer for new chefs has a window of its own.</summary>
    [Fact]
    public void A_bonus_that_nobody_knew_comes_behind_the_pack()
    {
        using var game = Start();
        game.EndFirstOffers();
        game.Get<StorageManager>().GetStorage<StorageCook>().NewChefEndTime = Now.AddDays(1).ToUnixTimeMilliseconds();
        // Different limits make the bonus a surprise; here it is expected to be 40 per cent, 40
        // gems on top of 100.
        foreach (var pack in game.Get<GameConfigManager>().NewChefConfigs)
            (pack.LowLimit, pack.UpLimit) = (40, 41);

        var before = game.Gems;
        game.Get<StoreUIModel>().Purchase(Cup);
        game.Until(() => game.Gems > before);
        // All 140 gems are booked at once, but the first window tells only of the pack's 100.
        Assert.Equal((140, "+100"), (game.Gems - before, Shown(game)));
        game.TakeAll();
        // The window for the bonus comes after the first is closed and uses the same path, so
        // Shown now reads the other label.
        game.Step();
        Assert.Equal((140, "+40"), (game.Gems - before, Shown(game)));

        static string Shown(StoreGame game) =>
            game.Get<UIManager>().GetOpenedWindowByPath<UIWindow>("Common/shopPurchase")!.Object.Find("Main/Text")!.Get<Label>()!.Text;
    }

    [Fact]
    public async Task The_server_always_has_a_sale()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        for (var day = 0; day < 8; day++)
        {
            ClockShift = TimeSpan.FromDays(day);
            await caller.Login("device");
            var now = (ulong)(Now + ClockShift).ToUnixTimeMilliseconds();
            var (_, answer) = await caller.Call<SGetShopConfig>(new CGetShopConfig());
            // The end is exclusive, so a sale that ends at this very moment does not count beside
            // the one that follows it.
            Assert.InRange(answer.ShopSaleConfigs.Count(sale => sale.StartTime <= now && now < sale.EndTime), 1, 2);
        }
    }

    /// <summary>None of these may ever reach a player.</summary>
    [Fact]
    public void A_plan_that_makes_no_sense_is_no_sale()
    {
        using var game = Start();
        var now = (ulong)game.Get<ServerClock>().Now;
        // Each plan has one flaw and is otherwise in order. Without ShopSaleData3, for example,
        // SECOND_DISCOUNT names no cheaper product, and a HANDSEL_MULTIPLES of 0 would add
        // nothing.
        foreach (var (flaw, plan) in new (string, ShopSaleConfig)[]
        {
            ("stopped", new(StoreGame.Plan("HANDSEL_MULTIPLES", Pot, 1)) { ManualEnd = true }),
            ("over", new(StoreGame.Plan("HANDSEL_MULTIPLES", Pot, 1)) { EndTime = now }),
            ("not yet", new(StoreGame.Plan("HANDSEL_MULTIPLES", Pot, 1)) { StartTime = now + 1000 }),
            ("for others", new(StoreGame.Plan("HANDSEL_MULTIPLES", Pot, 1)) { OpenType = "1", OpenParam = "1061" }),
            ("no multiple", StoreGame.Plan("HANDSEL_MULTIPLES", Pot, 0)),
            ("no cheaper product", StoreGame.Plan("SECOND_DISCOUNT", Pot, 2, 50)),
            ("no gem pack", StoreGame.Plan("HANDSEL_MULTIPLES", 21, 1)),
            ("unknown", StoreGame.Plan("SOMETHING", Pot, 1, 1, 1)),
            ("no prizes", StoreGame.Plan("BUY_GET_SPIN", Pot, 1, 1)),
            ("too few prizes", StoreGame.Plan("BUY_GET_SPIN", Pot, 1, 1, config: """{"spin":[{"Id":1,"Type":101,"Value":5,"Weight":1}]}""")),
        })
        {
            plan.ShopSaleInsId = flaw;
            Parse(game, plan);
            // Takes the coupon as well, so a missing coupon cannot be the reason why no sale is
            // live.
            game.Get<StoreSaleModel>().SaveClaimCard((int)plan.ShopItemId);
            Assert.False(game.Get<StoreSaleModel>().HasGemSaleLive, flaw);
        }
    }

    private static void BeginWheel(StoreGame game)
    {
        game.EndFirstOffers();
        // Ten prizes of equal weight, where prize 7 is worth 7 gems, so the gain alone tells which
        // one was given.
        var prizes = string.Join(',', Enumerable.Range(1, 10).Select(static id => $$"""{"Id":{{id}},"Type":101,"Value":{{id}},"Weight":1}"""));
        Parse(game, StoreGame.Plan("BUY_GET_SPIN", Stand, 1, 1, config: $$"""{"spin":[{{prizes}}]}"""));
        game.Get<StoreSaleModel>().SaveClaimCard(Stand);
    }

    private static void Parse(StoreGame game, ShopSaleConfig plan) =>
        game.Get<StoreSaleModel>().ParseActivityServerData(new SGetShopConfig { ShopSaleConfigs = { plan } });

    /// <summary>What comes is what the till has said.</summary>
    private static (string Product, int Gems) Buy(StoreGame game, int pack)
    {
        var before = game.Gems;
        // A sale may put another product in the pack's place, so gems and id are looked up for
        // this product and not for the pack.
        var product = game.Get<StoreSaleModel>().GetShopItemToBuy(pack);
        var promised = StoreUIModel.GemsOf(game.Get<GameConfigManager>().GetShopConfig(product));
        game.Get<StoreUIModel>().Purchase(product);
        // Waits for the delivery to be confirmed too, so the next purchase does not start with
        // this one still open.
        game.Until(() => game.Gems > before && !game.Get<IAPManager>().HasUnfulfilled);
        game.TakeAll();
        Assert.Equal(promised, game.Gems - before);
        return (game.Get<GameConfigManager>().GetShopConfig(product).Product_Id, game.Gems - before);
    }

    private static int TakeFree(StoreGame game, int pack)
    {
        // Nothing is awaited here, because a refusal has to end as well: it returns 0.
        var before = game.Gems;
        game.Get<StoreUIModel>().TakeFreePack(game.Get<GameConfigManager>().GetShopConfig(pack));
        game.TakeAll();
        return game.Gems - before;
    }

    /// <summary>
    /// Uses the same folder each time, so a second game in a test goes on with the save of the
    /// first.
    /// </summary>
    private StoreGame Start() => new(new(Server.Address.TrimEnd('/'), Secret), _folder, new StepRecord());
}
