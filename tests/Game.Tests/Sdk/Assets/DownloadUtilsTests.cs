/*
 * Downloads two map bundles through DownloadUtils with the test class itself as the listener, and
 * checks that the listener hears one ending, or that the player gets one notice instead. Each case
 * sets its fault first, clears what was heard and then runs the download.
 */
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;

namespace Quillo.Game.Tests.Sdk.Assets;

/// <summary>Whoever shows a download hears how it goes and, once, how it ends.</summary>
public sealed class DownloadUtilsTests : InstalledGame, DownloadingListener
{
    private readonly List<string> _heard = [];
    private float _progress;

    public DownloadUtilsTests()
    {
        var build = new TestBuild("v1").Add("MapRes", "Map/A/text.txt", "a", isShipped: false).Add("MapRes", "Map/B/text.txt", "b", isShipped: false);
        build.WritePackage(Folder("package"));
        build.Publish(Folder("server"));
        Start();
    }

    [Theory]
    [InlineData("all is well", "finished")]
    [InlineData("all of it is here", "finished")]
    [InlineData("a file is missing", "failed")]
    [InlineData("no server", "no manifest")]
    [InlineData("no network", "")]
    public void A_download_of_several_files_ends_once(string line, string heard)
    {
        // Neither bundle is shipped, so both really have to be fetched.
        var files = Manager<VersionManager>.Instance.LocalVersionFile.ResGroups["MapRes"].AssetBundles.ToDictionary(file => file.Key, file => file.Value.Md5!);
        // A first full run puts the files on disk. What it reported is cleared below, and the
        // second run has to report its end although nothing is left to fetch.
        if (line == "all of it is here")
            Run(DownloadUtils.DownloadRes(this, files, "map"));
        else if (line == "a file is missing")
            File.Delete(Folder("server/android/v1/map/b.ab"));
        else if (line == "no server")
            Server.Faults.IsOffline = true;
        else if (line == "no network")
            Manager<Reachability>.Instance.Status = NetworkStatus.NoNetwork;
        _heard.Clear();

        var notices = 0;
        // Subscribed after the preparation, so only notices of the tested run count.
        Manager<EventManager>.Instance.Subscribe<ConfirmWindowEvent>(_ => notices++);
        Run(DownloadUtils.DownloadRes(this, files, "map"));
        // A few more steps would bring out a second ending.
        Host.Run(5);
        Assert.Equal(heard, string.Join(' ', _heard));
        // Without a network the listener hears nothing at all, and one confirm window takes the
        // place of its calls.
        Assert.Equal(heard.Length == 0 ? 1 : 0, notices);
        if (line == "all is well")
            Assert.Equal(1, _progress);
        // However the download ended, no task may be left behind.
        Assert.False(Manager<MapDownloadMgr>.Instance.HaveTask);
    }

    void DownloadingListener.OnDownloadVersionFileFailed() => _heard.Add("no manifest");

    void DownloadingListener.OnDownloadResFailed() => _heard.Add("failed");

    void DownloadingListener.OnDownloadFinished() => _heard.Add("finished");

    /// <summary>
    /// Only the last value is kept; after a success it has to be exactly 1.
    /// </summary>
    void DownloadingListener.OnDownloading(float progress) => _progress = progress;
}
