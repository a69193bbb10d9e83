namespace Quillo.Game.Sdk.Core;

/// <summary>Work for the background.</summary>
public abstract class AsyncTask
{
    /// <summary>Why the work has failed, or null.</summary>
    public Exception? Exception { get; internal set; }

    /// <summary>Runs beside the game and may touch nothing of it.</summary>
    public abstract void Execute();

    /// <summary>Runs in the game when the work has ended, well or badly.</summary>
    public abstract void OnFinish();
}
