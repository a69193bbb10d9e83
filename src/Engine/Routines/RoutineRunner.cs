using Quillo.Engine.Objects;

namespace Quillo.Engine.Routines;

/// <summary>Advances all routines, each once a frame and in the order in which they were started.</summary>
public sealed class RoutineRunner
{
    private readonly Stage _stage;
    private readonly List<Routine> _routines = [];

    internal RoutineRunner(Stage stage) => _stage = stage;

    /// <summary>
    /// Counts the passes over all routines, so that none goes on in the pass in which its wait began. The main
    /// pass and the one at the end of the frame count apart.
    /// </summary>
    internal long Round { get; private set; } = 1;

    /// <summary>Work in the background that routines have waited for; some of it may be done.</summary>
    internal List<Task> Tasks { get; } = [];

    /// <summary>Runs a routine up to its first wait.</summary>
    /// <param name="steps">The iterator; making it has run nothing yet.</param>
    /// <param name="host">Whose hiding or death ends the routine; without one it runs until it is done.</param>
    public Routine Start(IEnumerator<Wait?> steps, Behaviour? host = null)
    {
        var routine = new Routine(_stage, steps, host);
        if (host is { MayRun: false })
        {
            _stage.Log.Warn($"A routine was started on the hidden '{host.Object.PathInTree()}' and does not run.");
            routine.Stop();
            return routine;
        }

        routine.Step();
        if (!routine.IsDone)
            _routines.Add(routine);
        return routine;
    }

    public void StopAll(Behaviour host)
    {
        // The end of one may start another.
        for (var i = 0; i < _routines.Count; i++)
        {
            if (_routines[i].Host == host)
                _routines[i].Stop();
        }
    }

    internal void BeginPass() => Round++;

    internal void Advance(bool endOfFrame)
    {
        var count = _routines.Count;
        for (var i = 0; i < count; i++)
            _routines[i].Advance(endOfFrame);
        _routines.RemoveAll(static routine => routine.IsDone);
        Tasks.RemoveAll(static task => task.IsCompleted);
    }
}
