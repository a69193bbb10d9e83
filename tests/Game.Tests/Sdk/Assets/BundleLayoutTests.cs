/*
 * Pins how bundle layouts turn names into bundle paths, dependencies, addresses and checksums, and
 * that a manifest with missing sections still parses. The layouts are filled by hand, so no
 * package or server is needed.
 */
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Sdk.Assets.Settings.Layouts;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Tests.Sdk.Assets;

public sealed class BundleLayoutTests : GameTest
{
    [Theory]
    [InlineData(VersionStatus.RELEASE, "https://release/")]
    [InlineData(VersionStatus.LOCAL, "https://beta/")]
    public void Rooms_are_downloaded_by_their_version_code(VersionStatus status, string server)
    {
        Stage.Services.Set(new ConfigurationController { Version = status });
        var layout = new HomeRoomConfigController { ReleaseServer = "https://release/", BetaServer = "https://beta/", ResVersionCode = 3 };
        layout.Add("Rooms/R1", "Item", isShipped: true);
        var room = layout.Add("Rooms/R1", "Room", isShipped: false);
        Assert.Equal(["dummymaterial.ab", "rooms/r1/item.ab"], room.DependenciesBundleNames);
        // The lookup ignores letter case, while the paths made by the layout are in small letters.
        Assert.Same(room, layout.GetRoomResInfoByABPath("rooms/r1/room.AB"));
        // The address is the server chosen by status, then the platform, the version code 3 and
        // the path.
        Assert.Equal(server + "android/3/rooms/r1/room.ab", layout.GetDownLoadUrl(room));
    }

    [Fact]
    public void A_manifest_may_leave_anything_out()
    {
        var manifest = VersionInfo.Parse("""{"ResGroups":{"UI":{}}}""")!;
        Assert.Empty(manifest.GetAssetBundlesByKey("UI"));
        Assert.Empty(manifest.ResPublicLibraryCommits);
    }

    [Fact]
    public void Checksums_come_from_the_first_line_for_the_same_path_and_version()
    {
        var layout = new CookingGameConfigController { ResVersionCode = 3 };
        var map = layout.Add("Map1", "Common/Map1", isShipped: true);
        // The first record has the right path but version 2 and is passed over. The second fits
        // version 3 and wins; the third names the same path in other letters and comes too late.
        layout.RefreshMd5([new("3/common/map1.ab", 2, "old"), new("3/common/map1.ab", 3, "one"), new("3/Common/Map1.ab", 3, "two")]);
        Assert.Equal("one", map.Md5);
        // An empty list must leave a known checksum alone.
        layout.RefreshMd5([]);
        Assert.Equal("one", map.Md5);
    }
}
