/*
 * Damages bundles in the download folder or in the package itself and checks which copy the game
 * falls back on: the program's own, the server's, or none, in which case the player is told. The
 * constructor lays out one build that package and server share. Tests then break files or set
 * server faults, restart with StartAnew and usually run the loading screen. Notices to the player
 * gather in _told.
 */
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Start.Loading;

namespace Quillo.Game.Tests.Sdk.Assets;

/// <summary>Bundles that are cut short, and servers that keep the player waiting.</summary>
public sealed class DamagedContentTests : InstalledGame
{
    private const string Bundle = "ui/a.ab";

    private readonly List<string> _told = [];

    private string Shipped => Path.Combine(Folder("package/android"), Bundle);

    public DamagedContentTests()
    {
        var build = new TestBuild("v1").Add("UI", "UI/A/text.txt", "a1").Add("UI", "UI/B/text.txt", "b1").Add("ConfigRes", "Configs/C/text.txt", "c1");
        build.WritePackage(Folder("package"));
        build.Publish(Folder("server"));
        StartAnew();
        Manager<PackagePatch>.Instance.PatchVersionAfterOverLayInstall();
    }

    [Fact]
    public void The_program_s_own_copy_takes_the_place_of_a_damaged_bundle()
    {
        // Placed while the game runs and met by the next start, which has to delete it and read
        // the package instead.
        var damaged = Downloaded("half a bundle"u8.ToArray());
        StartAnew();
        Assert.Equal("a1", Read());
        Assert.False(File.Exists(damaged));
    }

    /// <summary>A single wrong letter in the first template leaves the window empty.</summary>
    [Fact]
    public void What_is_read_before_all_files_are_checked_is_whole_too()
    {
        var bytes = File.ReadAllBytes(Shipped);
        // The length stays the same, so only the checksum can give the damage away. A last byte of
        // 255 wraps to 0 and is still a wrong one.
        bytes[^1]++;
        Downloaded(bytes);
        StartAnew();
        // Mending comes before the read: it checks the bundle behind this one path without waiting
        // for the rest.
        Manager<ResourcesManager>.Instance.MendFirst("UI/A/text.txt");
        Assert.Equal("a1", Read());
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void Without_a_good_copy_the_loading_screen_fetches_one_or_the_player_is_told(bool isServerThere, bool isCut)
    {
        // The program's own copy is damaged here, so only the server can help. Either half of the
        // file is gone or, with the length unchanged, just its last byte is wrong.
        using (var file = File.OpenWrite(Shipped))
        {
            if (isCut)
                file.SetLength(file.Length / 2);
            file.Seek(-1, SeekOrigin.End);
            file.WriteByte((byte)'?');
        }

        Server.Faults.IsOffline = !isServerThere;
        StartAnew();
        Run(new ContentUpdate().Run());
        // With a server the condition holds at once; without one the notice may come some steps
        // after the loading screen is done.
        Until(() => isServerThere || _told.Count > 0);
        Assert.Equal(isServerThere ? "a1" : null, Read());
        Assert.Equal(isServerThere ? 0 : 1, _told.Count);
    }

    [Fact]
    public void A_second_try_gets_what_could_not_be_had_without_a_network()
    {
        using (var file = File.OpenWrite(Shipped))
            file.SetLength(file.Length / 2);
        Server.Faults.IsOffline = true;
        StartAnew();
        Run(new ContentUpdate().Run());
        Assert.Null(Read());

        // There is no restart between the two runs: the same game has to recover once the network
        // is back.
        Server.Faults.IsOffline = false;
        Manager<VersionManager>.Instance.EndProtect();
        Run(new ContentUpdate().Run());
        Assert.True(Read() == "a1", string.Join('\n', Log.Select(static entry => entry.Text)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_disk_that_takes_nothing_keeps_nobody_from_playing(bool isShipped)
    {
        // When the server's texts equal the shipped ones there is nothing to download, so not a
        // single failed write is allowed. Otherwise both UI bundles are new and a few failures may
        // be reported.
        new TestBuild("v1").Add("UI", "UI/A/text.txt", isShipped ? "a1" : "a2").Add("UI", "UI/B/text.txt", isShipped ? "b1" : "b2").Publish(Folder("server"));
        StartAnew();
        // Done after the start, so the game began with a good folder and loses it before the
        // loading screen runs.
        Directory.Delete(Folder("data/DownLoad"), recursive: true);
        File.WriteAllText(Folder("data/DownLoad"), "in the way");
        var (failures, downloads) = (0, Manager<DownloadManager>.Instance);
        downloads.FileChanged += change => failures += change.Stage == DownloadFileEvent.CannotWrite ? 1 : 0;
        Run(new ContentUpdate().Run());
        Assert.Equal("a1", Read());
        Assert.InRange(failures, 0, isShipped ? 0 : 4);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_only_came_with_the_program_has_to_be_installed_again(bool isGone)
    {
        using (var file = File.OpenWrite(Shipped))
            file.SetLength(file.Length / 2);
        if (isGone)
            File.Delete(Shipped);
        // Neither package nor server has a good copy now, so fetching cannot help and exactly one
        // notice is expected.
        File.Delete(Path.Combine(Folder("server/android/v1"), Bundle));
        StartAnew();
        Run(new ContentUpdate().Run());
        Until(() => _told.Count > 0);
        Assert.Equal(["&key.UI_files_broken"], _told);
    }

    [Fact]
    public void A_server_that_hangs_keeps_nobody_from_playing()
    {
        new TestBuild("v2").Add("UI", "UI/A/text.txt", "a2").Publish(Folder("server"));
        StartAnew();
        // Set after the start, so it is the loading screen that meets the hanging server. The
        // short patience makes it give up after 50 ms and play the shipped text.
        Server.Faults.Hangs = true;
        Run(new ContentUpdate { Patience = TimeSpan.FromMilliseconds(50) }.Run());
        Assert.Equal("a1", Read());

        Server.Faults.Hangs = false;
        StartAnew();
        Run(new ContentUpdate().Run());
        Assert.Equal("a2", Read());
    }

    /// <summary>Puts a file where the server's would be.</summary>
    private string Downloaded(byte[] content)
    {
        var file = Path.Combine(Bundles, Bundle);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
        return file;
    }

    private static string? Read() => Manager<ResourcesManager>.Instance.LoadResource<string>("UI/A/text");

    /// <summary>
    /// Subscribes again after each start. The constructor has already started a game, yet tests
    /// expect a single notice, so a subscription must not outlive its game. _told is not cleared
    /// and adds up over restarts.
    /// </summary>
    private void StartAnew()
    {
        Start();
        Manager<EventManager>.Instance.Subscribe<ConfirmWindowEvent>(raised => _told.Add(raised.DescString));
    }
}
