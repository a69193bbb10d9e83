/*
 * Plays whole update histories against real folders: a package, a server and the data a player
 * keeps. Install swaps the program, publishes the same build and starts the game; LayOut then
 * brings the local manifest in line with that program. LoadVersions fetches the server's manifest,
 * and Update downloads what differs and enters it in the local one. Most tests follow that order,
 * and calling Start alone stands for a restart with the downloads still in place.
 */
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Start.Loading;

namespace Quillo.Game.Tests.Sdk.Assets;

/// <summary>From a new installation over changes on the server to the next program.</summary>
public sealed class ContentUpdateTests : InstalledGame
{
    private static VersionManager Versions => Manager<VersionManager>.Instance;

    private static ResourcesManager Resources => Manager<ResourcesManager>.Instance;

    [Fact]
    public void A_new_installation_reads_what_came_with_the_program()
    {
        Install(Build("v1"));
        // Read before LayOut, since shipped content has to be usable before any manifest was laid
        // out.
        Assert.Equal("a1", Resources.LoadResource<string>("UI/A/text"));
        Assert.True(Manager<PackagePatch>.Instance.IsFirstInstall());
        LayOut();
        // Laying out copies no bundles: shipped ones are read from the package, and the unshipped
        // map stays missing.
        Assert.Empty(Here());
        Assert.False(Manager<PackagePatch>.Instance.IsNeedPatchVersionAfterOverLayInstall());
        Assert.Equal("b1", Resources.LoadResource<string>("UI/B/text"));
        Assert.Null(Resources.LoadResource<string>("Map/M/text"));
        Assert.Equal([true, true, false], new[] { "ui/a.ab", "ui/b.ab", "map/m.ab" }.Select(static name => Versions.IsHere(name)));
    }

    [Fact]
    public void A_changed_bundle_is_found_downloaded_and_used()
    {
        Install(Build("v1"));
        LayOut();
        Assert.Equal("a1", Resources.LoadResource<string>("UI/A/text"));
        // Only the server gets v2. The package still holds a1, so a2 can come from nothing but a
        // download.
        Build("v2", a: "a2").Publish(Folder("server"));

        Assert.True(LoadVersions());
        Assert.Equal("v2", Versions.GetResDesplayVersion());
        Assert.Equal(["ui/a.ab"], Versions.GetUpdateFilesDict("UI").Keys);
        Update("UI");
        Assert.Equal("a2", Resources.LoadResource<string>("UI/A/text"));

        // The restart shows that the update was written to disk: nothing is left to fetch and the
        // text is still a2.
        Start();
        Assert.True(LoadVersions());
        Assert.Empty(Versions.GetUpdateFilesDict("UI"));
        Assert.Equal("a2", Resources.LoadResource<string>("UI/A/text"));
    }

    [Fact]
    public void The_loading_screen_brings_the_content_up_to_date()
    {
        Install(Build("v1"));
        Build("v2", a: "a2").Publish(Folder("server"));
        Run(new ContentUpdate().Run());
        // The first run on a new installation ends with the shipped text although the server
        // already has v2. The run after the restart brings a2.
        Assert.Equal("a1", Resources.LoadResource<string>("UI/A/text"));
        Assert.Contains("only Version.txt exist.", File.ReadAllText(Path.Combine(Bundles, "PatchLog.txt")), StringComparison.Ordinal);

        Start();
        Run(new ContentUpdate().Run());
        Assert.Equal("a2", Resources.LoadResource<string>("UI/A/text"));
        // Only the bundle whose content changed was fetched; the others are the same in both
        // builds.
        Assert.Equal(["ui/a.ab"], Here());

        // The manifest that came with the program knows only the old content.
        Server.Faults.IsOffline = true;
        // The downloaded bundle has to win even though this start never reaches the server.
        Start();
        Run(new ContentUpdate().Run());
        Assert.False(Manager<DownloadManager>.Instance.IsBusy);
        Assert.Equal("a2", Resources.LoadResource<string>("UI/A/text"));
    }

    [Fact]
    public void Texts_of_an_update_are_there_at_once()
    {
        Install(WithText("v1", "old"));
        Assert.Equal("old", Read());
        Run(new ContentUpdate().Run());

        WithText("v2", "new").Publish(Folder("server"));
        Start();
        Assert.Equal("old", Read());
        Run(new ContentUpdate().Run());
        Assert.Equal("new", Read());

        // The new program comes over a downloaded v2. Until the loading screen has run, the
        // download is still what is read; afterwards the newer shipped text takes over.
        Install(WithText("v3", "newest"));
        Assert.Equal("new", Read());
        Run(new ContentUpdate().Run());
        Assert.Equal("newest", Read());

        static TestBuild WithText(string id, string text) =>
            Build(id).Add("UI", "Configs/Cooking/LocaleConfig/locale_en.json", $$"""[{"Key":"key","Value":"{{text}}"}]""");

        static string Read()
        {
            // The configs are loaded anew on every read, so the answer comes from the bundles as
            // they are now and not from an earlier read.
            Manager<LocaleConfigManager>.Instance.InitConfigs();
            return Manager<LocaleConfigManager>.Instance.GetLocalString("key", "en");
        }
    }

    [Fact]
    public void What_did_not_come_with_the_program_is_downloaded_when_somebody_needs_it()
    {
        Install(Build("v1"));
        LayOut();
        Assert.True(LoadVersions());
        // Asking for the whole group leaves out a bundle that never came with the program; it is
        // listed only when asked for by name.
        Assert.Empty(Versions.GetUpdateFilesDict("MapRes"));
        Assert.Equal(["map/m.ab"], Versions.GetUpdateFilesDict("MapRes", "map/m.ab").Keys);
        Update("MapRes", "map/m.ab");
        Assert.Equal("m1", Resources.LoadResource<string>("Map/M/text"));
        Assert.Empty(Versions.GetUpdateFilesDict("MapRes", "map/m.ab"));
    }

    [Fact]
    public void Without_a_server_the_game_goes_on_with_what_is_here()
    {
        Install(Build("v1"));
        LayOut();
        Server.Faults.IsOffline = true;
        Assert.False(LoadVersions());
        Assert.Empty(Versions.GetUpdateFilesDict("UI"));

        // In offline mode loading answers true without a server. Nothing here ends the mode: the
        // game has to notice by itself that the server is back, which the wait below relies on.
        Versions.StartOfflineMode();
        Assert.True(LoadVersions());
        Server.Faults.IsOffline = false;
        Until(() => !Versions.OfflineMode);
        Assert.True(LoadVersions());
        Assert.True(Versions.IsVersionInfoValid());
    }

    /// <summary>"ui/a.ab" changes with the program, "ui/b.ab" does not, and "map/m.ab" was downloaded.</summary>
    [Theory]
    [InlineData("the same program", "v1", "2026.1.0", "a1 b1 m1")]
    [InlineData("the next program", "v2", "2026.1.0", "a2 b1 m1")]
    [InlineData("one that reads other bundles", "v2", "2027.1.0", "a2 b1 -")]
    public void After_an_update_downloads_that_hold_are_kept(string _, string id, string engine, string texts)
    {
        Install(Build("v1"));
        LayOut();
        Assert.True(LoadVersions());
        Update("MapRes", "map/m.ab");

        // In the second case the map has the same content in both builds, so its download is kept.
        // In the third the engine goes from 2026.1.0 to 2027.1.0, and the downloaded map is
        // dropped although its text did not change.
        Install(Build(id, a: id == "v1" ? "a1" : "a2", engine));
        Assert.Equal(id != "v1", Manager<PackagePatch>.Instance.IsNeedPatchVersionAfterOverLayInstall());
        LayOut();
        Assert.Equal(texts, string.Join(' ', new[] { "UI/A/text", "UI/B/text", "Map/M/text" }.Select(path => Resources.LoadResource<string>(path) ?? "-")));
        Assert.Equal(id, Versions.ReadLocal()!.UniqueID);
    }

    /// <summary>
    /// Old is the version a bundle was made with, now the one that reads it. The same major number
    /// is not enough: 2020.3.33 is refused by 2020.3.34, while 2020.3.34f1 is accepted by 2020.4.
    /// An empty version is refused too.
    /// </summary>
    [Theory]
    [InlineData("2019.4.40", "2020.3.34", false)]
    [InlineData("2020.3.33", "2020.3.33", true)]
    [InlineData("2020.3.33", "2020.3.34", false)]
    [InlineData("2020.3.34", "2021.1.0", false)]
    [InlineData("2020.3.34f1", "2020.4", true)]
    [InlineData("", "2020.3.34", false)]
    public void Programs_read_only_bundles_that_were_made_for_their_like(string old, string now, bool reads) =>
        Assert.Equal(reads, EngineVersion.Parse(now).CanRead(EngineVersion.Parse(old)));

    [Fact]
    public void A_broken_manifest_counts_as_none()
    {
        Install(Build("v1"));
        LayOut();
        // An unreadable local manifest has to ask for a new layout, just as a missing one would,
        // and LayOut then replaces it.
        File.WriteAllText(Path.Combine(Bundles, "Version.txt"), "{\"ResGroups\": nonsense");
        Assert.True(Manager<PackagePatch>.Instance.IsNeedPatchVersionAfterOverLayInstall());
        LayOut();
        Assert.Equal("v1", Versions.ReadLocal()!.UniqueID);

        // An answer that is no manifest must end in false and not in an exception.
        File.WriteAllText(Folder("server/android/Version.1.txt"), "<html>");
        Assert.False(LoadVersions());
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_plays_what_came_with_it()
    {
        // A plain file takes the name of the download folder, so no folder can be made there. It
        // has to be in place before Install, which starts the game.
        Directory.CreateDirectory(Folder("data"));
        File.WriteAllText(Folder("data/DownLoad"), "in the way");
        Install(Build("v1"));
        var notices = new List<string>();
        Manager<EventManager>.Instance.Subscribe<ConfirmWindowEvent>(notice => notices.Add(notice.DescString));
        Run(new ContentUpdate().Run());
        Assert.Empty(notices);
        Assert.Equal("a1", Resources.LoadResource<string>("UI/A/text"));
    }

    /// <summary>Earlier programs copied theirs into the bundle folder, which takes room for nothing.</summary>
    [Fact]
    public void An_update_leaves_no_copy_of_what_comes_with_the_program()
    {
        Install(Build("v1"));
        LayOut();
        // v2 changes only ui/a.ab, so this copy equals what the new package ships. LayOut has to
        // delete it, and the text must still be read from the package.
        Directory.CreateDirectory(Path.Combine(Bundles, "ui"));
        File.Copy(Folder("package/android/ui/b.ab"), Path.Combine(Bundles, "ui/b.ab"));
        Install(Build("v2", a: "a2"));
        LayOut();
        Assert.Empty(Here());
        Assert.Equal("b1", Resources.LoadResource<string>("UI/B/text"));
    }

    /// <summary>
    /// With the default text two builds differ only in their id. Passing another text for a changes
    /// ui/a.ab and no other bundle.
    /// </summary>
    private static TestBuild Build(string id, string a = "a1", string engine = "2026.1.0") => new TestBuild(id, engine)
        .Add("UI", "UI/A/text.txt", a)
        .Add("UI", "UI/B/text.txt", "b1")
        .Add("ConfigRes", "Configs/C/text.txt", "c1")
        .Add("MapRes", "Map/M/text.txt", "m1", isShipped: false);

    /// <summary>
    /// The game ends before its package is deleted and written again. The data folder is not
    /// touched, so downloads and the local manifest outlive the change of program as they do for a
    /// player.
    /// </summary>
    private void Install(TestBuild build)
    {
        End();
        if (Directory.Exists(Folder("package")))
            Directory.Delete(Folder("package"), recursive: true);
        build.WritePackage(Folder("package"));
        build.Publish(Folder("server"));
        Start();
    }

    private void LayOut() => Manager<PackagePatch>.Instance.PatchVersionAfterOverLayInstall();

    private bool LoadVersions()
    {
        // Null means that no answer has come yet, which keeps a false answer apart from a missing
        // one.
        bool? answer = null;
        Versions.LoadVersionFile(loaded => answer = loaded);
        Until(() => answer is not null);
        return answer!.Value;
    }

    private void Update(string group, string? bundle = null)
    {
        // Each file is entered in the local manifest when its download ends; otherwise the next
        // comparison would list it again. Without a bundle name the whole group is compared.
        foreach (var (name, md5) in Versions.GetUpdateFilesDict(group, bundle))
            Manager<DownloadManager>.Instance.DownloadInSeconds(name, md5, _ => Versions.RefreshRemoteToLocal([name]));
        Until(() => !Manager<DownloadManager>.Instance.IsBusy);
    }

    /// <summary>
    /// Slashes are made alike and the names sorted, so the lists compare equal on every platform.
    /// </summary>
    private IEnumerable<string> Here() => Directory.EnumerateFiles(Bundles, "*.ab", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(Bundles, file).Replace('\\', '/'))
        .Order();
}
