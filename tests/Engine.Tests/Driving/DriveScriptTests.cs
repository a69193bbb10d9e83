/*
 * Runs scripts of text commands against a small scene and checks their output, their failures and
 * whether the stage is asked to quit. Run starts a script and steps the host until it is done or
 * has failed, since commands such as wait and until take several frames.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;

namespace Quillo.Engine.Tests.Driving;

public sealed class DriveScriptTests : StageTest
{
    private readonly StringWriter _output = new();

    [Fact]
    public void A_script_finds_taps_and_reads_what_a_person_would()
    {
        var root = new SceneObject("Root");
        root.Add<CanvasRoot>();
        root.Add<Canvas>();
        // The script calls this object Window, without the "(Clone)".
        var button = new SceneObject("Play", new SceneObject("Window(Clone)", root)) { Transform = { Size = new(200, 80) } };
        // The new name is how the script sees that its tap arrived: "until Played 5" waits for it.
        button.Add<Button>().Clicked += () => button.Name = "Played";

        Assert.Null(Run("until Window/Play\ntap Window/Play\nuntil Played 5\nprint Window/Played\n"));
        Assert.Contains("Window/Played: shown at 667,375 size 200x80", _output.ToString());
    }

    [Theory]
    [InlineData("wait 1\ntap Nowhere", "test:2: tap Nowhere: 'Nowhere' is not shown")]
    [InlineData("until Nowhere 3", "is not there after 3 frames")]
    [InlineData("dance", "there is no command 'dance'")]
    [InlineData("break", "on purpose")]
    public void A_command_that_fails_ends_the_script_and_says_which_line_and_why(string text, string why)
    {
        // The failure names script and line, as in "test:2:" for the second line, before the
        // reason.
        Assert.Contains(why, Run(text));
        Assert.True(Stage.QuitRequested);
    }

    [Fact]
    public void Whoever_types_commands_hears_of_each_how_it_went()
    {
        // A typed script goes on after a failure and doesn't end the game. The empty line gets no
        // answer, so three commands give "hello" and "ok", one error, and "ok".
        var script = new DriveScript("typed", new StringReader("log hello\ndance\n\nwait 2\n")) { IsTyped = true };
        script.Start(new DriveContext(Stage, _output, static _ => { }));
        Host.RunUntil(() => script.IsDone, 1000);
        Assert.Equal(["hello", "ok", "there is no command 'dance'", "ok"], _output.ToString().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries));
        Assert.False(Stage.QuitRequested);
    }

    private string? Run(string text)
    {
        var script = new DriveScript("test", text);
        // A command that throws must end up as a Failure with the exception's message, not stop
        // the test.
        script.Add("break", static (_, _) => throw new InvalidOperationException("on purpose"));
        script.Start(new DriveContext(Stage, _output, static _ => { }));
        Host.RunUntil(() => script.IsDone || script.Failure is not null, 1000);
        return script.Failure;
    }
}
