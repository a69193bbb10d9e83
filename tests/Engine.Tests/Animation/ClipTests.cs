/*
 * Plays clips written as XML templates and compares positions, colours, marks and log entries with
 * figures worked out by hand. A test usually builds an object with Make, fetches its Animator,
 * plays a state and steps the host. Host.Run counts frames of 1/60 s, so 30 of them are half a
 * second. Some checks come straight after Play, before a frame has run, because a clip's first
 * pose must show at once. MarkListener records what marks call, and Degrees reads a turn back from
 * the world matrix.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Engine.Tests.Animation;

public sealed class ClipTests : StageTest
{
    [Fact]
    public void Tracks_lead_every_kind_of_value_and_give_it_back()
    {
        var window = Make("""
            <Object>
              <Object name="Panel" pos="100 0" scale="2"/>
              <Image name="Bar" size="10 10" color="#FFFFFF" sprite="white"><Object name="Light" active="false"/></Image>
              <Clips>
                <Clip name="appear" length="1" ease="linear">
                  <Track of="Panel" move="0:0,-50 1:0,50" scale="0:0.5 1:1.5" rotate="0:0 1:90" alpha="0:0 1:1"/>
                  <Track of="Bar" fill="0:0 1:1" size="0:10,10 1:30,10" color="0:#FFFFFF 1:#FF0000" sprite="0: 0.6:white"/>
                  <Track of="Bar/Light" active="0:false 0.5:true"/>
                </Clip>
                <Clip name="rest"/>
              </Clips>
            </Object>
            """);
        var panel = window.Find("Panel")!.Transform;
        var bar = window.Find("Bar")!;
        var image = bar.Get<Image>()!;
        var animator = window.Get<Animator>()!;

        // Track values work on top of the object's own: Panel stands at 100,0, so a move of 0,-50
        // shows it at 100,-50 as soon as Play returns. The sprite track begins with an empty key,
        // which takes the sprite away until 0.6 s.
        animator.Play("appear");
        Assert.Equal(new Vector2(100, -50), panel.Position);
        Assert.Null(image.Sprite);
        Host.Run(30);
        // Halfway through, the move is 0,0 and the track's scale is 1, which times the panel's own
        // 2 gives 2. The length of the matrix row is measured because the panel is also turned by
        // 45 degrees. Green has fallen from 255 to about 127.5, hence the tolerance of 2.
        Assert.True(Vector2.Distance(new Vector2(100, 0), panel.Position) < 0.01f);
        Assert.Equal(2, new Vector2(panel.World.M11, panel.World.M12).Length(), 3);
        Assert.Equal(0.5f, panel.WorldAlpha, 3);
        Assert.Equal(0.5f, image.Fill, 3);
        Assert.Equal(20, bar.Transform.Size.X, 2);
        Assert.Equal(128, image.Color.G, 2.0);
        Assert.True(bar.Find("Light")!.ActiveInTree);
        // The clip has ended by now but its last values hold, so the sprite that came at 0.6 s is
        // still there.
        Host.Run(60);
        Assert.Equal(Stage.Assets.White, image.Sprite);

        // Fill is set by code after the clip has led it. The next clip has no tracks, so led
        // values fall back to the object's own, and for Fill that is now 0.3.
        image.Fill = 0.3f;
        animator.Play("rest");
        Assert.Equal(new Vector2(100, 0), panel.Position);
        Assert.Equal(1, panel.WorldAlpha);
        Assert.Equal(Color.White, image.Color);
        Assert.False(bar.Find("Light")!.ActiveSelf);
        Assert.Equal(0.3f, image.Fill);
    }

    /// <summary>
    /// The scale stays at 0.01 for the first second, and the child must report an alpha of 0 rather
    /// than show as a dot. After 90 frames, at 1.5 s, the scale is about 0.5 and the alpha is 1
    /// again.
    /// </summary>
    [Fact]
    public void What_waits_for_its_turn_leaves_no_speck()
    {
        var window = Make("""
            <Object>
              <Object name="Prize"><Object name="Text"/></Object>
              <Clips><Clip name="appear" length="2" ease="linear"><Track of="Prize" scale="0:0.01 1:0.01 2:1"/></Clip></Clips>
            </Object>
            """);
        var text = window.Find("Prize/Text")!.Transform;
        Assert.Equal(1, text.WorldAlpha);
        window.Get<Animator>()!.Play("appear");
        Assert.Equal(0, text.WorldAlpha);
        Host.Run(90);
        Assert.Equal(1, text.WorldAlpha);
    }

    /// <summary>
    /// The cases are ordinary frames, a clip ten times as fast, where a frame spans 1/6 s of it,
    /// and a single frame of 5 s that swallows the whole clip. In the last, all four marks fall due
    /// together and must still come in order of time.
    /// </summary>
    [Theory]
    [InlineData(1, 1 / 60f)]
    [InlineData(10, 1 / 60f)]
    [InlineData(1, 5f)]
    public void Marks_call_once_each_and_in_order(float speed, float frame)
    {
        // The marks stand out of order in the XML, so the order heard has to come from their
        // times.
        var window = Make("""
            <Object with="MarkListener">
              <Clips>
                <Clip name="open" length="1" next="idle">
                  <Mark at="1" call="Say" text="end"/><Mark at="0" call="Say" text="start"/><Mark at="0.5" call="Ring"/><Mark at="0.51" call="Say" text="after"/>
                </Clip>
                <Clip name="idle" length="2"/>
              </Clips>
            </Object>
            """);
        var heard = window.Get<MarkListener>()!.Heard;
        var animator = window.Get<Animator>()!;
        animator.Finished += state => heard.Add("finished " + state);
        animator.Speed = speed;
        animator.Play("open");
        // Steps until the clip's one second is used up at any speed: about 60 steps, about 6, or
        // just one.
        for (var time = 0f; time * speed < 1; time += frame)
            Host.Step(frame);
        Assert.Equal(["start", "ring", "after", "end", "finished open"], heard);
        Assert.Equal("idle", animator.State);
    }

    /// <summary>
    /// The switch at 0.1 s drops the mark that shares its time, so "never" is not heard. Clip b
    /// then speaks at about 0.6 s and destroys the object at about 1 s. Were it still alive, the
    /// loop would speak again at 1.6 s, well within the 120 frames.
    /// </summary>
    [Fact]
    public void A_mark_may_change_the_clip_or_end_its_object()
    {
        var window = Make("""
            <Object with="MarkListener">
              <Clips>
                <Clip name="a" length="1"><Mark at="0.1" call="Switch" text="b"/><Mark at="0.1" call="Say" text="never"/></Clip>
                <Clip name="b" length="1" loop="true"><Mark at="0.5" call="Say" text="b"/><Mark at="0.9" call="End"/></Clip>
              </Clips>
            </Object>
            """);
        window.Get<Animator>()!.Play("a");
        Host.Run(120);
        Assert.Equal(["b"], window.Get<MarkListener>()!.Heard);
        Assert.True(window.IsDestroyed);
    }

    [Fact]
    public void The_first_clip_plays_whenever_the_object_is_shown()
    {
        var lamp = Make("""
            <Object>
              <Clips play="sway">
                <Clip name="sway" length="4" loop="true"><Track rotate="0:0 0.5:10 1:0" every="1" ease="linear"/></Clip>
                <Clip name="vanish" length="0.1"><Track active="0:true 0.1:false"/></Clip>
              </Clips>
            </Object>
            """);
        var animator = lamp.Get<Animator>()!;
        // The track repeats each second within the clip of 4 s. After 4.25 s the clip has looped
        // once and the track is a quarter into its beat, halfway from 0 to 10 degrees, which gives
        // 5.
        Host.Run(60 * 4 + 15);
        Assert.Equal(5, Degrees(lamp), 1.0);

        animator.Play("vanish");
        Host.Run(10);
        Assert.False(lamp.ActiveSelf);
        // Showing the object again starts the clip named by play from its beginning, in place of
        // vanish, so 15 frames later the turn is 5 once more.
        lamp.SetActive(true);
        Assert.Equal("sway", animator.State);
        Host.Run(15);
        Assert.Equal(5, Degrees(lamp), 1.0);

        animator.Enabled = false;
        Host.Run(30);
        Assert.Equal(5, Degrees(lamp), 1.0);
    }

    /// <summary>
    /// The rotate track of "right" has just one key, at 1 s, so it sets out from the 20 degrees
    /// that "left" has put there. At frame 30 it is halfway to -20, at 0, and the key at 0.5 s
    /// empties the sprite. The clip loops, but once="true" keeps the track at its end, so it still
    /// shows -20 after 90 frames instead of starting over.
    /// </summary>
    [Fact]
    public void A_late_first_key_is_reached_from_what_shows()
    {
        var window = Make("""
            <Object>
              <Image name="Face" sprite="white" size="4 4"/>
              <Clips>
                <Clip name="left"><Track of="Face" rotate="20"/></Clip>
                <Clip name="right" length="1" loop="true" ease="linear"><Track of="Face" rotate="1:-20" sprite="0.5:" once="true"/></Clip>
              </Clips>
            </Object>
            """);
        var face = window.Find("Face")!;
        window.Get<Animator>()!.Play("left");
        window.Get<Animator>()!.Play("right");
        Assert.Equal(20, Degrees(face));
        Host.Run(29);
        Assert.NotNull(face.Get<Image>()!.Sprite);
        Host.Run(1);
        Assert.Equal((0, null), (Degrees(face), face.Get<Image>()!.Sprite));
        Host.Run(60);
        Assert.Equal(-20, Degrees(face));
    }

    [Fact]
    public void Clips_come_from_shared_files_with_values_and_from_kit_pieces()
    {
        Assets["UI/Kit/MotionPop.xml"] = """
            <Clips panel="Panel" most="1.5">
              <Clip name="appear" length="0.5"><Track of="{panel}" scale="{most}"/></Clip><Clip name="idle" length="3"/>
            </Clips>
            """;
        Assets["UI/Kit/Card.xml"] = """
            <Kit panel="Sheet"><Object><Object name="{panel}"/><Clips from="Kit/MotionPop" panel="{panel}"/></Object></Kit>
            """;
        // The name Paper travels from the Card element into the kit piece and on into the shared
        // clips, where it replaces the default Panel. No value is passed for most, so its default
        // of 1.5 applies. The card's own idle of 7 s wins over the shared one of 3 s, while appear
        // stays as shared.
        var card = Make("""<Card panel="Paper"><Clips><Clip name="idle" length="7"/></Clips></Card>""");
        var animator = card.Get<Animator>()!;
        animator.Play("appear");
        Assert.Equal(1.5f, card.Find("Paper")!.Transform.World.M11);
        Assert.Equal((0.5f, 7), (animator.LengthOf("appear"), animator.LengthOf("idle")));

        // Fetched directly, with no element to pass values, the shared clips keep their own idle
        // of 3 s. The path holds clips and not an object, so Find gives null for it.
        var plain = new SceneObject("plain");
        plain.Add<Animator>().Clips = Stage.Templates.FindClips("UI/Kit/MotionPop");
        Assert.Equal(3, plain.Get<Animator>()!.LengthOf("idle"));
        Assert.Null(Stage.Templates.Find("UI/Kit/MotionPop"));
    }

    [Fact]
    public void Parameters_play_clips_beside_the_state()
    {
        var boxes = Make("""
            <Object>
              <Object name="Box1"/><Object name="Box2"/><Object name="Dot"/>
              <Clips>
                <Clip name="opened1" when="open1"><Track of="Box1" rotate="10"/></Clip>
                <Clip name="opened2" when="open2"><Track of="Box2" rotate="20"/></Clip>
                <Clip name="third" when="index=3"><Track of="Dot" rotate="30"/></Clip>
              </Clips>
            </Object>
            """);
        var animator = boxes.Get<Animator>()!;
        // Set starts and ends clips that have a condition at once, without a frame or a call of
        // Play. Several run side by side, each until its own condition fails: open1 turning false
        // and index turning 4 free Box1 and Dot, while Box2 keeps its 20 degrees.
        animator.Set("open1", true);
        animator.Set("open2", true);
        animator.Set("index", 3);
        Assert.Equal([10, 20, 30], boxes.Children.Select(Degrees));
        animator.Set("open1", false);
        animator.Set("index", 4);
        Assert.Equal([0, 20, 0], boxes.Children.Select(Degrees));
    }

    /// <summary>
    /// Play and LengthOf both ask for the missing clip, yet just one entry is logged. The length of
    /// 1 s leaves a caller that waits for the clip with a usable time.
    /// </summary>
    [Fact]
    public void A_missing_clip_is_said_once_and_takes_a_second()
    {
        ExpectsProblems = true;
        var animator = new SceneObject("window").Add<Animator>();
        Assert.False(animator.Play("appear"));
        Assert.Equal(1, animator.LengthOf("appear"));
        Assert.Contains("appear", Assert.Single(Log).Text);
    }

    [Theory]
    [InlineData("""<Clip name="a"><Track scale="0:big"/></Clip>""", "'big' is not a number")]
    [InlineData("""<Clip name="a"><Track scale="1:1 0:2"/></Clip>""", "order")]
    [InlineData("""<Clip name="a"><Track scale="0:1 1:2:bouncy"/></Clip>""", "'bouncy' is none of")]
    [InlineData("""<Clip name="a" length="1"><Mark at="2" call="Say"/></Clip>""", "behind the end")]
    [InlineData("""<Clip name="a" next="b"/>""", "'b', which is no clip")]
    [InlineData("""<Clip name="a"><Track of="Panel/Titel" scale="1"/></Clip>""", "'Panel/Titel', which 'Object' does not have")]
    [InlineData("""<Clip name="a"><Track of="Panel" fill="1"/></Clip>""", "'Panel', which has none")]
    [InlineData("""<Clip name="a"><Track of="Panel/Title" alpha="0:0 1:1"/></Clip>""", "whose own alpha is 0")]
    [InlineData("""<Clip name="a"><Mark call="Explode"/></Clip>""", "'Explode', which no behaviour has")]
    public void Mistakes_name_their_line(string clip, string message)
    {
        ExpectsProblems = true;
        Assets["UI/Wrong.xml"] = $"<Object>\n  <Object name=\"Panel\"><Object name=\"Title\" alpha=\"0\"/></Object>\n  <Clips>\n{clip}</Clips></Object>";
        // Loading the template is enough to report the mistake; no object is made from it.
        Stage.Templates.Find("UI/Wrong");
        var entry = Assert.Single(Log);
        Assert.Equal(LogLevel.Error, entry.Level);
        Assert.StartsWith("UI/Wrong.xml:4: ", entry.Text);
        Assert.Contains(message, entry.Text);
    }

    [Fact]
    public void Thirty_running_clips_among_many_objects_allocate_nothing()
    {
        Assets["UI/Thing.xml"] = """
            <Object>
              <Image name="Body" size="10 10" sprite="white"/><Image name="Arm" size="10 10" sprite="white"/><Object name="Still"/>
              <Clips play="idle">
                <Clip name="idle" length="1.8" loop="true">
                  <Track of="Body" scale="0:1 0.9:1.015 1.8:1" color="0:#FFFFFF 0.9:#FF8888 1.8:#FFFFFF"/>
                  <Track of="Arm" rotate="0:-6 0.9:6 1.8:-6" sprite="0:white 1:"/><Track of="Still" alpha="1" active="true"/>
                </Clip>
              </Clips>
            </Object>
            """;
        var root = new SceneObject("root");
        root.Add<Canvas>();
        for (var i = 0; i < 30; i++)
            Stage.Templates.Make("UI/Thing", root);
        for (var i = 0; i < 130; i++)
            new SceneObject("other", root).Add<Image>().Sprite = Stage.Assets.White;

        // This first run gets one-time allocations out of the way before anything is measured.
        Run();
        Assert.Equal(0, Allocations.OfEach(Run));

        void Run()
        {
            // 150 frames are 2.5 s, longer than the clip of 1.8 s, so each measured round also
            // passes the point where the clips loop. Preparing the drawing is part of the round,
            // so it must not allocate either.
            for (var frame = 0; frame < 150; frame++)
            {
                Host.Step();
                Stage.Drawing.Prepare();
            }
        }
    }

    /// <summary>
    /// The first row of the world matrix is the turned and scaled x axis, so the angle comes out
    /// the same at any positive scale. Turns of parents are included, the result lies between -180
    /// and 180, and rounding to two places lets tests compare it exactly.
    /// </summary>
    private static float Degrees(SceneObject thing) =>
        MathF.Round(MathF.Atan2(thing.Transform.World.M12, thing.Transform.World.M11) * 180 / MathF.PI, 2);

    /// <summary>
    /// Puts the text among the assets and makes it by path, so it is loaded as a template file
    /// would be. Assets wants the extension, Templates does not.
    /// </summary>
    private SceneObject Make(string template)
    {
        Assets["UI/Test.xml"] = template;
        return Stage.Templates.Make("UI/Test")!;
    }
}
