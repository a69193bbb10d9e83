namespace Quillo.Game.Sdk.Core.Timers;

/// <summary>Work for the background.</summary>
public abstract class AsyncTask
{
    /// <summary>For the reader only: all work is done in the order in which it came.</summary>
    public virtual Priority Priority => Priority.Normal;

    /// <summary>Also for the reader: what is not safe beside the game has no place here.</summary>
    public virtual bool ThreadSafe => true;

    /// <summary>Why the work has failed, or null.</summary>
    public Exception? Exception { get; internal set; }

    /// <summary>Runs beside the game and may touch nothing of it.</summary>
    public abstract void Execute();

    /// <summary>Runs in the game when the work has ended, well or badly.</summary>
    public abstract void OnFinish();
}
