/*
 * Builds small trees of pictures under one root canvas and checks what the stage's draw list makes
 * of them: order, corners, alpha, clipping and what a touch hits. Most checks go through Drawn,
 * which prepares the list and names its items from the bottom up, or through Hit, which gives the
 * topmost object at a screen point. The last test plays one scene twice and compares the finished
 * pictures, to show that mending the list frame by frame ends where building it at once does.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Hosting;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Tests.Drawing;

public sealed class DrawListTests : StageTest
{
    private readonly SceneObject _root;

    public DrawListTests()
    {
        _root = new SceneObject("root");
        _root.Add<Canvas>();
    }

    [Fact]
    public void Canvases_lie_by_their_order_and_pictures_by_the_tree()
    {
        var early = Picture("early", _root);
        var window = new SceneObject("window", _root);
        var canvas = window.Add<Canvas>();
        canvas.Order = 10;
        Picture("in window", window);
        Picture("late", _root);
        Assert.Equal("early, late, in window", Drawn());

        // The root canvas keeps its default order, which lies between -1 and 10, so the window
        // goes from the top to the bottom.
        canvas.Order = -1;
        Assert.Equal("in window, early, late", Drawn());
        // The root's children were early, window, late. Index 2 puts early last, so it is drawn
        // over late and is the one that Hit finds.
        early.SiblingIndex = 2;
        Assert.Equal("in window, late, early", Drawn());
        Assert.Equal("early", Stage.Drawing.Hit(Stage.Screen.Size / 2)?.Name);
    }

    [Fact]
    public void Pictures_come_and_go_on_objects_that_are_shown_already()
    {
        var plain = new SceneObject("plain", _root);
        Assert.Equal("", Drawn());
        // An Image without a sprite is listed as well.
        var image = plain.Add<Image>();
        Assert.Equal("plain", Drawn());
        image.Enabled = false;
        Assert.Equal("", Drawn());
        image.Enabled = true;
        Assert.Equal("plain", Drawn());
        image.Remove();
        Assert.Equal("", Drawn());
    }

    [Fact]
    public void A_hole_shows_what_lies_in_it_and_lets_touches_through()
    {
        // Around the middle, behind and veil reach 3 to each side and the hole only 1. So x = 0
        // lies in the hole and x = 2 beside it, where the veil takes the touch.
        Picture("behind", _root).Transform.Size = new Vector2(6);
        var hole = new SceneObject("hole", _root);
        hole.Transform.Size = new Vector2(2);
        var frame = hole.Add<Image>();
        var mask = hole.Add<Hole>();
        Picture("veil", hole).Transform.Size = new Vector2(6);
        Assert.Equal("behind, hole, veil", Drawn());
        Assert.Equal(("behind", "veil"), (HitAt(0), HitAt(2)));

        // This takes the hole's own picture off the list, but the hole still lets the touch at 0
        // through to what lies behind.
        mask.ShowMaskGraphic = false;
        Assert.Equal(("behind, veil", "behind"), (Drawn(), HitAt(0)));
        // Without the mask the veil covers the middle again, and the frame's Image is enabled.
        mask.Enabled = false;
        Assert.Equal(("veil", true), (HitAt(0), frame.Enabled));

        string? HitAt(float x) => Stage.Drawing.Hit(Stage.UiCamera.ToScreen(new Vector2(x, 0)))?.Name;
    }

    [Fact]
    public void What_grew_while_it_was_hidden_is_drawn_in_its_new_size()
    {
        var picture = Picture("picture", _root);
        picture.Transform.Stretch();
        _root.Transform.Size = new Vector2(2);
        // Gives the list corners for size 2. Without this there would be nothing outdated for the
        // later change to put right.
        Stage.Drawing.Prepare();
        picture.SetActive(false);
        Stage.Drawing.Prepare();
        _root.Transform.Size = new Vector2(4);
        picture.SetActive(true);
        Stage.Drawing.Prepare();
        // The first four vertices are the picture's corners. It is centred, so its right edge at 2
        // means a width of 4.
        Assert.Equal(4, Stage.Drawing.Vertices.Take(4).Max(static corner => corner.Position.X) * 2);
    }

    [Fact]
    public void A_picture_takes_the_alpha_of_its_new_parent()
    {
        var pale = new SceneObject("pale", _root) { Alpha = 0.5f };
        var picture = Picture("picture", _root);
        // Reading the alpha here, before the move, also shows that the value is not kept from the
        // old parent.
        Assert.Equal(1, picture.Transform.WorldAlpha);
        picture.SetParent(pale);
        Assert.Equal(0.5f, picture.Transform.WorldAlpha);
    }

    [Fact]
    public void A_list_in_a_list_is_cut_by_both()
    {
        // Outer reaches 50 each way, inner 200 sideways and 10 up and down, so what is left is 50
        // by 10 from the middle. (40, 15) lies outside inner and (90, 5) outside outer, though the
        // picture covers both.
        var outer = Area("outer", _root, 100, 100);
        var inner = Area("inner", outer, 400, 20);
        Picture("picture", inner);
        Assert.Equal("picture", Stage.Drawing.Hit(OnScreen(40, 5))?.Name);
        Assert.Null(Stage.Drawing.Hit(OnScreen(40, 15)));
        Assert.Null(Stage.Drawing.Hit(OnScreen(90, 5)));
    }

    /// <summary>What a window shows is mended from frame to frame; the first look gets all of it anew.</summary>
    [Fact]
    public void Who_has_looked_all_along_sees_what_a_first_look_shows() => Assert.Equal(Play(isWatched: false), Play(isWatched: true));

    /// <summary>
    /// Both runs take the same steps and differ only in whether Prepare follows each one. The scene
    /// holds what is hard to mend: a card that starts at scale 0, texts that change size, and
    /// particles hidden for ten frames and shown again.
    /// </summary>
    private byte[] Play(bool isWatched)
    {
        Assets["UI/Scene.xml"] = """
            <Object with="CanvasRoot Canvas">
              <Label text="Title" pos="0 200"/>
              <Object name="Card" scale="0"><Image sprite="white" color="#333333" size="200 60"/><Label text="Grows"/></Object>
              <Label name="Gain" text="+4" scale="0.4" pos="300 0"/>
              <Particles name="Sparks" sprites="white" playsWhenShown="false" burst="9" life="9" speed="100" sizes="9" pos="0 -100"/>
            </Object>
            """;
        using var game = new HeadlessHost(new StageOptions { Assets = Assets });
        var scene = game.Stage.Templates.Make("UI/Scene")!;
        var (card, gain, sparks) = (scene.Find("Card")!, scene.Find("Gain")!, scene.Find("Sparks")!);
        // Needed because the template sets playsWhenShown to false.
        sparks.Get<Particles>()!.Play();
        Run(1);
        sparks.SetActive(false);
        Run(9);
        card.Alpha = 0.9f;
        Run(1);
        sparks.SetActive(true);
        for (var size = 0.1f; size < 1; size += 0.1f)
        {
            card.Transform.Scale = new Vector2(size);
            gain.Transform.Scale = new Vector2(0.4f + size);
            Run(1);
        }

        using var pictures = new PictureRenderer();
        using var picture = pictures.Draw(game.Stage);
        return picture.Bytes;

        void Run(int frames)
        {
            for (; frames > 0; frames--)
            {
                game.Step();
                if (isWatched)
                    game.Stage.Drawing.Prepare();
            }
        }
    }

    private static SceneObject Area(string name, SceneObject parent, float width, float height)
    {
        var area = new SceneObject(name, parent) { Transform = { Size = new Vector2(width, height) } };
        area.Add<ClipArea>();
        return area;
    }

    /// <summary>
    /// Far larger than the areas and holes of these tests, so that only they decide what is cut
    /// off. Touch is on because the tests also look for the picture with Hit.
    /// </summary>
    private SceneObject Picture(string name, SceneObject parent)
    {
        var picture = new SceneObject(name, parent) { Transform = { Size = new Vector2(1000) } };
        var image = picture.Add<Image>();
        image.Sprite = Stage.Assets.White;
        image.Touch = true;
        return picture;
    }

    private Vector2 OnScreen(float x, float y) => Stage.UiCamera.ToScreen(new Vector2(x, y));

    private string Drawn()
    {
        // Changes to the tree reach Items through Prepare, so it has to come first.
        Stage.Drawing.Prepare();
        return string.Join(", ", Stage.Drawing.Items.Select(graphic => graphic.Name));
    }
}
