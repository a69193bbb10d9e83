using Quillo.Engine.Objects;

namespace Quillo.Engine.Routines;

/// <summary>A running iterator: the handle by which it is stopped or waited for.</summary>
public sealed class Routine
{
    private readonly Stage _stage;
    private readonly IEnumerator<Wait?> _steps;
    private Wait? _wait;
    private long _waitBegan;

    internal Routine(Stage stage, IEnumerator<Wait?> steps, Behaviour? host)
    {
        _stage = stage;
        _steps = steps;
        Host = host;
    }

    public bool IsDone { get; private set; }

    internal Behaviour? Host { get; }

    /// <summary>The routine that waits for this one.</summary>
    internal Routine? Follower { get; set; }

    private bool HasJustBegunToWait => _waitBegan == _stage.Routines.Round;

    /// <summary>Ends the routine where it is; what it does in the end, come what may, is done now.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        _stage.Guard(_steps, static steps => steps.Dispose());
    }

    /// <summary>Goes on to the next wait, if this one is over.</summary>
    internal void Advance(bool endOfFrame)
    {
        if (IsDone || HasJustBegunToWait || endOfFrame != ReferenceEquals(_wait, Wait.EndOfFrame))
            return;
        if (endOfFrame || _wait is null || IsWaitOver())
            Step();
    }

    internal void Step()
    {
        try
        {
            if (!_steps.MoveNext())
            {
                Stop();
                if (Follower is { IsDone: false, HasJustBegunToWait: false } follower)
                    follower.Step();
                return;
            }
        }
        catch (Exception error)
        {
            Fail(error);
            return;
        }

        _wait = _steps.Current;
        _wait?.Begin(_stage, this);
        _waitBegan = _stage.Routines.Round;
    }

    private bool IsWaitOver()
    {
        try
        {
            return _wait!.IsOver(_stage);
        }
        catch (Exception error)
        {
            Fail(error);
            return false;
        }
    }

    private void Fail(Exception error)
    {
        _stage.Log.Error(error, Host?.Object.PathInTree());
        Stop();
    }
}
