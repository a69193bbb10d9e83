using Quillo.Engine;
using Quillo.Engine.Routines;

namespace Quillo.Game.Utilities;

public static class TimeSheduler
{
    /// <summary>Runs a task after some seconds of game time, whatever scene is there by then. Nothing stops it.</summary>
    public static void Schedule(float seconds, Action task)
    {
        Stage.Current.Routines.Start(Run());

        IEnumerator<Wait?> Run()
        {
            yield return Wait.Seconds(seconds);
            task();
        }
    }
}
