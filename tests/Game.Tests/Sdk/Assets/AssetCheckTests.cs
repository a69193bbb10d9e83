/*
 * Runs the in-game asset check against a tiny installation and drives the hidden tap sequence that
 * opens it. The constructor writes a package and a server folder from one build with a shipped and
 * an unshipped bundle. Each check case first lets Prepare damage one side or the server, then
 * starts the game, waits until the check is over and compares the end of its report.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Sdk.Assets.Check;

namespace Quillo.Game.Tests.Sdk.Assets;

public sealed class AssetCheckTests : InstalledGame
{
    public AssetCheckTests()
    {
        // The map bundle is not shipped, so the check has to download it; the case with a spoiled
        // server expects map/m.ab by name in the report.
        var build = new TestBuild("v1")
            .Add("UI", "UI/A/window.xml", "<Object/>")
            .Add("MapRes", "Map/M/text.txt", "m", isShipped: false);
        build.WritePackage(Folder("package"));
        build.Publish(Folder("server"));
        Directory.CreateDirectory(Folder("package/resources/UI/Basic"));
        File.WriteAllText(Folder("package/resources/UI/Basic/AssetCheck.xml"), """
            <Object with="AssetCheck ScrollView" text="Text" content="Text"><Label name="Text"/></Object>
            """);
    }

    [Theory]
    [InlineData("all is well", "success!!!")]
    [InlineData("a download fails", "fail!!!", "can not download : ", "can not load bundle file : map/m.ab")]
    [InlineData("a shipped bundle is another one", "fail!!!", "md5 not equal version record")]
    [InlineData("a template has a mistake", "fail!!!", "ui/a/window instance exist null component in bundle ：ui/a.ab")]
    [InlineData("no server", "fail!!!", "Server unreachable?")]
    public void Every_bundle_is_laid_out_downloaded_and_tried(string line, string result, params string[] failures)
    {
        // The damage comes before the start, so neither the game nor the check has seen the good
        // state.
        Prepare(line);
        Start();
        var check = AssetCheck.CheckStart()!;
        Until(() => check.IsOver);
        Assert.EndsWith(result + "</color>", check.Report);
        Assert.All(failures, failure => Assert.Contains(failure, check.Report));
        Assert.Equal(failures.Length > 0, check.HasFailed);
        if (!check.HasFailed)
            Assert.Equal(2, check.Report.Split('\n').Count(entry => entry.StartsWith("download progress", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("LLLLLRRRRR LRLRLRLRLR", true)]
    [InlineData("LLLLLRRRRR LLLLLRRRR", false)]
    [InlineData("LLLLLLRRRRR LLLLLRRRRR", false)]
    public void The_way_in_is_five_taps_on_both_sides_twice(string taps, bool opens)
    {
        Start();
        var enter = new SceneObject("enter");
        var left = new SceneObject("Left", enter).Add<Button>();
        var right = new SceneObject("Right", enter).Add<Button>();
        enter.Add<EnterAssetCheck>();
        Host.Step();
        // The space only sets the two rounds apart and is filtered out. The second round may mix
        // its sides, 19 taps do not open the check, and neither does a sixth tap on the left in
        // the first round.
        foreach (var side in taps.Where(char.IsLetter))
            (side == 'L' ? left : right).Click();
        Assert.Equal(opens, Host.Stage.Scene.FindFirst<AssetCheck>() is not null);
    }

    private void Prepare(string line)
    {
        switch (line)
        {
            case "a download fails":
                Server.Faults.Spoils = true;
                break;
            case "a shipped bundle is another one":
                // Built in a folder of its own, so the package keeps the manifest of v1 and only
                // the bytes of ui/a.ab differ from the recorded checksum.
                new TestBuild("v2").Add("UI", "UI/A/window.xml", "<Object name=\"other\"/>").WritePackage(Folder("other"));
                File.Copy(Folder("other/android/ui/a.ab"), Folder("package/android/ui/a.ab"), overwrite: true);
                break;
            case "a template has a mistake":
                // Package and server get the same build, so the checksums agree and only the
                // unknown component is left to be reported.
                var build = new TestBuild("v3").Add("UI", "UI/A/window.xml", "<Object with=\"Nobody\"/>");
                build.WritePackage(Folder("package"));
                build.Publish(Folder("server"));
                break;
            case "no server":
                Server.Faults.IsOffline = true;
                break;
        }
    }
}
