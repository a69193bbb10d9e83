using Quillo.Engine.Objects;

namespace Quillo.Engine.Routines;

/// <summary>A running iterator: the handle by which it is stopped or waited for.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait?> _steps;
    private Wait? _wait;
    private long _waitBegan;

    internal Routine(IEnumerator<Wait?> steps, Behaviour? host)
    {
        _steps = steps;
        Host = host;
    }

    public bool IsDone { get; private set; }

    internal Behaviour? Host { get; }

    /// <summary>The routine that waits for this one.</summary>
    internal Routine? Follower { get; set; }

    internal bool WaitsForEndOfFrame => ReferenceEquals(_wait, Wait.EndOfFrame);

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        _steps.Dispose();
    }

    /// <summary>Goes on to the next wait, if this one is over.</summary>
    internal void Advance(Stage stage, bool endOfFrame)
    {
        if (IsDone || _waitBegan == stage.Routines.Round || WaitsForEndOfFrame != endOfFrame)
            return;
        if (!endOfFrame && _wait is not null && !IsWaitOver(stage))
            return;
        Step(stage);
    }

    internal void Step(Stage stage)
    {
        try
        {
            if (!_steps.MoveNext())
            {
                Stop();
                if (Follower is { IsDone: false } follower && follower._waitBegan != stage.Routines.Round)
                    follower.Step(stage);
                return;
            }
        }
        catch (Exception error)
        {
            stage.Log.Error(error, Host?.Object.PathInTree());
            IsDone = true;
            return;
        }

        _wait = _steps.Current;
        _wait?.Begin(stage, this);
        _waitBegan = stage.Routines.Round;
    }

    private bool IsWaitOver(Stage stage)
    {
        try
        {
            return _wait!.IsOver(stage);
        }
        catch (Exception error)
        {
            stage.Log.Error(error, Host?.Object.PathInTree());
            IsDone = true;
            return false;
        }
    }
}
