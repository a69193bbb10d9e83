/*
 * Installs a game whose package holds room 1 alone, while the server also has room 2 and the
 * bundles of restaurant 2, and checks how missing files are noticed and fetched. The constructor
 * builds version v1, writes it both as package and as server folder, and starts the game, so the
 * tests share one starting point. They then fetch through ContentUpdate or AutoResDownloader, or
 * copy bundles by hand, and look at the readiness that the game reports.
 */
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Start.Loading;
using Quillo.Game.Systems;
using Quillo.Game.Tests.Sdk.Assets;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Tests.World;

/// <summary>A game that came without its second room and without its second restaurant.</summary>
public sealed class MissingFilesTests : InstalledGame
{
    /// <summary>
    /// Each folder becomes one bundle, named in lower case with .ab behind it: UI/Cooking/Map2 is
    /// ui/cooking/map2.ab.
    /// </summary>
    private static readonly string[] Restaurant =
        ["UI/Cooking/Map2", "Audios/BGM/bgm_map2", "SpriteAtlas/Cooking/Map2GameAtlas", "SpriteAtlas/Cooking/Map2Atlas"];

    public MissingFilesTests()
    {
        var build = Build("v1", "a room");
        build.WritePackage(Folder("package"));
        build.Publish(Folder("server"));
        Start();
        Manager<PackagePatch>.Instance.PatchVersionAfterOverLayInstall();
    }

    /// <summary>
    /// Only room 1 is marked as shipped, so the package lacks room 2 and the restaurant though the
    /// server gets them. Another text gives the room bundles other bytes, which lets a test tell v2
    /// from v1.
    /// </summary>
    private static TestBuild Build(string id, string text)
    {
        var build = new TestBuild(id).Add("Data", "configs/home/chapter.json", """[{"id":1,"Rooms":[1,2],"Chapter_Type":1}]""");
        foreach (var room in new[] { 1, 2 })
        {
            foreach (var folder in new[] { "Prefabs/Room", "Configs/Room" })
                build.Add("Scene", $"RoomRes/{folder}/Room{room}/text", text, isShipped: room == 1);
            build.Add("Scene", $"Audios/RoomBGM/Room{room}/text", "its music", isShipped: room == 1);
        }

        foreach (var folder in Restaurant)
            build.Add("MapRes", folder + "/text", "a restaurant", isShipped: false);
        return build;
    }

    [Fact]
    public void The_first_run_gets_a_room_as_the_server_has_it_now()
    {
        new DataVisiter().ToGlobal();
        new LevelResVisiter().ToGlobal();
        // Published after the game has started on v1, so equal bytes at the end prove that GetRoom
        // took the newer file.
        Build("v2", "a newer room").Publish(Folder("server"));
        const string Room = "roomres/prefabs/room/room2.ab";
        Manager<VersionManager>.Instance.StartProtect();
        Run(new ContentUpdate().GetRoom(2));
        Assert.True(LevelResVisiter.IsRoomResReady(2));
        Assert.Equal(File.ReadAllBytes(Path.Combine(Folder("server"), "android/v2", Room)), File.ReadAllBytes(Path.Combine(Bundles, Room)));
    }

    [Fact]
    public void The_player_comes_home_to_the_newest_room_that_can_be_entered()
    {
        new DataVisiter().ToGlobal();
        new LevelResVisiter().ToGlobal();
        var home = Manager<StorageManager>.Instance.GetStorage<StorageMain>().HomeData;
        (home.CurrentChapter, home.CurrentRoom) = (1, 2);
        // Room 2 is saved as the current one but is not on disk: home falls back to room 1, while
        // GetWantedRoomId still leads to room 2.
        var rooms = new LevelManager();
        rooms.InitStorageAndOpenLevel();
        Assert.Equal(1, rooms.GetHomeRoomId());

        // The general update leaves room 2 missing, and so does a download without a server. Only
        // the second GetRoom moves home from 1 to 2.
        Run(new ContentUpdate().Run());
        Server.Faults.IsOffline = true;
        Run(new ContentUpdate().GetRoom(rooms.GetWantedRoomId()));
        Assert.Equal(1, rooms.GetHomeRoomId());

        Server.Faults.IsOffline = false;
        Run(new ContentUpdate().GetRoom(rooms.GetWantedRoomId()));
        Assert.Equal(2, rooms.GetHomeRoomId());
    }

    [Fact]
    public void The_files_of_the_next_room_and_its_restaurant_come_behind_the_players_back()
    {
        new LevelResVisiter().ToGlobal();
        new DownloadRecorder().ToGlobal();
        new CoroutineManager().ToGlobal();
        Run(new ContentUpdate().Run());
        // The download goes on in the background, so the test has to poll until both the room and
        // the restaurant are ready.
        Manager<AutoResDownloader>.Instance.TryRoomEnterQueue(2, mapId: 2);
        Until(static () => LevelResVisiter.IsRoomResReady(2) && LevelResVisiter.IsCookingResReady(2));
    }

    [Fact]
    public void A_restaurant_is_here_when_the_last_of_its_files_is()
    {
        var restaurant = new RestaurantModel(new WorldMapConfig { MapId = 2 }, [], [], worldId: 1);
        // The state is read before each copy, with 0, 1, 2 and 3 of the four bundles in place, and
        // has to change with the fourth.
        foreach (var folder in Restaurant)
        {
            Assert.Equal(DownloadContentState.NeedDownload, restaurant.RestauResState);
            Download(folder.ToLowerInvariant() + ".ab");
        }

        Assert.Equal(DownloadContentState.Downloaded, restaurant.RestauResState);
    }

    /// <summary>
    /// Copies a bundle without the downloader. The target folder is made first because File.Copy
    /// does not create it; a bundle that is already there would make the copy throw.
    /// </summary>
    private void Download(string bundle)
    {
        var file = Path.Combine(Bundles, bundle);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Copy(Path.Combine(Folder("server/android/v1"), bundle), file);
    }
}
