using Quillo.Engine.Animation;
using Quillo.Engine.Hosting;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;

namespace Quillo.Engine.Tests;

public sealed class StageTests : StageTest
{
    [Fact]
    public void A_frame_goes_through_its_parts_in_one_order()
    {
        Assets["UI/A.xml"] = """
            <TouchArea size="2000" with="Witness Canvas">
              <Clips play="talk"><Clip name="talk" loop="true"><Mark at="0.01" call="OnClip"/></Clip></Clips>
            </TouchArea>
            """;
        var heard = new List<string>();
        var witness = Stage.Templates.Make("UI/A")!.Get<Witness>()!;
        witness.Heard = heard;
        Stage.Tweens.Number(0, 1, 1, _ => heard.Add("tween"));
        witness.StartRoutine(After(null, "routine"));
        witness.StartRoutine(After(Wait.EndOfFrame, "end of frame"));
        Stage.Posts.Post(() => heard.Add("posted"));
        Stage.Pointer.Report(Stage.Screen.Size / 2, down: true);
        var dying = new SceneObject("dying");
        dying.Add<Witness>().Heard = heard;
        dying.Destroy();

        Stage.Update();
        Stage.Drawing.Prepare();
        heard.Add("drawn");
        Stage.EndFrame();
        Assert.Equal(
            ["posted", "pressed", "first frame", "first frame", "update", "update", "routine", "tween", "clip", "destroyed", "drawn", "end of frame"],
            heard);

        IEnumerator<Wait?> After(Wait? wait, string what)
        {
            yield return wait;
            heard.Add(what);
        }
    }

    [Fact]
    public void A_frame_that_was_not_drawn_still_ends_once()
    {
        var ends = 0;
        Stage.Routines.Start(CountEnds());
        Stage.Update();
        Stage.Update();
        Assert.Equal(1, ends);
        Stage.EndFrame();
        Stage.EndFrame();
        Assert.Equal(2, ends);

        IEnumerator<Wait?> CountEnds()
        {
            while (true)
            {
                yield return Wait.EndOfFrame;
                ends++;
            }
        }
    }

    [Fact]
    public async Task Work_in_the_background_belongs_to_the_game_that_started_it()
    {
        var own = Stage;
        var ofTask = Task.Run(async () =>
        {
            await Task.Yield();
            return Stage.Current;
        });
        using var other = new HeadlessHost(new StageOptions { Assets = Assets });
        Assert.Same(other.Stage, Stage.Current);
        Assert.Same(own, await ofTask);
        Host.Step();
        Assert.Same(own, Stage.Current);
    }

    [Fact]
    public void An_error_in_every_frame_does_not_fill_the_log()
    {
        ExpectsProblems = true;
        Stage.Routines.Start(Fail());
        Host.Run(3000);
        Assert.InRange(Log.Count, 5, 20);

        IEnumerator<Wait?> Fail()
        {
            while (true)
            {
                Stage.Guard(this, static _ => throw new InvalidOperationException("on purpose"));
                yield return null;
            }
        }
    }

    internal sealed class Witness : Behaviour, IUpdate, IPointerPressHandler
    {
        public List<string> Heard { get; set; } = [];

        public void OnPointerDown() => Heard.Add("pressed");

        public void OnPointerUp()
        {
        }

        public void Update() => Heard.Add("update");

        [ClipMark]
        public void OnClip() => Heard.Add("clip");

        protected override void OnFirstFrame() => Heard.Add("first frame");

        protected override void OnDestroyed() => Heard.Add("destroyed");
    }
}
