/*
 * Plays one device against the test server, then replaces the server's save with one the game
 * cannot read and lets the device log in again. The player must be told once, keep the progress
 * that lies on the device, and leave the server's copy as it is.
 */
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

public sealed class UnreadableProfileTests : ServerTest
{
    private const string FromTheFuture = """{"StorageCommon": [2]}""";

    [Fact]
    public async Task A_save_that_only_a_later_game_can_read_is_left_alone_and_the_player_goes_on()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        var device = StartGame();
        Assert.True(device.Login());
        device.Cook.MaxLevel = 12;
        device.Upload();

        // The same player has been on the same device with a later version of the game.
        await caller.Login(device.Common.DeviceId);
        var version = (await caller.Call<SGetProfile>(new CGetProfile())).Answer.Profile.Version;
        // The update names the version that was just read as the one it replaces, and puts the new
        // save 100 versions ahead of it.
        var later = new CUpdateProfile { OldVersion = version, Profile = new Profile { Json = FromTheFuture, Version = version + 100 } };
        Assert.Equal(ErrorCode.Success, (await caller.Call<SUpdateProfile>(later)).Code);

        var told = new List<string>();
        device.Get<EventManager>().Subscribe<ConfirmWindowEvent>(raised => told.Add(raised.DescString));
        device.Get<AccountManager>().Clear();
        Assert.True(device.Login());
        // Ninety seconds leave room for a second message or another upload, either of which would
        // fail the checks below.
        device.Run(seconds: 90);
        Assert.Single(told);
        Assert.Equal(12, device.Cook.MaxLevel);

        await caller.Login(device.Common.DeviceId);
        Assert.Equal(later.Profile, (await caller.Call<SGetProfile>(new CGetProfile())).Answer.Profile);
    }
}
