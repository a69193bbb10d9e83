namespace Quillo.Game.Sdk.Core.Timers;

/// <summary>Calls those once a frame who do not care for its time.</summary>
public sealed class GeneralUpdate
{
    public void Register(Action? callback)
    {
        if (callback is not null)
            Manager<TimerManager>.Instance.AddDelegate(_ => callback());
    }
}
