/*
 * Runs tweens on one object and checks where they lead, in which order their calls come and how
 * they can be ended. The object hangs under a parent at 10,0, so its world and local positions
 * differ and mixing them up would show. Tests start tweens, step the host by frames of 1/60 s and
 * compare with values worked out from the durations. End calls write to _heard, which gives the
 * order to check.
 */
using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Engine.Tests.Animation;

public sealed class TweenTests : StageTest
{
    private readonly SceneObject _thing;
    private readonly List<string> _heard = [];

    public TweenTests() => _thing = new SceneObject("thing", new SceneObject("parent") { Transform = { AnchoredPosition = new Vector2(10, 0) } });

    public static TheoryData<Ease> AllEases => [.. Enum.GetValues<Ease>()];

    [Theory]
    [MemberData(nameof(AllEases))]
    public void Every_ease_leads_from_start_to_end_without_a_jump(Ease ease)
    {
        Assert.Equal(0, ease.Apply(0), 4);
        Assert.Equal(1, ease.Apply(1), 4);
        // Hold is left out because it does not lead gradually from 0 to 1. For the others, 0.02 in
        // a step of 0.001 allows up to twenty times the pace of a straight line, which leaves room
        // for steep eases but not for a break.
        if (ease == Ease.Hold)
            return;
        for (var time = 0f; time < 1; time += 0.001f)
            Assert.True(Math.Abs(ease.Apply(time + 0.001f) - ease.Apply(time)) < 0.02f, $"jumps at {time}");
    }

    [Fact]
    public void Each_kind_of_motion_ends_where_it_was_told()
    {
        var image = _thing.Add<Image>();
        _thing.Transform.MoveTo(new Vector2(3, 4), 0.2f);
        _thing.Transform.ScaleTo(new Vector2(2, 3), 0.2f, Ease.OutBack);
        _thing.Transform.TurnTo(720, 0.2f, Ease.OutElastic);
        _thing.Transform.SizeTo(new Vector2(50, 60), 0.2f);
        _thing.FadeTo(0.5f, 0.2f);
        image.ColorTo(Color.Red, 0.2f);
        image.FillTo(0.25f, 0.2f);
        Host.Run(6);
        // The world position starts at 10,0 because of the parent, so halfway to 3,4 its X must
        // lie strictly between 3 and 10.
        Assert.InRange(_thing.Transform.Position.X, 3.1f, 9.9f);

        Host.Run(6);
        // After 12 frames the 0.2 s are over and finished tweens must have left the list. Values
        // are compared exactly, as the last step has to land on the goal; just the world position,
        // which depends on the parent, gets a tolerance. The turn stays 720 and is not cut down to
        // 0.
        Assert.Equal(0, Stage.Tweens.Count);
        Assert.True(Vector2.Distance(new Vector2(3, 4), _thing.Transform.Position) < 1e-4);
        Assert.Equal(new Vector2(2, 3), _thing.Transform.Scale);
        Assert.Equal(720, _thing.Transform.Rotation);
        Assert.Equal(new Vector2(50, 60), _thing.Transform.Size);
        Assert.Equal(0.5f, _thing.Alpha);
        Assert.Equal(Color.Red, image.Color);
        Assert.Equal(0.25f, image.Fill);
    }

    [Fact]
    public void A_window_pops_in_over_its_size_and_rests_at_exactly_one()
    {
        _thing.Transform.Scale = Vector2.Zero;
        // Both tweens are made before either runs, so the second has to take its start when its
        // turn comes, at 1.1, and not the 0 of now. Together they last 0.24 s, which 15 frames
        // cover.
        Stage.Tweens.Sequence().Append(_thing.Transform.ScaleTo(1.1f, 0.16f)).Append(_thing.Transform.ScaleTo(1, 0.08f));
        var largest = 0f;
        for (var frame = 0; frame < 15; frame++)
        {
            Host.Step();
            largest = Math.Max(largest, _thing.Transform.Scale.X);
        }

        // The peak falls at 0.16 s, or 9.6 frames, so no frame need hit 1.1 exactly; the lower
        // bound allows for that.
        Assert.InRange(largest, 1.08f, 1.1f);
        Assert.Equal(Vector2.One, _thing.Transform.Scale);
    }

    [Fact]
    public void A_sequence_keeps_its_order_in_every_pass()
    {
        // Join runs the fade beside the scaling, and at 0.05 s against 0.1 s it ends first, so
        // "gone" comes before "large". A pass lasts 0.2 s with the wait, and Repeat(2) means two
        // passes in all, done after 24 of the 40 frames. The second pass says "start 1" again, so
        // the scale is put back before it begins.
        Stage.Tweens.Sequence(_thing)
            .Call(() => _heard.Add($"start {_thing.Transform.Scale.X}"))
            .Append(_thing.Transform.ScaleTo(2, 0.1f).Then(() => _heard.Add("large")))
            .Join(_thing.FadeTo(0, 0.05f).Then(() => _heard.Add("gone")))
            .Wait(0.1f)
            .Call(() => _heard.Add("end"))
            .Repeat(2)
            .Then(() => _heard.Add("done"));
        Host.Run(40);
        string[] pass = ["start 1", "gone", "large", "end"];
        Assert.Equal([.. pass, .. pass, "done"], _heard);
        Assert.Equal(0, _thing.Alpha);
    }

    /// <summary>
    /// After 30 frames the linear tween stands at about 0.5. Stopping, pausing or destroying its
    /// owner leaves it there without the end call, while finishing jumps to 1 and makes the call. A
    /// paused tween that plays again gets there in the 60 frames that follow.
    /// </summary>
    [Theory]
    [InlineData("stop", 0.4, 0.6, "")]
    [InlineData("finish", 1, 1, "end")]
    [InlineData("stop all", 0.4, 0.6, "")]
    [InlineData("finish all", 1, 1, "end")]
    [InlineData("pause", 0.4, 0.6, "")]
    [InlineData("pause, play", 1, 1, "end")]
    [InlineData("destroy", 0.4, 0.6, "")]
    public void A_tween_can_end_in_several_ways(string way, double least, double most, string heard)
    {
        var scale = 0f;
        Stage.Tweens.Number(0, 1, 1, value => scale = value, Ease.Linear, _thing).Then(() => _heard.Add("end"));
        Host.Run(30);
        foreach (var action in way.Split(", "))
            Act(action);
        Host.Run(60);
        Assert.InRange(scale, (float)least, (float)most);
        Assert.Equal(heard, string.Join(" ", _heard));
    }

    [Fact]
    public void Endless_motion_swings_back_and_keeps_to_its_clock()
    {
        // Game time runs at half speed, so the scaling needs 60 frames for one way and stands at
        // 2, while the turn in real time has gone there and back to 0. The next 3600 frames are 30
        // s of game time, or 30 full swings, so the scale is at 2 again, checked more loosely for
        // the rounding gathered on the way.
        Stage.Time.Scale = 0.5f;
        var slow = _thing.Transform.ScaleTo(2, 0.5f, Ease.Linear).BackAndForth();
        var real = _thing.Transform.TurnTo(90, 0.5f, Ease.Linear).BackAndForth().InRealTime();
        Host.Run(60);
        Assert.Equal(2, _thing.Transform.Scale.X, 2);
        Assert.Equal(0, _thing.Transform.Rotation, 2);
        Host.Run(60 * 60);
        Assert.Equal(2, _thing.Transform.Scale.X, 1);
        Stage.Tweens.FinishAll();
        Assert.True(slow.IsDone && real.IsDone);
        Assert.Equal(2, _thing.Transform.Scale.X, 1);
    }

    [Fact]
    public void Shaking_and_flying_leave_the_object_in_place()
    {
        _thing.Transform.ShakeScale(0.1f, 0.5f);
        _thing.Transform.MoveInArcTo(new Vector2(20, 0), 3, 0.5f, Ease.Linear);
        Host.Run(15);
        Assert.NotEqual(Vector2.One, _thing.Transform.Scale);
        // Halfway from 10,0 to 20,0 the arc is at its full height of 3, which gives 15,3.
        Assert.True(Vector2.Distance(new Vector2(15, 3), _thing.Transform.Position) < 0.1f);
        Host.Run(15);
        Assert.Equal(Vector2.One, _thing.Transform.Scale);
        Assert.True(Vector2.Distance(new Vector2(20, 0), _thing.Transform.Position) < 1e-4);

        _thing.Transform.MoveAlong([new Vector2(20, 10), new Vector2(30, 10)], 1, Ease.Linear);
        Host.Run(60);
        Assert.True(Vector2.Distance(new Vector2(30, 10), _thing.Transform.Position) < 1e-4);
    }

    [Fact]
    public void A_failing_end_call_is_logged_once_and_hurts_nobody()
    {
        ExpectsProblems = true;
        // Both calls fall due together. The first one throws, and the second must still be made.
        // Three frames are run to show that the failed call is not tried again, as that would log
        // more than one entry.
        _thing.After(0, () => throw new InvalidOperationException("broken"));
        _thing.After(0, () => _heard.Add("after"));
        Host.Run(3);
        Assert.Equal(["after"], _heard);
        Assert.Contains("parent/thing", Assert.Single(Log).Text);
    }

    [Fact]
    public void Following_a_goal_arrives_without_swinging()
    {
        var (value, speed) = (1.5f, 0f);
        for (var frame = 0; frame < 60; frame++)
        {
            var before = value;
            // The speed is carried from call to call through the ref, so the same variable must be
            // passed each time. The range check fails if the value passes the goal of 1 or moves
            // back towards where it came from.
            value = Easing.Follow(value, 1, ref speed, 0.2f, 1 / 60f);
            Assert.InRange(value, 1, before);
        }

        Assert.Equal(1, value, 3);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 50; i++)
        {
            // These tweens repeat without end, so none is added or removed while measuring. The
            // sequences last 0.2 s and so start over about five times in each round of 60 frames.
            _thing.Transform.MoveLocalTo(new Vector2(i), 1).BackAndForth();
            Stage.Tweens.Sequence(_thing).Append(_thing.FadeTo(0, 0.1f)).Append(_thing.FadeTo(1, 0.1f)).Repeat();
        }

        Host.Run(60);
        Assert.Equal(0, Allocations.OfEach(() => Host.Run(60)));
    }

    /// <summary>
    /// Turns a word from the theory's data into a call, either on the object's own tweens or on
    /// those of the whole stage. An unknown word throws, so a slip in the data fails instead of
    /// testing nothing.
    /// </summary>
    private void Act(string action)
    {
        switch (action)
        {
            case "stop":
                _thing.StopTweens();
                break;
            case "finish":
                _thing.FinishTweens();
                break;
            case "stop all":
                Stage.Tweens.StopAll();
                break;
            case "finish all":
                Stage.Tweens.FinishAll();
                break;
            case "pause":
                _thing.PauseTweens();
                break;
            case "play":
                _thing.PlayTweens();
                break;
            case "destroy":
                _thing.Destroy();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(action));
        }
    }
}
