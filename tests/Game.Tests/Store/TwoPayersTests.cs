/*
 * Plays purchases against the test server with one installation folder that several players use in
 * turn, and checks who gets the gems. A test starts a purchase, breaks into it by taking the
 * server offline, changing the player or killing the game, and then lets the game settle what is
 * open. The StepRecord tells how far the purchase has come, so that a test knows when to break in
 * and what is due afterwards. Balances are compared as differences, because game.Gems follows the
 * player who is signed in.
 */
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Store;
using Quillo.Game.Store.Payments;
using Quillo.Game.Tests.Net;

namespace Quillo.Game.Tests.Store;

/// <summary>Two players share an installation and its till.</summary>
public sealed class TwoPayersTests : ServerTest, IDisposable
{
    private const int Pack = 1;
    /// <summary>
    /// The gems that one Pack brings, compared below with the growth of game.Gems.
    /// </summary>
    private const int Price = 40;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("two-payers");

    /// <summary>Only a game that has ended writes no more.</summary>
    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void What_one_has_paid_waits_for_them_and_stands_in_nobodys_way()
    {
        var record = new StepRecord();
        using var game = new StoreGame(new(Server.Address.TrimEnd('/'), Secret), _folder.FullName, record);
        game.EndFirstOffers();
        game.SignIn(SignIn("ada"));
        var before = game.Gems;
        game.Get<StoreUIModel>().Purchase(Pack);
        game.Until(() => record.Step == "initiate");
        // The server goes away right after the initiate step, so Ada's purchase stays pending and
        // her balance does not move.
        Server.Faults.IsOffline = true;
        game.Until(static () => Manager<IAPManager>.Instance.CheckPendingPurchase() is not null);
        Server.Faults.IsOffline = false;
        Assert.Equal(before, game.Gems);

        game.SignIn(SignIn("bob"));
        game.Get<StoreUIModel>().Purchase(Pack);
        game.Until(() => game.Gems > before);
        // The worth of the pack is measured on Bob's own purchase. The balance must then stay the
        // same through TakeAll and Settle, which shows that Ada's pending pack does not fall to
        // him.
        var price = game.Gems - before;
        game.TakeAll();
        game.Settle();
        Assert.Equal(before + price, game.Gems);
        Assert.False(game.Get<IAPManager>().HasUnfulfilled);

        game.SignIn(SignIn("ada"));
        // Read anew, since the balance is now Ada's again and no longer Bob's.
        before = game.Gems;
        Assert.True(game.Get<IAPManager>().HasUnfulfilled);
        game.Settle();
        Assert.Equal(before + price, game.Gems);
    }

    [Fact]
    public void What_the_server_confirms_when_another_one_plays_waits_for_whoever_has_paid()
    {
        var record = new StepRecord();
        using var game = new StoreGame(new(Server.Address.TrimEnd('/'), Secret), _folder.FullName, record);
        game.EndFirstOffers();
        var player = game.Get<StorageManager>().GetStorage<StorageCommon>();
        var (payer, before) = (player.PlayerId, game.Gems);
        game.Get<StoreUIModel>().Purchase(Pack);
        game.Until(() => record.IsPaid);
        // The payment is made under the old id. Changing the id in the save puts another player at
        // the till before the confirmation is handled, without a sign-in, so the balance in the
        // same save stays comparable.
        player.PlayerId++;
        game.Until(() => record.Step is "verify" or "fulfill");
        game.TakeAll();
        Assert.Equal(before, game.Gems);
        Assert.Equal(0u, player.RevenueCount);

        // With the payer's id back, settling delivers the pack and counts the revenue once.
        player.PlayerId = payer;
        game.Settle();
        Assert.True(game.Gems > before);
        Assert.Equal(1u, player.RevenueCount);
    }

    /// <summary>The guest's game ends at any moment; then Ada signs in there, who has a kitchen elsewhere.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_a_guest_has_paid_comes_once_to_whoever_signs_in_next(bool takesServer)
    {
        var access = new ServerAccess(Server.Address.TrimEnd('/'), Secret);
        var late = 0;
        // Takes 1, 4, 7 and so on up to 37 frames, to kill the game at different steps of the
        // purchase. The odd stride flips the parity in each round, so rounds with the server
        // online and offline alternate.
        for (var frames = 1; frames < 40; frames += 3)
        {
            var (ada, folder, record) = ($"ada{frames}", _folder.CreateSubdirectory($"{frames}").FullName, new StepRecord());
            // Gives Ada a kitchen with 1000 gems on the server. Her name contains the frame count,
            // so that no round meets the account of another.
            using (var elsewhere = new StoreGame(access, _folder.CreateSubdirectory($"{frames}-elsewhere").FullName, new StepRecord()))
            {
                elsewhere.SignIn(SignIn(ada));
                elsewhere.Win(level: 1021, gems: 1000);
            }

            string left;
            using (var guest = new StoreGame(access, folder, record))
            {
                guest.EndFirstOffers();
                guest.Win(level: 1011, gems: 50);
                guest.Get<StoreUIModel>().Purchase(Pack);
                guest.Until(() => record.Step == "initiate");
                Server.Faults.IsOffline = frames % 2 == 0;
                for (var frame = 0; frame < frames; frame++)
                    guest.Step();
                // Kill gives the folder from which the next game starts, so that one finds just
                // what the guest's game had left.
                left = guest.Kill();
            }

            Server.Faults.IsOffline = false;
            using var game = new StoreGame(access, left, record);
            // The guest had won 50 gems, so a larger balance means that the pack had arrived
            // before Ada signs in.
            var isDelivered = game.Gems > 50;
            late += record.IsPaid && !isDelivered ? 1 : 0;
            game.SignIn(SignIn(ada), takesServer);
            game.Settle();
            // The base depends on whose kitchen is kept: Ada's 1000 gems from the server or the
            // guest's 50 on this device.
            var paid = game.Gems - (takesServer ? 1000 : 50);

            // What went with the guest's kitchen comes again if the server has not heard any more that it was delivered.
            int[] due = !record.IsPaid ? [0] : takesServer && isDelivered ? [0, Price] : [Price];
            // Without a payment nothing may come. A paid pack brings exactly 40, except when it
            // was delivered into the guest's kitchen and the server's kitchen replaces that one:
            // then 0 and 40 are both right.
            Assert.True(due.Contains(paid), $"After {record.Step}, {paid} gems came");
            Assert.False(game.Get<IAPManager>().HasUnfulfilled);
        }

        // At least one round must have ended between payment and delivery, or the loop would have
        // passed without trying the case it is for.
        Assert.NotEqual(0, late);
    }
}
