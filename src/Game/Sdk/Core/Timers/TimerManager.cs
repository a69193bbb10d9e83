using Quillo.Engine.Objects;

namespace Quillo.Game.Sdk.Core.Timers;

/// <summary>Calls services that are no objects of the scene once a frame, with its game time. They stay for good.</summary>
public sealed class TimerManager : Behaviour, IUpdate
{
    private readonly List<Action<float>> _timerDelegates = [];

    public void AddDelegate(Action<float>? callback)
    {
        if (callback is not null)
            _timerDelegates.Add(callback);
    }

    /// <summary>Whoever is added meanwhile is first called in the next frame.</summary>
    public void Update()
    {
        var count = _timerDelegates.Count;
        for (var i = 0; i < count; i++)
            _timerDelegates[i](Stage.Time.Delta);
    }
}
