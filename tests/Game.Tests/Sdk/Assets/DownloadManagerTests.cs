/*
 * Downloads one bundle of about a million bytes under many faults and checks result, reported
 * stages, final file and the part left for later. StartGame loads both manifests before any fault
 * is set; Prepare then spoils the disk or the server, and Ask or Download requests the file.
 * Callbacks fill _ends and file messages fill _stages, both compared as whole lists, so that a
 * doubled or missing report shows. The start events sent to analytics tell how often and from
 * which byte the server was asked.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Versions;

namespace Quillo.Game.Tests.Sdk.Assets;

public sealed class DownloadManagerTests : InstalledGame
{
    private const string Name = "ui/big.ab";

    private readonly List<string> _stages = [];
    private readonly List<DownloadResult> _ends = [];
    /// <summary>
    /// Taken from the local manifest by StartGame, so Ask works only after that.
    /// </summary>
    private string _md5 = "";

    private string Target => Path.Combine(Bundles, Name);

    private string Part => Target + ".temp";

    private static DownloadManager Downloads => Manager<DownloadManager>.Instance;

    public DownloadManagerTests()
    {
        // The size gives a cut at 60 % a part of about 600,000 bytes. The tolerance of 200 allows
        // for what the bundle holds besides the text.
        var build = new TestBuild("v1").Add("UI", "UI/Big/text.txt", new string('x', 1_000_000)).Add("UI", "UI/Small/text.txt", "small");
        build.WritePackage(Folder("package"));
        build.Publish(Folder("server"));
        StartGame();
    }

    /// <summary>Each file is tried four times; what arrived of it stays for later.</summary>
    [Theory]
    [InlineData("all is well", DownloadResult.Success, "finish", 0)]
    [InlineData("a part was here", DownloadResult.Success, "finish", 0)]
    [InlineData("all of it was here", DownloadResult.Success, "finish", 0)]
    [InlineData("another file was here", DownloadResult.Success, "finish finish", 0)]
    [InlineData("wrong checksum", DownloadResult.Md5Error, "finish finish finish finish", 0)]
    [InlineData("no such file", DownloadResult.Failed, "", 0)]
    [InlineData("server gone", DownloadResult.ServerUnreachable, "", 0)]
    [InlineData("cut at 60 %", DownloadResult.ServerUnreachable, "", 600_000)]
    [InlineData("no room beside the save", DownloadResult.Failed, "DiskFullException DiskFullException DiskFullException DiskFullException", 0)]
    [InlineData("disk full, which gives its part back", DownloadResult.Success, "DiskFullException finish", 0)]
    [InlineData("folder not writable", DownloadResult.Failed, "IOException IOException IOException IOException", 0)]
    public void A_download_ends_once_and_with_the_truth(string line, DownloadResult result, string stages, int left)
    {
        // The case needs /dev/full, which other systems lack; there it passes without testing
        // anything.
        if (line.StartsWith("disk full", StringComparison.Ordinal) && !OperatingSystem.IsLinux())
            return;

        Prepare(line);
        var download = Download();
        // Ten more steps give a second callback or a late stage the chance to show up.
        Host.Run(10);
        Assert.Equal([result], _ends);
        Assert.Equal(result, download.Result);
        Assert.Equal(stages, string.Join(' ', _stages));
        // After a failure the checksum has to be null, which means that nothing may lie under the
        // final name.
        Assert.Equal(result == DownloadResult.Success ? _md5 : null, AssetUtils.BuildFileMd5(Target));
        Assert.Equal(left, File.Exists(Part) ? new FileInfo(Part).Length : 0, tolerance: 200);
        Assert.False(Downloads.IsBusy);
    }

    [Fact]
    public void After_a_restart_a_download_goes_on_where_it_was_cut()
    {
        Prepare("cut at 60 %");
        Download();
        // What the cut download left behind, to be compared with where the next one begins.
        var held = new FileInfo(Part).Length;
        Server.Faults.CutsAt = null;

        StartGame();
        Assert.Equal(DownloadResult.Success, Download().Result);
        // The second parameter of the start event is the number of bytes already held. One event
        // with that number proves a single request that did not begin at zero.
        Assert.Equal([held.ToString()], Started().Select(begun => begun.Parameters[1]));
        Assert.Equal(_md5, AssetUtils.BuildFileMd5(Target));
    }

    [Fact]
    public void Whoever_asks_for_a_file_on_its_way_gets_the_same_file()
    {
        // Two ask before the first step and one after it. All three get a callback, but only one
        // request is made.
        var first = Ask();
        var second = Ask();
        Host.Step();
        var third = Ask();
        Until(() => !Downloads.IsBusy);
        Assert.Equal([DownloadResult.Success, DownloadResult.Success, DownloadResult.Success], _ends);
        Assert.All([first, second, third], download => Assert.Equal((true, 1f), (download.IsFinished, download.CurrProgress)));
        Assert.Single(Started());
    }

    /// <summary>The one before them may have begun when there was no network, and be at its last try.</summary>
    [Fact]
    public void Whoever_joins_a_download_has_all_tries()
    {
        (Server.Faults.Spoils, Server.Faults.BytesPerSecond) = (true, 5_000_000);
        var first = Ask();
        // Waits for the fourth and last try to be under way. At 5 MB a second the file takes about
        // 0.2 seconds, which leaves time to join it. Alone, the first would now end with a
        // checksum error; the second brings new tries, and both succeed.
        Until(() => Started().Count() == 4 && first.DownloadedSize > 0);
        Server.Faults.Spoils = false;
        var second = Ask();
        Until(() => second.IsFinished);
        Assert.Equal([DownloadResult.Success, DownloadResult.Success], _ends);
    }

    /// <summary>A restaurant comes in several files, and the player hears of the one that is missing.</summary>
    [Fact]
    public void A_file_that_comes_later_does_not_hide_that_another_one_found_no_room()
    {
        Prepare("no room beside the save");
        Download();
        // The small file fits in the room that was too little for the big one. Its success must
        // not clear the sign that the disk was full.
        var small = Downloads.DownloadInSeconds("ui/small.ab", Manager<VersionManager>.Instance.LocalVersionFile.GetAssetBundleMd5("UI", "ui/small.ab"));
        Until(() => small.IsFinished);
        Assert.Equal((DownloadResult.Success, true), (small.Result, Downloads.IsDiskFull));

        // The big file now fails for another reason, and that does clear it.
        Prepare("server gone");
        Download();
        Assert.False(Downloads.IsDiskFull);
    }

    [Fact]
    public void An_abort_ends_all_downloads_and_the_next_one_goes_on()
    {
        Server.Faults.BytesPerSecond = 2_000_000;
        // With one download at a time the small file has to wait, so the abort meets one that runs
        // and one that has not begun.
        Downloads.SetMaxDownloadsCount(1);
        var running = Ask();
        var waiting = Downloads.DownloadInSeconds("ui/small.ab", "", end => _ends.Add(end.Result));
        Until(() => running.DownloadedSize > 0);
        Downloads.AbortAllDownloadTask();
        // Asked for right after the abort, without a step between, so the new download must not be
        // taken for the aborted one.
        var next = Ask();
        Until(() => next.DownloadedSize > 0);
        Assert.Equal([DownloadResult.ForceAbort, DownloadResult.ForceAbort], _ends);
        Assert.Equal((DownloadResult.ForceAbort, DownloadResult.ForceAbort), (running.Result, waiting.Result));

        Server.Faults.BytesPerSecond = 0;
        Until(() => next.IsFinished);
        Assert.Equal(DownloadResult.Success, next.Result);
        // A start from zero would mean that the part from before the abort was thrown away.
        Assert.NotEqual("0", Started().Last().Parameters[1]);
    }

    [Theory]
    [InlineData("../../../outside.ab")]
    [InlineData("/tmp/outside.ab")]
    [InlineData("..\\..\\..\\outside.ab")]
    [InlineData("ui/../../../../outside.ab")]
    [InlineData("")]
    public void No_name_leads_out_of_the_bundle_folder(string name)
    {
        // Covers relative, absolute and empty names. Backslashes have to be refused even where the
        // system takes them for ordinary letters. No start event means that the name was turned
        // down before any request.
        var download = Downloads.DownloadInSeconds("f", name, "", null, null);
        Until(() => download.IsFinished);
        Assert.Equal(DownloadResult.Failed, download.Result);
        Assert.Empty(Started());
    }

    [Theory]
    [InlineData("a_b_c_7_0123abcd.ab", ActivityResType.Activity, "a/b/c.ab", "activities/f/a_b_c_7_0123abcd.ab")]
    [InlineData("xmas_icons_2_0123abcd.ab", ActivityResType.Bundle, "xmas/icons.ab", "bundles/f/xmas_icons_2_0123abcd.ab")]
    public void Files_of_events_carry_their_place_and_checksum_in_their_name(string name, ActivityResType type, string file, string address)
    {
        // The last piece of the name is the checksum and the number before it is dropped; the rest
        // becomes the path, so a_b_c_7_0123abcd.ab gives a/b/c.ab. The address keeps the full
        // name, and the type picks its folder.
        var download = Downloads.DownloadInSeconds("f", name, type);
        Assert.Equal((file, "0123abcd", $"{Server.Address}android/{address}"), (download.FileName, download.FileMd5, download.Url));
        Until(() => download.IsFinished);
    }

    [Fact]
    public void A_file_of_nobody_fails_without_a_request()
    {
        // This type has no folder on the server, so the address stays empty and the download
        // fails.
        var download = Downloads.DownloadInSeconds("f", "a_b_c_7_0123abcd.ab", ActivityResType.Non);
        Until(() => download.IsFinished);
        Assert.Equal((DownloadResult.Failed, ""), (download.Result, download.Url));
        Assert.Empty(Started());
    }

    /// <summary>
    /// Called again by a test, it stands for a restart: the files stay, the managers are new. The
    /// remote manifest is awaited here, so a fault set later by Prepare hits the download and not
    /// the manifest.
    /// </summary>
    private void StartGame()
    {
        Start();
        _md5 = Manager<VersionManager>.Instance.LocalVersionFile.GetAssetBundleMd5("UI", Name);
        Manager<VersionManager>.Instance.LoadVersionFile(static _ => { });
        Until(() => Manager<VersionManager>.Instance.RemoteVersionFile is not null);
        Downloads.FileChanged += message => _stages.Add(message.Stage);
    }

    private void Prepare(string line)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Target)!);
        var file = File.ReadAllBytes(Folder("server/android/v1/" + Name));
        switch (line)
        {
            case "a part was here":
                // These 4000 bytes are right, so the download can go on behind them and finishes
                // at the first try.
                File.WriteAllBytes(Part, file[..4000]);
                break;
            case "all of it was here":
                File.WriteAllBytes(Part, file);
                break;
            case "another file was here":
                // Going on behind wrong bytes gives a wrong checksum, so a second try from the
                // beginning is needed. That is why two finishes are expected.
                File.WriteAllText(Part, "something else");
                break;
            case "wrong checksum":
                Server.Faults.Spoils = true;
                break;
            case "no such file":
                File.Delete(Folder("server/android/v1/" + Name));
                break;
            case "server gone":
                Server.Faults.IsOffline = true;
                break;
            case "cut at 60 %":
                Server.Faults.CutsAt = 0.6;
                break;
            case "no room beside the save":
                // About 500,000 bytes are left beyond the room kept for saves, too few for a file
                // twice that size.
                Downloads.RoomIn = _ => DownloadManager.RoomForSaves + (file.Length / 2);
                break;
            case "disk full, which gives its part back":
                // Every write to /dev/full fails for lack of space. Once the first try has given
                // the part back, the link is gone and the second try writes an ordinary file.
                File.CreateSymbolicLink(Part, "/dev/full");
                break;
            case "folder not writable":
                // A folder under the part's name cannot be opened as a file, so each of the four
                // tries ends in an IOException.
                Directory.CreateDirectory(Part);
                break;
        }
    }

    private static IEnumerable<CommonGameEvent> Started() => Manager<BIManager>.Instance.CommonEvents
        .Where(sent => sent.Type == CommonGameEventType.COMMON_GAME_EVENT_TYPE_DOWNLOAD_FILE_START);

    private DownloadInfo Download()
    {
        var download = Ask();
        Until(() => download.IsFinished);
        return download;
    }

    /// <summary>
    /// Returns at once; the download moves on only while the game is stepped. Every call adds a
    /// callback of its own, even when it joins a running download.
    /// </summary>
    private DownloadInfo Ask() => Downloads.DownloadInSeconds(Name, _md5, end => _ends.Add(end.Result));
}
