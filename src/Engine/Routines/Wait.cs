namespace Quillo.Engine.Routines;

/// <summary>
/// What a routine waits for. Routines are iterators: <c>yield return Wait.Seconds(1);</c>. A plain null waits
/// one frame. No wait ends in the frame in which it began, except the one for the end of the frame.
/// </summary>
public abstract class Wait
{
    public static Wait? Frame => null;

    /// <summary>After this frame was drawn.</summary>
    public static Wait EndOfFrame { get; } = new EndOfFrameWait();

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(float seconds) => new TimedWait(seconds, real: false);

    /// <summary>Seconds of real time, whatever the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new TimedWait(seconds, real: true);

    /// <summary>Until a test, asked once a frame, is true.</summary>
    public static Wait Until(Func<bool> test) => new TestWait(test);

    /// <summary>Until another routine is done; this one goes on in the same frame.</summary>
    public static Wait For(Routine routine) => new RoutineWait(routine);

    /// <summary>Until work in the background ends, well or badly; the routine looks at the task itself.</summary>
    public static Wait For(Task task) => new TaskWait(task, double.PositiveInfinity);

    /// <summary>The same, for at most some seconds of real time.</summary>
    public static Wait For(Task task, float longest) => new TaskWait(task, longest);

    internal virtual void Begin(Stage stage, Routine waiting)
    {
    }

    internal abstract bool IsOver(Stage stage);

    private sealed class EndOfFrameWait : Wait
    {
        internal override bool IsOver(Stage stage) => false;
    }

    private sealed class TimedWait(float seconds, bool real) : Wait
    {
        private double _due;

        internal override void Begin(Stage stage, Routine waiting) => _due = Now(stage) + seconds;

        internal override bool IsOver(Stage stage) => Now(stage) >= _due - 1e-6;

        private double Now(Stage stage) => real ? stage.Time.RealNow : stage.Time.Now;
    }

    private sealed class RoutineWait(Routine other) : Wait
    {
        internal override void Begin(Stage stage, Routine waiting) => other.Follower = waiting;

        internal override bool IsOver(Stage stage) => other.IsDone;
    }

    private sealed class TaskWait(Task task, double longest) : Wait
    {
        private double _due;

        internal override void Begin(Stage stage, Routine waiting)
        {
            _due = stage.Time.RealNow + longest;
            stage.Routines.Tasks.Add(task);
        }

        internal override bool IsOver(Stage stage) => task.IsCompleted || stage.Time.RealNow >= _due;
    }

    private sealed class TestWait(Func<bool> test) : Wait
    {
        internal override bool IsOver(Stage stage) => test();
    }
}
