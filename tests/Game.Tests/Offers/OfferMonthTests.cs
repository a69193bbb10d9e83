/*
 * Lets a player come home once a day for thirty days against the test server and notes the first
 * offer that opens on each. For every day BeginDay sets the clocks and hands the game the sales of
 * the server's calendar, Visit tries the offers in their order, and Buy pays for what this kind of
 * player would take. Purchases and windows seen stay in the same game from day to day, so a change
 * on one day can move all later ones.
 */
using System.Text.Json;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Net;
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.Store.Payments;
using Quillo.Game.Tests.Net;
using Quillo.Game.Tests.Store;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;
using Quillo.Server.Api.Calendar;
using Xunit.Abstractions;

namespace Quillo.Game.Tests.Offers;

/// <summary>Which offer is the first that could open on which day, for players who come home once a day.</summary>
public sealed class OfferMonthTests(ITestOutputHelper output) : ServerTest, IDisposable
{
    private const int Days = 30;
    /// <summary>
    /// Starter and Pot are the shop ids that Buy hands to the store.
    /// </summary>
    private const int Starter = 31;
    private const int Pot = 4;

    /// <summary>
    /// Maps the steps of the homecoming to the words in the expected rows. Two steps share one word
    /// because both open the starter pack. An offer that opens without an entry here ends the test
    /// with a missing key.
    /// </summary>
    private static readonly Dictionary<string, string> Names = new()
    {
        ["CheckStarterPackLoginTip"] = "Starter",
        ["CheckStarterPack"] = "Starter",
        ["CheckNewChef"] = "Chef",
        ["CheckSaleBag"] = "Sale",
    };

    /// <summary>
    /// xUnit creates the class anew for each row, so each player starts with an empty folder, and
    /// Dispose removes it after the game has been closed.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("month").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// Each row holds thirty words, one per day, with a dash for a day without an offer. The row
    /// for "once" shows sales of three days from days 3, 10, 17 and 24. Whoever never pays sees the
    /// chef on days 3 to 5 instead, since just the first offer counts; whoever pays often sees the
    /// later sales on two days.
    /// </summary>
    [Theory]
    [InlineData("never", "Starter Starter Starter Chef Chef Chef Chef Limited - - Sale Sale Sale - - - - Sale Sale Sale - - - - Sale Sale Sale - - -")]
    [InlineData("once", "Starter - - Sale Sale Sale - - - - Sale Sale Sale - - - - Sale Sale Sale - - - - Sale Sale Sale - - -")]
    [InlineData("often", "Starter - - Sale Sale Sale - - - - Sale Sale - - - - - Sale Sale - - - - - Sale Sale - - - -")]
    public void Each_player_is_offered_what_suits_them(string pays, string expected)
    {
        using var game = new StoreGame(new(Server.Address.TrimEnd('/'), Secret), _folder, new StepRecord());
        game.Get<StorageManager>().GetStorage<StorageCook>().MaxLevel = 1101;
        var seen = new List<string>();
        for (var day = 0; day < Days; day++)
        {
            // Moves the server to the day before BeginDay lets the game ask it for the time, so
            // that both agree.
            ClockShift = TimeSpan.FromDays(day);
            BeginDay(game, day);
            var offer = Visit(game);
            // Zero stands for buying nothing. The player who pays once takes the starter pack
            // alone; the one who pays often also takes the pot and the first live sale that can
            // still open.
            var product = offer switch
            {
                "Starter" when pays != "never" => Starter,
                "Chef" when pays == "often" => Pot,
                "Sale" when pays == "often" => game.Get<SaleModel>().Live.First(sale => game.Get<SaleModel>().CheckIfCanOpen(sale, isAuto: false)).Pack.ShopItemId,
                _ => 0,
            };
            if (product != 0)
                Buy(game, product);
            seen.Add(offer);
            output.WriteLine($"{pays,-6} day {day,2}  {offer}");
        }

        Assert.Equal(expected, string.Join(' ', seen));
    }

    private static void BeginDay(StoreGame game, int day)
    {
        var now = Now.AddDays(day);
        game.Stage.Time.StartWallClockAt(now);

        // The game asks the server for the time at once. The day begins when it has that, or offers would end sooner or later by chance.
        game.Step();
        game.Until(static () => !Manager<APIManager>.Instance.IsAsking);
        game.Step();
        game.Step();
        // The steps above have moved the clock on, so it is set again, and the server time with
        // it, to the exact start of the day.
        game.Stage.Time.StartWallClockAt(now);
        game.Get<APIManager>().SaveServerTime((ulong)now.ToUnixTimeMilliseconds());
        game.Get<SaleModel>().ParseActivityServerData(new SGetNewResBundles
        {
            BundleActivities =
            {
                new EventCalendar().Find("SalePacks", now).Select(round => new BundleResActivity
                {
                    BundleId = round.Id,
                    StartTime = (ulong)round.Start.ToUnixTimeMilliseconds(),
                    EndTime = (ulong)round.End.ToUnixTimeMilliseconds(),
                    Config = ReadConfig(round.Event),
                }),
            },
        });
        game.Get<PobingManager>().InitPobingStartTimeAndActiveState();
    }

    private static string ReadConfig(string sale)
    {
        // The tables may hold comments and trailing commas, which strict JSON forbids. Parsing
        // them leniently and writing out Config again gives the game plain JSON.
        using var table = typeof(SaleModel).Assembly.GetManifestResourceStream($"Quillo.Game.Events.{sale}.json")!;
        using var rows = JsonDocument.Parse(table, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        return JsonSerializer.Serialize(rows.RootElement.GetProperty("Config"));
    }

    /// <summary>The first offer that opens, as at home; or the one that waits at the door of the store.</summary>
    private static string Visit(StoreGame game)
    {
        foreach (var step in PopUIManager.ReadSteps().Where(static step => step is { Kind: PopKind.Offer, Method: not null }))
        {
            // TryOpen really opens the window, so the order of the steps decides and later offers
            // are not tried that day. The windows are cleared afterwards so that the next day
            // begins without them.
            if (!step.Method!.TryOpen(static () => { }).IsOpened)
                continue;
            game.Step();
            game.Get<UIManager>().ClearAllWindows();
            return Names[step.Name];
        }

        return game.Get<PobingManager>().LimitBuyPack.CanOpen ? "Limited" : "-";
    }

    private static void Buy(StoreGame game, int product)
    {
        var before = game.Gems;
        game.Get<StoreUIModel>().Purchase(product);
        // The purchase ends some time after the call. Either the goods wait to be handed out or
        // the gems are already there, and Settle covers the first case before the gems are
        // compared.
        game.Until(() => game.Get<PaidGoods>().Items.Count > 0 || game.Gems > before);
        game.Settle();
        Assert.True(game.Gems > before, $"The gems of {product} have not come.");
    }
}
