/*
 * Checks small helpers of the game: rewards read from text, delayed calls, handles on parts of a
 * window, searches by name or value, and pictures that are lent, drawn, shown or kept. The tests
 * hold no fields of their own and reach the game through Host, Stage and Assets of the base class.
 * Delayed work is brought on with Host.Run between the asserts. Tests that take snapshots or show
 * what a camera sees first make a RenderTextureFactory global, and those that provoke logged
 * problems set ExpectsProblems. The private behaviours at the end record or check the moment at
 * which the engine calls them.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Start.Scenes;
using Quillo.Game.Systems;
using Quillo.Game.UI.Rewards;
using Quillo.Game.Utilities;
using SkiaSharp;
using Color = Microsoft.Xna.Framework.Color;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Game.Tests.Utilities;

public sealed class UtilityTests : GameTest
{
    /// <summary>
    /// An entry without a count ends the reading: of "1001,50;1002;1003,7" only 1001x50 is kept,
    /// 1003 is lost although it is well formed, and a problem is logged. A count that is no number
    /// reads as 0 and is not logged, and null gives no rewards.
    /// </summary>
    [Theory]
    [InlineData("1001,50;1002,5", "1001x50 1002x5", false)]
    [InlineData("1001,50;1002;1003,7", "1001x50", true)]
    [InlineData("1001,x", "1001x0", false)]
    [InlineData(null, "", false)]
    public void Rewards_are_read_up_to_the_first_mistake(string? text, string expected, bool isMistaken)
    {
        ExpectsProblems = isMistaken;
        var rewards = StringUtils.StringToRewardDatas(text).Select(static reward => $"{reward.Id}x{reward.Count}");
        Assert.Equal(expected, string.Join(' ', rewards));
        Assert.Equal(isMistaken, Stage.Log.Problems > 0);
    }

    [Fact]
    public void A_burst_runs_once_and_a_throttle_at_once()
    {
        // The calls come at 0, 12, 24, 36 and 48, counted as Host.Run counts. The burst is still
        // silent at 105 and has run by 120, so its wait starts again with each call, yet the
        // action that runs is that of the first call. The throttle runs its first action at once
        // and drops the other four.
        var calls = new List<string>();
        var delays = Manager<DelayAction>.Instance;
        for (var call = 0; call < 5; call++)
        {
            // A for loop has one variable for all its rounds. Without this copy the delayed action
            // would read it after the loop and add "burst 5".
            var number = call;
            // Both use the same key, and neither may hold up or replace the other.
            delays.Debounce("DownloadFinish", 1000, () => calls.Add($"burst {number}"));
            delays.Throttle("DownloadFinish", 1000, () => calls.Add($"throttled {number}"));
            Host.Run(12);
        }

        Assert.Equal(["throttled 0"], calls);
        Host.Run(45);
        Assert.Single(calls);
        Host.Run(15);
        Assert.Equal(["throttled 0", "burst 0"], calls);

        // The last throttled call lies 72 back by now, so the key is free again and the action
        // runs before Throttle returns.
        delays.Throttle("DownloadFinish", 1000, () => calls.Add("again"));
        Assert.Equal("again", calls[^1]);
        Assert.Throws<ArgumentOutOfRangeException>(() => delays.Debounce("key", 0, static () => { }));
    }

    [Fact]
    public void A_part_of_a_window_finds_its_children_and_names_what_is_missing()
    {
        var panel = new SceneObject("Panel");
        var button = new SceneObject("Button", new SceneObject("Row", panel)).Add<Button>();
        var part = new UISceneObjectWrapper(panel);
        var clicks = 0;
        // Binding again replaces the earlier handler: one click must give 1, where two handlers
        // would give 101.
        part.BindButton("Row/Button", () => clicks += 100);
        Assert.Same(button, part.BindButton("Row/Button", () => clicks++));
        button.Click();
        Assert.Equal(1, clicks);
        // TryGetItem stays silent about a missing path, which is why the log is checked before the
        // calls that do complain.
        Assert.Null(part.TryGetItem("Row/Title"));
        Assert.Equal(0, Stage.Log.Problems);

        // One problem is for an object that exists but has no Label, the other for a path that
        // leads nowhere. Both calls still return null instead of throwing.
        ExpectsProblems = true;
        Assert.Null(part.GetItem<Label>("Row/Button"));
        Assert.Null(part.BindButton("Row/Title", static () => { }));
        Assert.Equal(2, Stage.Log.Problems);
    }

    [Fact]
    public void A_part_that_is_gone_reads_as_nothing_and_takes_no_change()
    {
        var shelf = new SceneObject("Shelf");
        shelf.Transform.Scale = new Vector2(2, 4);
        var cup = new SceneObject("Cup", shelf);
        var part = new UISceneObjectWrapper(cup);
        // SetScale means the scale in the world unless told otherwise: below a shelf of scale (2,
        // 4), a world scale of 2 leaves the cup with 2/2 = 1 and 2/4 = 0.5 of its own. The next
        // call has a 0 in it and changes nothing.
        part.SetScale(new Vector2(2));
        part.SetScale(new Vector2(0, 1));
        Assert.Equal(("CupShelf", new Vector2(1, 0.5f), new Vector2(2)), (part.GetNameMark(), part.GetScale(Space.Self), part.GetScale()));
        Assert.Same(cup, part.GetItem(""));

        var spoon = new SceneObject("Spoon");
        // The place is given in the cup's own measure, so (3, 4) under a world scale of 2 lands at
        // (6, 8).
        part.AttachChild(spoon, new Vector2(3, 4), 90);
        Assert.Equal((cup, new Vector2(6, 8), 90), (spoon.Parent, spoon.Transform.Position, spoon.Transform.Rotation));
        // Copying a transform also moves the spoon below the cup's parent, so that it becomes the
        // cup's sibling.
        spoon.Transform.CopyTransform(cup.Transform);
        Assert.Equal((shelf, cup.Transform.World), (spoon.Parent, spoon.Transform.World));
        part.AttachChild(spoon, new Vector2(3, 4));
        // Detaching keeps the place in the world, not the local one: (6, 8) remains although the
        // parent is gone.
        part.DetachChild(spoon);
        Assert.Equal((null, new Vector2(6, 8)), (spoon.Parent, spoon.Transform.Position));

        // From here on the wrapper outlives its object. Setters do nothing, AttachChild leaves the
        // spoon without a parent, and getters answer with neutral values, among them a scale of 1
        // rather than 0.
        cup.DestroyNow();
        part.SetActive(true);
        part.Name = "Mug";
        part.SetPosition(Vector2.One);
        part.SetParent(shelf);
        part.AttachChild(spoon);
        Assert.Null(spoon.Parent);
        Assert.Equal(("", false, Vector2.Zero, Vector2.One), (part.GetNameMark(), part.IsActive, part.GetPosition(), part.GetScale()));
        Assert.Null(part.TryGetItem("Handle"));
    }

    /// <summary>Nothing of an object begins before all of it is there.</summary>
    [Fact]
    public void A_bridge_gives_way_to_what_it_stands_for()
    {
        // The shelf starts inactive so that the three bridges can be added before any of them
        // acts. Afterwards only two Pillars remain, or the cast would fail. The first sees 2
        // because both were there before it was created; the second comes from a disabled bridge,
        // does not run and keeps its 0.
        var shelf = new SceneObject("Shelf", active: false);
        shelf.Add<Bridge>();
        shelf.Add<Bridge>().Enabled = false;
        shelf.Add<ComponentBridge>();
        shelf.SetActive(true);
        Assert.Equal([2, 0], shelf.Behaviours.Select(static behaviour => ((Pillar)behaviour).SeenAtFirst));
        Assert.Equal([true, false], shelf.Behaviours.Select(static behaviour => behaviour.IsRunning));
    }

    [Fact]
    public void Things_are_found_below_others_and_by_their_values()
    {
        var top = new SceneObject("B");
        var outer = new SceneObject("B", new SceneObject("A", top));
        var inner = new SceneObject("B", outer);
        List<SceneObject> found = [];
        // The object searched from is not found itself, though its name matches, and an outer
        // match comes before the one inside it.
        top.FindChildren("B", found);
        Assert.Equal([outer, inner], found);

        var map = new Dictionary<string, int> { ["first"] = 1, ["second"] = 1, ["third"] = 3 };
        // Where two keys share a value the later one is found. RemoveByValue takes away one pair a
        // call, so the third call finds nothing.
        Assert.Equal(("second", null), (map.FindKeyByValue(1), map.FindKeyByValue(2)));
        Assert.Equal([true, true, false], new[] { map.RemoveByValue(1), map.RemoveByValue(1), map.RemoveByValue(1) });
    }

    [Fact]
    public void Pictures_to_draw_into_are_lent_again()
    {
        var factory = new RenderTextureFactory();
        SKBitmap[] lent = [factory.Create(64, 32), factory.Create(64, 32), factory.Create(64, 32)];
        foreach (var picture in lent)
            factory.Destroy(picture);
        // Two pictures of a size are kept and the third was freed, which its Handle of 0 shows.
        // Giving back the first one twice must not store it twice, or two borrowers would draw
        // into the same picture.
        factory.Destroy(lent[0]);
        Assert.Equal(0, lent[2].Handle);
        Assert.NotSame(lent[0], factory.Create(32, 64));
        // The last one returned is lent first, hence the reversed order.
        Assert.Equal(lent[..2].Reverse(), [factory.Create(64, 32), factory.Create(64, 32)]);
        factory.Release();
    }

    [Fact]
    public void A_template_is_drawn_into_a_file_without_being_shown()
    {
        new RenderTextureFactory().ToGlobal();
        Assets["UI/Share.xml"] = """
            <Object size="80.6 40">
              <Image sprite="white" anchor="stretch" color="#FF0000"/>
              <Row anchor="left" gap="0"><Image name="Mark" sprite="white" size="20 40" color="#0000FF"/></Row>
            </Object>
            """;
        var before = Stage.Scene.Roots.Count;
        var file = Path.GetTempFileName();
        byte[]? finished = null;
        // The callback fills the template before its first frame, which Sharer checks, and the
        // finished bytes are there as soon as the call returns.
        Manager<UISnapShotModel>.Instance.SnapShot<Sharer>("UI/Share", file, static sharer => sharer.IsFilled = true, bytes => finished = bytes);

        using var picture = SKBitmap.Decode(file);
        Assert.Equal(finished, File.ReadAllBytes(file));
        File.Delete(file);
        // The fraction of the width is cut off: 80.6 becomes 80.
        Assert.Equal((80, 40), (picture.Width, picture.Height));
        Assert.True(picture.GetPixel(10, 20) is { Blue: > 200, Red: < 50 });
        Assert.True(picture.GetPixel(60, 20) is { Red: > 200, Blue: < 50 });
        Assert.Equal(before, Stage.Scene.Roots.Count);
        Assert.Throws<FileNotFoundException>(() => Manager<UISnapShotModel>.Instance.SnapShot<Sharer>("UI/Nothing", file));
        ExpectsProblems = true;
    }

    [Fact]
    public void A_picture_of_an_open_window_leaves_it_as_it_is()
    {
        new RenderTextureFactory().ToGlobal();
        Assets["UI/Screen.xml"] = """
            <CanvasRoot with="Canvas">
              <Image name="Window" sprite="white" size="60 40" pos="100 0" color="#FF0000" with="Canvas" order="10"/>
              <Image name="Other" sprite="white" size="60 40" pos="100 0" color="#00FF00" with="Canvas" order="20"/>
            </CanvasRoot>
            """;
        // Both images lie at the same place and Other has the higher order, so a plain picture of
        // the screen would be green. Only the window by itself gives red up to the corners.
        var window = Stage.Templates.Make("UI/Screen")!.Find("Window")!;
        Host.Step();
        var before = window.Transform.World;
        var file = Path.GetTempFileName();
        Manager<UISnapShotModel>.Instance.RenderToTexture(file, window);
        using var picture = SKBitmap.Decode(file);
        File.Delete(file);
        Assert.Equal((60, 40), (picture.Width, picture.Height));
        Assert.All([(1, 1), (30, 20), (58, 38)], place => Assert.True(picture.GetPixel(place.Item1, place.Item2) is { Red: > 200, Green: < 50 }));
        Assert.Equal((before, null), (window.Transform.World, window.Get<Canvas>()!.Camera));
    }

    [Fact]
    public void An_image_shows_what_a_camera_sees_and_then_stands_still()
    {
        new RenderTextureFactory().ToGlobal();
        new CoroutineManager().ToGlobal();
        Assets["UI/Room.xml"] = """<Image sprite="white" size="40 20" with="Canvas" color="#FF0000"/>""";
        var room = Stage.Templates.Make("UI/Room")!.Get<Image>()!;
        room.Object.Get<Canvas>()!.Camera = CameraManager.MainCamera;
        // A second copy of the template serves as the screen; it gets no camera, while the first
        // copy is what the main camera sees.
        var screen = Stage.Templates.Make("UI/Room")!.Get<Image>()!;
        using var renderer = new SceneRenderer(CameraManager.MainCamera, screen);

        // The image is drawn at once and follows the camera for 0.1 seconds. Green still arrives
        // within that time, blue comes too late and is not shown.
        renderer.Render(0.1f);
        Assert.Equal([255, 0, 0, 255], Seen());
        room.Color = new Color(0, 255, 0);
        Host.Run(3);
        Assert.Equal([0, 255, 0, 255], Seen());
        Host.Run(10);
        room.Color = new Color(0, 0, 255);
        Host.Run(3);
        Assert.Equal([0, 255, 0, 255], Seen());

        // This renderer keeps the image transparent until its time is over and only then shows the
        // picture, which by now is blue.
        using var later = new SceneRenderer2(CameraManager.MainCamera, screen);
        later.Render(0.1f);
        Host.Run(3);
        Assert.Equal(0, screen.Color.A);
        Host.Run(10);
        Assert.Equal(255, screen.Color.A);
        Assert.Equal([0, 0, 255, 255], Seen());

        byte[] Seen() => screen.Sprite!.Page.ReadPixels().Levels[0][..4];
    }

    [Fact]
    public void A_picture_file_that_is_still_shown_is_not_read_again()
    {
        var file = Path.GetTempFileName();
        using (var picture = new SKBitmap(3, 2))
        {
            picture.Erase(new SKColor(255, 0, 0, 128));
            using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(file, data.ToArray());
        }

        var sprites = Manager<SpriteManager>.Instance;
        var portrait = sprites.Get(file);
        // The file no longer holds a picture, so reading it again would throw. Getting the same
        // sprite after Clean proves that it was kept.
        File.WriteAllText(file, "no picture");
        sprites.Clean();
        Assert.Same(portrait, sprites.Get(file));
        Assert.Equal((3f, 2f), (portrait.Size.X, portrait.Size.Y));
        // Pixels are held with the colour multiplied by alpha: 255 red at alpha 128 becomes 128.
        Assert.Equal([128, 0, 0, 128], portrait.Page.ReadPixels().Levels[0][..4]);

        var other = file + ".png";
        File.Move(file, other);
        Assert.Throws<InvalidDataException>(() => sprites.Get(other));
        File.Delete(other);
    }

    private sealed class Bridge : ComponentBridge
    {
        protected override Behaviour AddTargetComponent() => Object.Add<Pillar>();
    }

    private sealed class Pillar : Behaviour
    {
        public int SeenAtFirst { get; private set; }

        /// <summary>
        /// Counts itself too, so 0 can only mean that this was not called yet.
        /// </summary>
        protected override void OnCreated() => SeenAtFirst = Object.Behaviours.OfType<Pillar>().Count();
    }

    private sealed class Sharer : Behaviour
    {
        public bool IsFilled { get; set; }

        protected override void OnFirstFrame() => Assert.True(IsFilled);
    }
}
