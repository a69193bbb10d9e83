using Quillo.Engine;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Common;

/// <summary>The clock behind all countdowns: they change together, once a second, and end with what shows them.</summary>
public sealed class SecondClock : Behaviour, IUpdate
{
    private readonly List<(SceneObject Owner, Action Tick)> _followers = [];
    private long _second;

    /// <summary>Calls at once and then every second, also while the owner is hidden.</summary>
    public void Follow(SceneObject owner, Action tick)
    {
        tick();
        _followers.Add((owner, tick));
    }

    public void Update()
    {
        var second = Clock.DeviceNow / 1000;
        if (second == _second)
            return;
        _second = second;
        _followers.RemoveAll(static follower => follower.Owner.IsDying);
        for (var i = 0; i < _followers.Count; i++)
            Stage.Guard(_followers[i].Tick, static tick => tick());
    }
}
