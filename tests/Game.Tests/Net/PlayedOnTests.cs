/*
 * Plays the whole game by script against a server that can be made to fail, and checks that the
 * player gets on regardless. _server.Faults sets what goes wrong, Play and Host move the game
 * along, and WaitForUpload tells when the save has reached the server after all. In the purchase
 * test the fault is set by TakeMoney, in the middle of the payment.
 */
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Store;
using Quillo.Game.Store.Payments;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Protocol;
using Quillo.Server;
using Quillo.Server.Api;
using Quillo.Services.Store;

namespace Quillo.Game.Tests.Net;

/// <summary>Whatever becomes of the server, the player goes on, and what was played gets there in the end.</summary>
public sealed class PlayedOnTests : WholeGameTest, IAsyncLifetime
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("played-on");
    private readonly LocalServer _server;

    public PlayedOnTests()
    {
        // The server reads the game's clock, so time that a test skips passes for both.
        _server = new LocalServer(files: null, new ApiSetup(Path.Combine(_folder.FullName, "game.db"), static () => "secret", () => Stage.Time.UtcNow));
        // Address is read before the server is started, so it must be settled when the server is
        // constructed.
        Stage.Services.Set(new ServerAccess(_server.Address.TrimEnd('/'), "secret"));
        Stage.Services.Set<IStorePlatform>(new StreetTill(_folder.FullName) { AskForMoney = TakeMoney });
    }

    public Task InitializeAsync() => _server.StartAsync();

    async Task IAsyncLifetime.DisposeAsync()
    {
        // The server goes first, because its database lies in the folder.
        await _server.DisposeAsync();
        _folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData(ServerFault.Offline)]
    [InlineData(ServerFault.Hung)]
    [InlineData(ServerFault.Cut)]
    [InlineData(ServerFault.Spoilt)]
    public void A_game_that_begins_without_a_server_finds_it_later(ServerFault fault)
    {
        // Set before the first frame, so that the game can't log in while it starts. The check
        // below makes sure that it hasn't.
        _server.Faults.Set(fault);
        Play("until Login/PlayButton 1000\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 2000\nlevel 1011\nwait 300\nend won");
        Assert.False(Manager<AccountManager>.Instance.HasLogin);
        _server.Faults.Set(ServerFault.None);
        WaitForUpload();
    }

    [Theory]
    [InlineData(ErrorCode.TokenExpireError)]
    [InlineData(ErrorCode.ServerMaintainingError)]
    [InlineData(ErrorCode.ProfileNotExistsError)]
    public void A_level_goes_on_when_the_server_refuses_an_upload(ErrorCode code)
    {
        Play("until Login/PlayButton 1000\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 2000\nlevel 1011\nwait 300");
        // The first save has to be through before the refusal is set. Otherwise the refusal could
        // hit that upload and not one made during the level.
        WaitForUpload();
        _server.Faults.Refuse(nameof(CUpdateProfile), code);
        Play("set 1001 100\nwait 2000\nend won\nset 1001 200");
        WaitForUpload();
    }

    /// <summary>The player is told in time that it is on its way, and reads at home what has come.</summary>
    [Fact]
    public void What_was_paid_counts_in_a_level_and_is_served_at_home()
    {
        Play("until Login/PlayButton 1000\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 2000\nwait 60");
        Manager<StoreUIModel>.Instance.Purchase(3);
        Host.Run(60);
        // The server has been silent since the payment. These seconds bring up the notice that the
        // script waits for.
        Leap(seconds: 50);
        Play("until Notice/notice\nwait 60\ntap notice/ButtonObject/RetryButton\ngone Notice/notice\nlevel 1011\nwait 300");

        // Taken while the server is still silent, so the purchase isn't in it yet. With 100 gems
        // here, the wait below ends at exactly 380.
        var gems = Manager<DiamondModel>.Instance.DiamondNumber;
        _server.Faults.Set(ServerFault.None);
        Leap(seconds: 20);
        Host.Await(() => Manager<DiamondModel>.Instance.DiamondNumber == gems + 280);
        Host.Run(60);
        // The gems are there already, but the window must not break into the level. It opens after
        // the travel home.
        Assert.Null(Manager<UIManager>.Instance.GetOpenedWindowByPath<UIWindow>("Common/shopPurchase"));
        Play("travel 1\nuntil shopPurchase/Main/Button 1000");
    }

    /// <summary>In frames of a second.</summary>
    private void Leap(int seconds)
    {
        for (var second = 0; second < seconds; second++)
            Host.Step(1);
    }

    /// <summary>Just then, the server stops answering.</summary>
    private void TakeMoney(ShopConfig product, string price, Action<PurchaseFailureReason?> answered)
    {
        // The fault must come before the answer, as the game turns to the server once it hears
        // that the payment went through. No failure reason means that it did.
        _server.Faults.Set(ServerFault.Hung);
        answered(null);
    }

    /// <summary>
    /// A version above zero rules out a game that has nothing due only because it has saved nothing
    /// yet.
    /// </summary>
    private void WaitForUpload() =>
        Host.Await(static () => Manager<StorageManager>.Instance.Versions is { IsUploadDue: false, LocalVersion: > 0 });
}
