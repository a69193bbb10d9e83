using Quillo.Engine.Objects;
using Quillo.Engine.Routines;

namespace Quillo.Engine.Tests.Routines;

public sealed class RoutineTests : StageTest
{
    private readonly List<string> _steps = [];

    [Fact]
    public void Waits_end_in_the_frame_they_should()
    {
        Stage.Routines.Start(Steps());
        Assert.Equal(["started@0"], _steps);
        Host.Run(70);
        Assert.Equal(["started@0", "frame@1", "seconds@61", "end of frame@61", "next@62", "test@65", "other@66"], _steps);

        IEnumerator<Wait?> Steps()
        {
            Note("started");
            yield return null;
            Note("frame");
            yield return Wait.Seconds(1);
            Note("seconds");
            yield return Wait.EndOfFrame;
            Note("end of frame");
            yield return null;
            Note("next");
            yield return Wait.Until(() => Stage.Time.Frame >= 65);
            Note("test");
            yield return Wait.For(Stage.Routines.Start(OneFrame()));
            Note("other");
        }
    }

    [Fact]
    public void Hiding_the_host_ends_its_routines_for_good()
    {
        var host = new SceneObject("host").Add<Keeper>();
        var routine = host.StartRoutine(Endless());
        Host.Run(2);
        host.Object.SetActive(false);
        host.Object.SetActive(true);
        Host.Run(3);
        Assert.True(routine.IsDone);
        Assert.Equal(3, _steps.Count);

        IEnumerator<Wait?> Endless()
        {
            while (true)
            {
                Note("alive");
                yield return null;
            }
        }
    }

    /// <summary>What a routine has switched off must come on again, however it ends.</summary>
    [Theory]
    [InlineData("hides its host")]
    [InlineData("fails")]
    [InlineData("waits for a test that fails")]
    [InlineData("fails at the end, and starts another")]
    public void A_routine_cleans_up_however_it_ends(string end)
    {
        ExpectsProblems = true;
        var host = new SceneObject("host").Add<Keeper>();
        host.StartRoutine(Steps());
        Host.Run(2);
        host.Object.DestroyNow();
        Host.Run(2);
        Assert.False(host.IsAlive());
        Assert.Equal("cleaned up", Assert.Single(_steps).Split('@')[0]);
        Assert.Equal(end == "hides its host" ? 0 : 1, Log.Count);

        IEnumerator<Wait?> Steps()
        {
            try
            {
                yield return null;
                if (end == "hides its host")
                    host.Object.SetActive(false);
                if (end == "fails")
                    throw new InvalidOperationException(end);
                yield return end == "waits for a test that fails" ? Wait.Until(() => throw new InvalidOperationException(end)) : Wait.Seconds(10);
                Note("went on");
            }
            finally
            {
                Note("cleaned up");
                if (end.StartsWith("fails at the end", StringComparison.Ordinal))
                {
                    Stage.Routines.Start(OneFrame());
                    throw new InvalidOperationException(end);
                }
            }
        }
    }

    [Fact]
    public void Several_routines_wait_for_the_same_one()
    {
        var other = Stage.Routines.Start(OneFrame());
        Stage.Routines.Start(WaitForIt("one"));
        Stage.Routines.Start(WaitForIt("two"));
        Host.Run(3);
        Assert.Equal(["one@1", "two@1"], _steps.Order());

        IEnumerator<Wait?> WaitForIt(string name)
        {
            yield return Wait.For(other);
            Note(name);
        }
    }

    private static IEnumerator<Wait?> OneFrame()
    {
        yield return null;
    }

    private void Note(string what) => _steps.Add($"{what}@{Stage.Time.Frame}");

    internal sealed class Keeper : Behaviour;
}
