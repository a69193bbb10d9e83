/*
 * Checks what the game learns from its device and surroundings: the back key, the system version,
 * the installation's id and secrets, the server address and the network. Key presses and retries
 * take effect only while the host runs frames, so each test acts, runs some frames and then
 * compares.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Start.Subsystems;
using Quillo.Game.Systems;

namespace Quillo.Game.Tests.Sdk.Core;

public sealed class DeviceTests : GameTest
{
    [Fact]
    public void The_back_key_calls_all_in_their_order()
    {
        var calls = "";
        var device = Manager<Device>.Instance;
        // Kept in a variable because removal needs the same delegate again.
        Action second = () => calls += "2";
        device.AddBackButtonCallback(() => calls += "1");
        device.AddBackButtonCallback(second);
        Stage.Keys.Press("Escape");
        Host.Run(2);
        Assert.Equal("12", calls);

        device.RemoveBackButtonCallback(second);
        Stage.Keys.Press("Escape");
        Host.Run(2);
        // The second press adds only "1" to the "12" of the first.
        Assert.Equal("121", calls);
    }

    [Fact]
    public void The_back_key_waits_like_a_tap_while_something_is_under_way()
    {
        var calls = 0;
        Manager<Device>.Instance.AddBackButtonCallback(() => calls++);
        Stage.Pointer.Locks.Hold(this);
        Stage.Keys.Press("Escape");
        Host.Run(2);
        Assert.Equal(0, calls);

        // The press made under the lock is dropped and not saved up: after the release and a new
        // press the count is 1, not 2.
        Stage.Pointer.Locks.Release(this);
        Stage.Keys.Press("Escape");
        Host.Run(2);
        Assert.Equal(1, calls);
    }

    /// <summary>
    /// The first number in the name is the main version and the one after its dot the secondary. A
    /// missing part counts as 0, so "Darwin 23" gives 23 and 0.
    /// </summary>
    [Theory]
    [InlineData("Linux 6.8.0-45-generic", 6, 8)]
    [InlineData("Microsoft Windows 10.0.22631", 10, 0)]
    [InlineData("Darwin 23", 23, 0)]
    [InlineData("unknown", 0, 0)]
    public void The_version_of_the_system_is_in_its_name(string name, int main, int secondary) =>
        Assert.Equal((main, secondary), DeviceHelper.ParseOSVersion(name));

    [Fact]
    public void An_installation_has_keys_of_its_own_and_an_id_that_stays()
    {
        var secret = ConfigurationController.Instance.APIServerSecret;
        var id = DeviceHelper.GetDeviceId();
        Assert.Equal(32, secret.Length);
        Assert.NotEqual(secret, id);
        Assert.Equal(id, Save<StorageCommon>().DeviceId);

        // Empty preferences and new secrets act like another installation. The API secret changes
        // with them, but the id stays, because it is kept in the save.
        Stage.Services.Set(new PreferenceStore());
        Stage.Services.Set(new InstallationSecrets());
        Assert.NotEqual(secret, ConfigurationController.Instance.APIServerSecret);
        Assert.Equal(id, DeviceHelper.GetDeviceId());
    }

    [Theory]
    [InlineData(VersionStatus.RELEASE, "http://release")]
    [InlineData(VersionStatus.DEBUG, "http://beta")]
    [InlineData(VersionStatus.LOCAL, "http://beta")]
    public void Only_a_release_talks_to_the_players_server(VersionStatus version, string expected)
    {
        var settings = new ConfigurationController { Version = version, Release = new("http://release"), Beta = new("http://beta") };
        Assert.Equal(expected, settings.APIServerURL);
        // The timeout is not set above, so this is its default.
        Assert.Equal(15, settings.APIServerTimeout);
    }

    [Fact]
    public void A_game_that_starts_without_a_network_looks_for_it_until_the_server_answers()
    {
        ExpectsProblems = true;
        new CoroutineManager().ToGlobal();
        var reachability = Manager<Reachability>.Instance;
        reachability.Status = NetworkStatus.NoNetwork;
        var network = new NetworkSubSystem();
        network.Init();
        // About seven seconds of frames, in which UseNetwork must stay false.
        Host.Run(400);
        Assert.False(network.UseNetwork);

        // There is no server yet, so that the first tries fail.
        reachability.Status = NetworkStatus.Wifi;
        Host.Run(400);
        Assert.False(network.UseNetwork);
        // Offline mode lets a try succeed without a server. Init is not called again, so the tries
        // must still be going on.
        Manager<VersionManager>.Instance.OfflineMode = true;
        Host.Run(400);
        Assert.True(network.UseNetwork);
    }
}
