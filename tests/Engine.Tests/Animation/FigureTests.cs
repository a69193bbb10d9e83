/*
 * Plays actions, skins and tweens on a small figure and checks which of them shows and when Ended
 * is raised. The constructor builds the figure anew for each test, with breathe looping from the
 * start; actions go on track 1 above it. Frames last 1/60 s, so the expected moments follow from
 * the clip lengths.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Tests.Animation;

public sealed class FigureTests : StageTest
{
    private readonly Figure _figure;
    private readonly List<string> _ended = [];

    public FigureTests()
    {
        Assets["UI/Guest.xml"] = """
            <Figure>
              <Object name="Body"><Image name="Hat" active="false"/><Image name="Face" sprite="white" size="4 4"/></Object>
              <Clips play="breathe">
                <Clip name="breathe" length="1" loop="true"><Track scale="0:1 0.5:1.1 1:1"/><Track of="Body" rotate="0:-10 1:10"/></Clip>
                <Clip name="happy" length="0.5"><Track of="Body" rotate="30"/><Track of="Body/Hat" active="true"/></Clip>
                <Clip name="walk" length="0.2" loop="true"><Track of="Body" move="0:0,0 0.1:0,10 0.2:0,0"/></Clip>
                <Skin name="cook"><Track of="Body/Hat" active="true"/><Track of="Body/Face" color="#FF0000"/></Skin>
                <Skin name="plain"/>
              </Clips>
            </Figure>
            """;
        _figure = Stage.Templates.Make("UI/Guest")!.Get<Figure>()!;
        _figure.Ended += _ended.Add;
    }

    private SceneObject Hat => _figure.Object.Find("Body/Hat")!;

    /// <summary>
    /// A pass of happy takes 30 frames and one of walk 12. Played once, happy is named once;
    /// looping, it is named after each pass, so 59 frames give one name and 60 give two. There is
    /// no clip for dance, so Play gives false, but its end is still raised a frame later for
    /// whoever waits for it.
    /// </summary>
    [Theory]
    [InlineData("happy", false, 60, "happy")]
    [InlineData("happy", true, 59, "happy")]
    [InlineData("happy", true, 60, "happy happy")]
    [InlineData("walk", false, 13, "walk")]
    [InlineData("dance", false, 1, "dance")]
    public void An_action_says_that_it_was_played_through(string action, bool loops, int frames, string ended)
    {
        ExpectsProblems = action == "dance";
        Assert.Equal(action != "dance", _figure.Play(1, action, loops));
        Assert.Empty(_ended);
        Host.Run(frames);
        // The breathing below ends a pass each second and would mix into the names.
        _ended.RemoveAll(static action => action == "breathe");
        Assert.Equal(ended, string.Join(' ', _ended));
    }

    [Fact]
    public void Higher_tracks_cover_lower_ones_until_they_are_cleared()
    {
        var body = _figure.Object.Find("Body")!.Transform;
        _figure.Play(1, "happy", loops: false);
        Host.Run(50);
        // After 50 frames happy is over but holds its turn of 30. It has no track for the root, so
        // breathe still scales that.
        Assert.Equal(30, body.ClipTurn);
        Assert.True(Hat.ActiveSelf);
        Assert.NotEqual(1, _figure.Transform.ClipScale.X);

        _figure.ClearTrack(1);
        // Breathing went on while covered: at 0.83 s it is five sixths of the way from -10 to 10,
        // about 6.7 on a straight line.
        Assert.InRange(body.ClipTurn, 5, 10);
        Assert.False(Hat.ActiveSelf);
        _figure.ClearTracks();
        Assert.Equal((0, Vector2.One), (body.ClipTurn, _figure.Transform.ClipScale));
    }

    [Fact]
    public void Time_can_stand_still_and_start_anywhere()
    {
        _figure.Restart(from: 0.5f);
        Assert.Equal(1.1f, _figure.Transform.ClipScale.X);
        _figure.Speed = 0;
        Host.Run(100);
        Assert.Equal(1.1f, _figure.Transform.ClipScale.X);
        _figure.Speed = 1;
        // Half of the pass is left, which is 30 frames, and one more allows for rounding.
        Host.Run(31);
        Assert.Equal(["breathe"], _ended);
    }

    [Fact]
    public void Skins_replace_each_other_and_stay_under_actions()
    {
        var face = _figure.Object.Find("Body/Face")!.Get<Image>()!;
        Assert.False(_figure.Wear("pirate"));
        Assert.True(_figure.Wear("cook"));
        Assert.Equal((true, 0), (Hat.ActiveSelf, face.Color.G));
        _figure.Play(1, "happy", loops: false);
        // The action holds the hat above the skins, so this change frees just the face colour; the
        // hat goes once track 1 is cleared.
        Assert.True(_figure.Wear("plain"));
        Assert.Equal((true, 255), (Hat.ActiveSelf, face.Color.G));
        _figure.ClearTrack(1);
        Assert.False(Hat.ActiveSelf);
    }

    [Fact]
    public void A_walking_figure_hops_and_glides_at_once()
    {
        _figure.Play(1, "walk", loops: true);
        _figure.Transform.MoveLocalTo(new Vector2(100, 0), 1, Ease.Linear);
        // The hop moves Body and the tween moves the root, so they add up: after 0.1 s, 10 of 100
        // along and 10 at the top of the hop.
        Host.Run(6);
        Assert.True(Vector2.Distance(new Vector2(10, 10), _figure.Object.Find("Body")!.Transform.Position) < 0.2f);
        Host.Run(54);
        Assert.Equal(100, _figure.Transform.LocalPosition.X, 3);
    }
}
