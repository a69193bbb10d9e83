/*
 * Ends games at random frames of a purchase and checks that what was paid for arrives exactly
 * once. BuyAndEnd kills one game, opens the next on what was left behind, and counts from the
 * growth in worth how often the goods came. Eight players do this in parallel against one server,
 * and the results go into a table before they are judged.
 */
using System.Collections.Concurrent;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.Tests.Net;
using Xunit.Abstractions;

namespace Quillo.Game.Tests.Store;

/// <summary>The game ends in the middle of a purchase, again and again.</summary>
public sealed class KilledStoreTests(ITestOutputHelper output) : ServerTest
{
    private const int Players = 8;
    /// <summary>
    /// At least 130 per player, so no fewer than 1040 ends in all.
    /// </summary>
    private static readonly int EndsPerPlayer = Math.Max(130, Kills.Count(0) / Players);

    /// <summary>One of each kind that can be bought, with what is in it.</summary>
    private static readonly (string Name, int ShopId, int Gems)[] Products =
    [
        ("gems", 3, 280), ("gems twice", 4, 1200), ("half price", 11, 280), ("gift bag", 21, 200), ("second chance", 38, 50),
        ("starter pack", 31, 150), ("sale pack", 32, 450), ("street pack", 36, 400), ("energy pack", 37, 60), ("limited pack", 40, 180), ("grand pack", 41, 700),
        ("piggy bank", 34, 300), ("golden ticket", 39, StoreGame.Ticket),
        ("seven eggs", 42, StoreGame.Ticket), ("wagon", 43, 200), ("main course", 45, 600),
    ];

    [Fact]
    public async Task What_is_paid_arrives_once()
    {
        var ends = new ConcurrentBag<(string Product, string Step, bool IsPaid, int Times)>();
        var access = new ServerAccess(Server.Address.TrimEnd('/'), Secret);
        await Task.WhenAll(Enumerable.Range(0, Players).Select(player => Task.Run(() =>
        {
            // Seeded with the player's number, so the same frame counts come in every run.
            var random = new Random(player);
            for (var end = 0; end < EndsPerPlayer; end++)
                ends.Add(BuyAndEnd(access, Products[end % Products.Length], random.Next(end % 3 == 0 ? 12 : 60)));
        })));

        output.WriteLine("bought          ended after    runs   paid   lost   doubled");
        foreach (var same in ends.GroupBy(static end => $"{end.Product,-16}{end.Step,-11}").OrderBy(static same => same.Key))
            output.WriteLine($"{same.Key}{same.Count(),8}{same.Count(static end => end.IsPaid),7}{same.Count(IsLost),7}{same.Count(IsDoubled),10}");
        output.WriteLine($"{"all",-27}{ends.Count,8}{ends.Count(static end => end.IsPaid),7}{ends.Count(IsLost),7}{ends.Count(IsDoubled),10}");
        Assert.DoesNotContain(ends, IsLost);
        Assert.DoesNotContain(ends, IsDoubled);
        // Without a single payment, the two checks above would pass without proving anything.
        Assert.Contains(ends, static end => end.IsPaid);
    }

    /// <summary>Nobody knows the packs of the server when the next game begins, so what was in them comes with the payment.</summary>
    private static string PromiseOf(int shopId) => shopId == 32 ? new PaidPack([(101, 450), (1, 4)], OfferId: "sale_0").Write() : "";

    /// <summary>
    /// A paid purchase has to arrive at least once. An unpaid one can't be lost.
    /// </summary>
    private static bool IsLost((string Product, string Step, bool IsPaid, int Times) end) => end.Times < (end.IsPaid ? 1 : 0);

    /// <summary>
    /// Goods that arrive without payment count here too, since then even one time is more than 0.
    /// </summary>
    private static bool IsDoubled((string Product, string Step, bool IsPaid, int Times) end) => end.Times > (end.IsPaid ? 1 : 0);

    private static (string Product, string Step, bool IsPaid, int Times) BuyAndEnd(ServerAccess access, (string Name, int ShopId, int Gems) product, int frames)
    {
        var folder = Directory.CreateTempSubdirectory("store").FullName;
        var record = new StepRecord();
        string left;
        int before;
        using (var game = new StoreGame(access, folder, record))
        {
            before = game.Worth;
            game.BeginSales();
            game.BeginOffers();
            game.Get<StoreUIModel>().Purchase(product.ShopId, promise: PromiseOf(product.ShopId));
            for (var frame = 0; frame < frames; frame++)
                game.Step();
            // Kill gives the folder from which the next game starts, in place of an orderly close.
            left = game.Kill();
        }

        // Read before the next game, which writes to the same record. IsPaid is read after it, so
        // a payment that is only settled there counts as well.
        var step = record.Step;
        int times;
        using (var next = new StoreGame(access, left, record))
        {
            next.BeginOffers();
            next.Settle();
            // For a product worth 280, a growth of 280 gives 1, 560 gives 2 and none gives 0.
            times = (next.Worth - before) / product.Gems;
        }

        Directory.Delete(folder, recursive: true);
        Directory.Delete(left, recursive: true);
        return (product.Name, step, record.IsPaid, times);
    }
}
