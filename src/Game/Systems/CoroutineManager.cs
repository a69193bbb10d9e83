/*
 * Starts routines on the current stage and remembers them, so that they can be stopped together,
 * at the latest on Release.
 */
using Quillo.Engine;
using Quillo.Engine.Routines;

namespace Quillo.Game.Systems;

/// <summary>Runs routines that belong to no object of the scene.</summary>
public sealed class CoroutineManager : GlobalSystem<CoroutineManager>, IInitable
{
    private readonly List<Routine> _routines = [];

    public Routine? StartCoroutine(IEnumerator<Wait?>? routine)
    {
        if (routine is null)
            return null;
        // Finished routines are dropped at each start, which keeps the list from growing for as
        // long as the game runs.
        _routines.RemoveAll(static old => old.IsDone);
        var started = Stage.Current.Routines.Start(routine);
        _routines.Add(started);
        return started;
    }

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    public void StopAllCoroutines()
    {
        foreach (var routine in _routines)
            routine.Stop();
        _routines.Clear();
    }

    public void Release() => StopAllCoroutines();
}
