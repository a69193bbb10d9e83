/*
 * Checks unrelated helpers, each test standing alone: times, scheduled tasks, copying of objects,
 * lists, angles, JSON, files, groups of pictures, skeletons, particles, the room view and the
 * camera picture. Many tests also pass null, empty or missing input to pin down what the helper
 * then does. Where a helper logs a problem for such input, ExpectsProblems is set before the call.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Sdk.Core.Timers;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Widgets;
using Quillo.Game.Utilities;
using SkiaSharp;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Game.Tests.Utilities;

/// <summary>Helpers that wait for somebody who needs them.</summary>
public sealed class SmallHelperTests : GameTest
{
    /// <summary>
    /// 90,061 seconds are one day, one hour, one minute and one second, so the first form counts on
    /// to 25 hours while the second splits off the day. Below zero both durations stop at zero, but
    /// the date goes back before 1970. Three billion doesn't fit into a signed 32-bit number, so
    /// the helpers must count in long.
    /// </summary>
    [Theory]
    [InlineData(90_061, "25:01:01", "1D:01:01:01", "1970/1/2 01:01:01")]
    [InlineData(59, "00:00:59", "0D:00:00:59", "1970/1/1 00:00:59")]
    [InlineData(-1, "00:00:00", "0D:00:00:00", "1969/12/31 23:59:59")]
    [InlineData(3_000_000_000, "833333:20:00", "34722D:05:20:00", "2065/1/24 05:20:00")]
    public void Seconds_are_written_for_people(long seconds, string time, string days, string date) => Assert.Equal(
        (time, days, date),
        (TimeSpanExtensions.GetTimeStringByHourMinSec(seconds), TimeSpanExtensions.GetTimeStringBy_DHMS(seconds), TimeSpanExtensions.GetDateTimeString(seconds)));

    [Fact]
    public void Tasks_come_after_their_time_in_every_frame_or_with_the_window()
    {
        var calls = new List<string>();
        TimeSheduler.Schedule(0.5f, () => calls.Add("task"));
        Manager<GeneralUpdate>.Instance.Register(() => calls.Add("frame"));
        Manager<GeneralUpdate>.Instance.Register(null);
        var window = Manager<ManagerBehaviour>.Instance;
        window.AddApplicationFocusDelegate(focused => calls.Add($"focus {focused}"));
        window.AddApplicationPauseDelegate(paused => calls.Add($"pause {paused}"));
        window.AddApplicationPauseDelegate(null);
        // 29 frames at sixty a second are about 0.48 seconds, just short of the task's half
        // second. Three more pass it, and the task must have run only once.
        Host.Run(29);
        Assert.Equal(Enumerable.Repeat("frame", 29), calls);
        Host.Run(3);
        Assert.Single(calls, "task");

        // Emptied because every frame adds an entry. No frame runs from here on, so the window's
        // callbacks must come at once.
        calls.Clear();
        Stage.Focus(false);
        Stage.Pause(true);
        Stage.Pause(false);
        Assert.Equal(["focus False", "pause True", "pause False"], calls);
    }

    [Fact]
    public void Objects_are_copied_found_and_cleared_away()
    {
        Assets["UI/Cup.xml"] = """<Image sprite="white"/>""";
        var (shelf, cup) = (new SceneObject("Shelf"), Stage.Templates.Make("UI/Cup")!);
        var copy = MyHelp.CloneAndSetParent(cup, shelf)!;
        var plate = MyHelp.CreateSceneObject("Plate", shelf);
        Assert.Equal((copy, plate, null), (shelf.Children[0], MyHelp.GetChildObjWithName(shelf, "Plate"), MyHelp.GetChildObjWithName(shelf, "Spoon")));
        var place = MyHelp.CloneAndSetParent(cup, shelf, new Vector2(3, 4), 90, new Vector2(2))!.Transform;
        Assert.Equal((new Vector2(3, 4), 90, new Vector2(2), shelf), (place.LocalPosition, place.Rotation, place.Scale, place.Object.Parent));
        MyHelp.DelAllChild(shelf);
        // DelAllChild is given a frame to take effect, whereas ClearChildsImmediate below must
        // have emptied the shelf on return.
        Host.Step();
        Assert.Empty(shelf.Children);
        MyHelp.CreateSceneObject("Plate", shelf);
        MyHelp.ClearChildsImmediate(shelf);
        MyHelp.ClearChildsImmediate(null);
        Assert.Empty(shelf.Children);

        ExpectsProblems = true;
        // A missing source and a missing parent both give null instead of throwing.
        Assert.Equal((null, null), (MyHelp.CloneAndSetParent(null, shelf), MyHelp.CloneAndSetParent(cup, null)));
    }

    [Fact]
    public void Lists_and_texts_are_taken_apart()
    {
        Assert.Equal("b", MyHelp.SplitString("a_b_c", 1));
        // The first of equal numbers stays where it is and later ones are dropped, so the order is
        // kept and not sorted.
        Assert.Equal([3, 1, 2], MyHelp.ClearRepetition([3, 1, 3, 2, 1]));
        // An index past the end, a negative one and a missing list all give the default.
        Assert.Equal((7, 9, 9, 9), (Utils.GetWithDefault([7], 0, 9), Utils.GetWithDefault([7], 1, 9), Utils.GetWithDefault([7], -1, 9), Utils.GetWithDefault(null, 0, 9)));
        List<int> one = [.. Enumerable.Range(0, 50)], other = [.. one];
        Algorithm.ShuffleInPlace(one);
        Algorithm.ShuffleInPlace(other);
        // Two equal lists must come out in the same order, so the shuffle is repeatable and
        // carries nothing over from one call to the next.
        Assert.Equal(one, other);
        Assert.NotEqual(Enumerable.Range(0, 50), one);
        Assert.Equal(Enumerable.Range(0, 50), one.Order());

        var map = new Dictionary<string, int> { ["a"] = 1, ["b"] = 2 };
        // On a shared key the added map wins: "b" turns from 2 to 3 and keeps its place.
        map.AddAllKVPFrom(new Dictionary<string, int> { ["b"] = 3, ["c"] = 4 });
        Assert.Equal([1, 3, 4], map.Values);
    }

    [Theory]
    [InlineData(1, 1, 45, 45, 45)]
    [InlineData(1, -1, 135, -45, 135)]
    [InlineData(-1, -1, 225, 225, 225)]
    [InlineData(-1, 1, 315, 135, 315)]
    [InlineData(-1, 0, 270, 180, 90)]
    [InlineData(0, -1, 180, 180, 180)]
    public void Places_lie_in_a_direction(float x, float y, float clock, float counter, float height)
    {
        // Starting away from the origin shows that only the difference between the two places
        // counts.
        var (here, there) = (new Vector2(7, 3), new Vector2(7 + x, 3 + y));
        // AngleAB answers in radians, the other two in degrees. It turns from positive y towards
        // positive x, so (1, -1) gives 135 and (-1, 0) gives 270. GetAngle can be negative, as the
        // -45 for (1, -1) shows.
        Assert.Equal(clock, float.RadiansToDegrees(MyHelp.AngleAB(here, there)), 0.001f);
        Assert.Equal(counter, MyHelp.GetAngle(here, there), 0.001f);
        Assert.Equal(height, MyHelp.GetAngleY(here, there), 0.001f);
    }

    [Fact]
    public void An_object_takes_over_what_a_text_says()
    {
        var player = new UserInfo { UserName = "Ada", Email = "ada@quillo.example", UserToken = "old" };
        var type = (JsonTypeInfo<UserInfo>)JsonSerializerOptions.Default.GetTypeInfo(typeof(UserInfo));
        // Only values that are present and not null are taken over: the name and the status
        // change, the null email and the absent token leave the old ones, and the unknown "Age" is
        // ignored.
        MyHelp.SetJsonStrToObj("""{"UserName":"Bruno","Email":null,"Status":2,"Age":7}""", player, type);
        // An empty text and a missing object are both passed over without a change or an
        // exception.
        MyHelp.SetJsonStrToObj("", player, type);
        MyHelp.SetJsonStrToObj("{}", null, type);
        Assert.Equal(("Bruno", "ada@quillo.example", "old", LoginStatus.UserLogin), (player.UserName, player.Email, player.UserToken, player.Status));
    }

    [Fact]
    public void A_folder_is_filled_and_emptied()
    {
        var folder = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        // The folder doesn't exist yet, so CreateFile has to make it.
        MyHelp.CreateFile(folder, "Menu.TXT", "soup\nfish");
        // The line break is dropped in reading. The name is asked for in lower case though it was
        // given as "Menu.TXT", so case must not matter, even where the file system tells it apart.
        Assert.Equal("soupfish", MyHelp.ReadTxt(Path.Combine(folder, "menu.txt")));
        MyHelp.DelectDir(folder);
        Assert.Empty(Directory.GetFileSystemEntries(folder));
        // DelectDir empties the folder but leaves it in place. This call deletes only an empty
        // folder and would throw otherwise.
        Directory.Delete(folder);
    }

    [Fact]
    public void A_group_of_pictures_is_hidden_tinted_and_restored()
    {
        Image[] sofa = [Picture(Color.White), Picture(Color.Red)];
        var lost = Picture(Color.White);
        var group = new RendererWrapper([.. sofa, null, lost]);
        // Destroyed after the group was made, so the group must skip it in each later call, just
        // like the null entry.
        lost.Object.DestroyNow();
        group.SetColor(Color.Blue);
        group.SetGlows(true);
        group.SetVisible(false);
        Assert.All(sofa, static part => Assert.Equal((Color.Blue, true, false), (part.Color, part.Glows, part.Enabled)));
        group.Reset();
        group.SetVisible(true);
        // Each picture gets its own colour back, white and red, so the group has to remember them
        // one by one.
        Assert.Equal([(Color.White, false, true), (Color.Red, false, true)], sofa.Select(static part => (part.Color, part.Glows, part.Enabled)));

        ExpectsProblems = true;
        new RendererWrapper(null).SetVisible(false);
        Assert.Equal(1, Stage.Log.Problems);

        static Image Picture(Color color)
        {
            var picture = new SceneObject("Part").Add<Image>();
            picture.Color = color;
            return picture;
        }
    }

    [Fact]
    public void Parts_are_found_by_name_and_follow_each_other()
    {
        var (arm, second) = (new SceneObject("Arm"), new SceneObject("Arm"));
        ExpectsProblems = true;
        var figure = new Skeleton([arm.Transform, second.Transform]);
        // Of two parts with the same name the first is found, and an unknown name gives null.
        Assert.Equal((arm.Transform, null), (figure.GetBone("Arm"), figure.GetBone("Leg")));
        Assert.Null(new Skeleton(null).GetBone("Arm"));
        Assert.Equal(1, Stage.Log.Problems);

        var follower = second.Add<PositionFollower>();
        follower.Reference = arm;
        arm.Transform.Position = new Vector2(3, 4);
        Host.Step();
        Assert.Equal(new Vector2(3, 4), second.Transform.Position);
        // Once its reference is gone the follower stays where it was last.
        arm.DestroyNow();
        Host.Step();
        Assert.Equal(new Vector2(3, 4), second.Transform.Position);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Effects_start_and_stop_together(bool withChildren)
    {
        var fire = new SceneObject("Fire").Add<Particles>();
        var smoke = new SceneObject("Smoke", fire.Object).Add<Particles>();
        (fire.Rate, smoke.Rate) = (1, 1);
        // Both are stopped first, so that what plays afterwards was started by the call under
        // test.
        ParticleSystemUtils.Stop([fire, smoke]);
        ParticleSystemUtils.Play([fire, null], withChildren);
        Assert.Equal((true, withChildren), (fire.IsPlaying, smoke.IsPlaying));
        // Smoke now plays in both cases, so stopping fire alone must leave it running, and
        // stopping with children must not.
        smoke.Play();
        ParticleSystemUtils.Stop([fire], withChildren);
        ParticleSystemUtils.Stop(null);
        Assert.Equal((false, !withChildren), (fire.IsPlaying, smoke.IsPlaying));
    }

    [Fact]
    public void The_room_has_the_whole_screen()
    {
        var view = RoomView.Instance;
        var whole = new Rect(Vector2.Zero, Vector2.One);
        Assert.Equal((whole, whole), (view.GetNormalizedViewportRect(), view.GetBluePrintNormalizedViewportRect()));
        Assert.Equal((Stage.Screen.Size, new Vector2(0.5f)), (view.GetViewportRectSize(), view.GetNormalizedPosition(Stage.Screen.Size / 2)));
        Assert.Equal((Vector2.Zero, 0), (view.GetViewportPosition(), view.CalculateDecorationBottomScreenHeight()));
    }

    [Fact]
    public void A_photographer_sees_what_the_camera_sees()
    {
        // The red picture is 4000 wide, enough to fill the camera's whole view, and its canvas is
        // tied to that camera below so that the capture includes it.
        Assets["UI/Room.xml"] = """<Image sprite="white" size="4000" with="Canvas" color="#FF0000"/>""";
        Stage.Templates.Make("UI/Room")!.Get<Canvas>()!.Camera = CameraManager.MainCamera;
        using var photo = SKBitmap.Decode(new PhotoGrapher(CameraManager.MainCamera, 16, 8).CamCapture());
        Assert.Equal((16, 8), (photo.Width, photo.Height));
        // (8, 4) is the middle of the 16 by 8 picture. The bounds allow for small shifts in
        // colour.
        Assert.True(photo.GetPixel(8, 4) is { Red: > 200, Green: < 50 });
    }
}
