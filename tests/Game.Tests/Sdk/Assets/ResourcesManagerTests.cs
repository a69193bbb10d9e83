/*
 * Checks how ResourcesManager finds things in bundles, and how long the bundles stay open. Each
 * test describes its content with TestBuild and passes it to Install, which writes the package and
 * starts the game on it. Time passes only as the host steps frames, so the tests move it on with
 * Seconds.
 */
using Quillo.Engine.Audio;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Drawing;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Bundles;

namespace Quillo.Game.Tests.Sdk.Assets;

public sealed class ResourcesManagerTests : InstalledGame
{
    private static ResourcesManager Resources => Manager<ResourcesManager>.Instance;

    /// <summary>
    /// Usable only after Install, since Start is what calls UseBundles. It is looked up on each use
    /// and so follows a restart.
    /// </summary>
    private static BundleAssets Bundle => Resources.Bundles!;

    [Fact]
    public void A_bundle_is_open_for_a_while_with_those_it_needs()
    {
        // "ui/gone.ab" is in no build: a dependency that does not exist must not stop the load.
        Install(new TestBuild("v1")
            .Add("UI", "UI/A/one.txt", "1", true, "ui/b.ab", "ui/gone.ab")
            .Add("UI", "UI/A/two.txt", "2")
            .Add("UI", "UI/B/text.txt", "b"));
        Assert.Equal("1", Resources.LoadResource<string>("UI/A/one"));
        Assert.Equal((true, true), (Bundle.IsOpen("ui/a.ab"), Bundle.IsOpen("ui/b.ab")));

        // The bundle is still open after 19 seconds and closed after 21, together with the one it
        // needs.
        Seconds(19);
        Assert.True(Bundle.IsOpen("ui/a.ab"));
        Seconds(2);
        Assert.Equal((false, false), (Bundle.IsOpen("ui/a.ab"), Bundle.IsOpen("ui/b.ab")));

        // The text itself outlives its bundle in memory and is found whatever the case of the
        // path, so the bundle stays closed.
        Assert.Equal("1", Resources.LoadResource<string>("ui/a/ONE"));
        Assert.False(Bundle.IsOpen("ui/a.ab"));

        // Whoever looks for something new makes room first.
        Seconds(120);
        // This load drops what has long been unused. "one" is gone from memory by the next line,
        // which has to open its bundle again.
        Assert.Equal("b", Resources.LoadResource<string>("UI/B/text"));
        Assert.Equal("1", Resources.LoadResource<string>("UI/A/one"));
        Assert.True(Bundle.IsOpen("ui/a.ab"));
    }

    [Fact]
    public void Whoever_reads_one_file_opens_no_other_bundle()
    {
        Install(new TestBuild("v1").Add("UI", "UI/A/one.txt", "1", true, "ui/b.ab").Add("UI", "UI/B/text.txt", "b"));
        Assert.True(Bundle.Contains("UI/A/one.txt"));
        // Open reads only the file's own bundle, while LoadResource opens the dependencies too.
        Bundle.Open("UI/A/one.txt")!.Dispose();
        Assert.Equal((true, false), (Bundle.IsOpen("ui/a.ab"), Bundle.IsOpen("ui/b.ab")));
    }

    [Fact]
    public void Bundles_that_need_each_other_in_a_long_row_are_a_mistake()
    {
        var build = new TestBuild("v1");
        // Bundle 0 needs 1, 1 needs 2 and so on. The row is followed as far as ui/6.ab; ui/7.ab is
        // refused with a warning, and the first text still loads.
        for (var i = 0; i < 8; i++)
            build.Add("UI", $"UI/{i}/text.txt", $"{i}", true, $"ui/{i + 1}.ab");
        Install(build);
        Assert.Equal("0", Resources.LoadResource<string>("UI/0/text"));
        Assert.Equal((true, false), (Bundle.IsOpen("ui/6.ab"), Bundle.IsOpen("ui/7.ab")));
        Assert.Contains(Log, entry => entry.Level == LogLevel.Warning && entry.Text.Contains("path = ui/7.ab"));
    }

    [Fact]
    public void What_no_bundle_has_comes_from_the_built_in_resources()
    {
        Install(new TestBuild("v1").Add("UI", "UI/A/text.txt", "a"));
        // WritePackage puts this file under resources, outside the bundles.
        Assert.NotNull(Resources.LoadResource<string>("versionfile/Version"));
        Assert.Null(Resources.LoadResource<string>("UI/A/other"));
        Assert.Null(Resources.LoadResource<string>("UI/Z/text"));
        // The two misses differ: UI/A has a bundle without that file, and UI/Z has no bundle at
        // all. Both are logged.
        Assert.Equal(2, Log.Count(entry => entry.Text.StartsWith("Asset not found at path:UI/", StringComparison.Ordinal)));
        Assert.Equal(["ui/a/text.txt"], Bundle.List("UI"));
        Assert.Equal((true, false), (Bundle.Contains("UI/A/text.txt"), Bundle.Contains("UI/A/other.txt")));
    }

    [Fact]
    public void A_file_that_is_no_bundle_or_half_of_one_counts_as_missing()
    {
        Install(new TestBuild("v1").Add("UI", "UI/A/text.txt", "a"));
        var file = Folder("package/android/ui/a.ab");
        var whole = File.ReadAllBytes(file);
        // The last byte missing, only the first 20 bytes, nothing at all, and 1000 zeros: each
        // must give null and not an exception.
        foreach (var broken in new byte[][] { whole[..^1], whole[..20], [], new byte[1000] })
        {
            File.WriteAllBytes(file, broken);
            Assert.Null(Bundle.Open("UI/A/text.txt"));
        }

        // A failed opening is not remembered, so the repaired file works in the same run.
        File.WriteAllBytes(file, whole);
        Assert.NotNull(Bundle.Open("UI/A/text.txt"));
    }

    [Fact]
    public void Threads_may_read_while_bundles_open_and_close()
    {
        var long1 = new string('1', 200_000);
        var long2 = new string('2', 200_000);
        Install(new TestBuild("v1").Add("UI", "UI/A/one.txt", long1).Add("UI", "UI/A/two.txt", long2));
        var bundles = Bundle;
        Parallel.For(0, 200, i =>
        {
            using var reader = new StreamReader(bundles.Open(i % 2 == 0 ? "UI/A/one.txt" : "UI/A/two.txt")!);
            // The release is forced between opening and reading, while other threads use the same
            // bundle. A stream already handed out must still read to its end.
            bundles.Release("ui/a.ab", force: true);
            Assert.Equal(i % 2 == 0 ? long1 : long2, reader.ReadToEnd());
        });
    }

    [Fact]
    public void Things_of_any_kind_come_by_their_path_or_not_at_all()
    {
        Install(new TestBuild("v1").Add("UI", "UI/A/photo.png", "no picture").Add("UI", "UI/A/hum.ogg", "a sound").Add("UI", "UI/A/data.bin", "123"));
        Assert.Null(Resources.LoadResource<ISound>("UI/A/hum"));
        Assert.Null(Resources.LoadResource<Sprite>("UI/A/photo"));
        Assert.Null(Resources.LoadResource<Sprite>("UI/A/other"));
        Assert.Null(Resources.LoadResource<byte[]>("UI/A/data"));
        // Until a suffix is known for the type, a path without one cannot lead to data.bin.
        Resources.RegisterTypeSuffix(typeof(byte[]), ".bin");
        Assert.Equal("123"u8.ToArray(), Resources.LoadResource<byte[]>("UI/A/data"));
    }

    [Fact]
    public void What_is_needed_soon_loads_while_the_game_goes_on()
    {
        Install(new TestBuild("v1").Add("UI", "UI/A/one.txt", "1", true, "ui/b.ab").Add("UI", "UI/B/text.txt", "b"));
        var loaded = new List<string?>();
        Resources.LoadResourceAsync<string>("UI/A/one", loaded.Add);
        Resources.LoadResourceAsync<string>("UI/C/none", loaded.Add);
        Resources.LoadSpriteAtlasAsync("UICommon/UICommon", atlas => loaded.Add(atlas?.Name));
        // No callback runs inside these calls; the answers come as the host steps, and a miss
        // answers null.
        Assert.Empty(loaded);
        Host.Await(() => loaded.Count == 3);
        Assert.Equal(["1", null, null], loaded);
        Assert.True(Bundle.IsOpen("ui/b.ab"));
        Resources.LoadResourceAsync<string>("UI/A/one", loaded.Add);
        // What is already in memory is handed over before the call returns.
        Assert.Equal("1", loaded[3]);
    }

    /// <summary>
    /// The package has to be written first, because Start lets the game read from it.
    /// </summary>
    private void Install(TestBuild build)
    {
        build.WritePackage(Folder("package"));
        Start();
    }

    /// <summary>
    /// A second is 60 frames.
    /// </summary>
    private void Seconds(int count) => Host.Run(count * 60);
}
