using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Protocol;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Game.Tests.Net;

/// <summary>Whatever becomes of the server, the player goes on, and what was played gets there in the end.</summary>
public sealed class PlayedOnTests : WholeGameTest, IAsyncLifetime
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("played-on");
    private readonly LocalServer _server;

    public PlayedOnTests()
    {
        _server = new LocalServer(files: null, new ApiSetup(Path.Combine(_folder.FullName, "game.db"), static () => "secret", () => Stage.Time.UtcNow));
        Stage.Services.Set(new ServerAccess(_server.Address.TrimEnd('/'), "secret"));
    }

    public Task InitializeAsync() => _server.StartAsync();

    async Task IAsyncLifetime.DisposeAsync()
    {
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
        WaitForUpload();
        _server.Faults.Refuse(nameof(CUpdateProfile), code);
        Play("set 1001 100\nwait 2000\nend won\nset 1001 200");
        WaitForUpload();
    }

    private void WaitForUpload() =>
        Host.Await(static () => Manager<StorageManager>.Instance.Versions is { IsUploadDue: false, LocalVersion: > 0 });
}
