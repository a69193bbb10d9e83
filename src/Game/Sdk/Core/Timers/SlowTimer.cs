namespace Quillo.Game.Sdk.Core.Timers;

/// <summary>Calls about ten times a second of game time, and not at all while that stands still.</summary>
internal sealed class SlowTimer
{
    private const float SecondsBetweenCalls = 0.1f;

    private readonly Action _call;
    private float _sinceCall;

    public SlowTimer(Action call)
    {
        _call = call;
        Manager<TimerManager>.Instance.AddDelegate(Advance);
    }

    private void Advance(float seconds)
    {
        if (_sinceCall < SecondsBetweenCalls)
        {
            _sinceCall += seconds;
            return;
        }

        _sinceCall = 0;
        _call();
    }
}
