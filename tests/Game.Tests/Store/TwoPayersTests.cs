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
        Server.Faults.IsOffline = true;
        game.Until(static () => Manager<IAPManager>.Instance.CheckPendingPurchase() is not null);
        Server.Faults.IsOffline = false;
        Assert.Equal(before, game.Gems);

        game.SignIn(SignIn("bob"));
        game.Get<StoreUIModel>().Purchase(Pack);
        game.Until(() => game.Gems > before);
        var price = game.Gems - before;
        game.TakeAll();
        game.Settle();
        Assert.Equal(before + price, game.Gems);
        Assert.False(game.Get<IAPManager>().HasUnfulfilled);

        game.SignIn(SignIn("ada"));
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
        player.PlayerId++;
        game.Until(() => record.Step is "verify" or "fulfill");
        game.TakeAll();
        Assert.Equal(before, game.Gems);
        Assert.Equal(0u, player.RevenueCount);

        player.PlayerId = payer;
        game.Settle();
        Assert.True(game.Gems > before);
        Assert.Equal(1u, player.RevenueCount);
    }
}
