using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Effects;

/// <summary>Flies its object along a curve and says once that it has arrived.</summary>
public sealed class FlyTransformEffect : Behaviour, IUpdate
{
    private const int StepsPerSecond = 20;

    private Vector2 _srcPos;
    private Vector2 _controlPos;
    private Vector2 _destPos;
    private float _timeTotal;
    private float _timeDelay;
    private float _tick;
    private Action? _callBack;
    private bool _isFlying;

    /// <summary>Puts the object at the start; it flies while it is shown.</summary>
    /// <param name="srcPos">The start in the world.</param>
    /// <param name="controlPos">The point towards which the curve bends.</param>
    /// <param name="destPos">The end in the world.</param>
    /// <param name="time">Seconds of the flight.</param>
    /// <param name="delay">Seconds before it.</param>
    /// <param name="action">Called at the end.</param>
    public void InitData(Vector2 srcPos, Vector2 controlPos, Vector2 destPos, float time, float delay, Action? action)
    {
        (_srcPos, _controlPos, _destPos) = (srcPos, controlPos, destPos);
        (_timeTotal, _timeDelay, _callBack) = (time, delay, action);
        _tick = 0;
        _isFlying = true;
        Transform.Position = srcPos;
    }

    /// <summary>Flies any object along a curve of its own, at an even speed and without this behaviour.</summary>
    public static Tween DoBezier(Transform transform, Vector2 srcPos, Vector2 destPos, float time, Action? action = null)
    {
        var turn = EffectManager.Bend(srcPos, destPos, most: 0.4f);
        var steps = Math.Max(1, (int)MathF.Ceiling(time * StepsPerSecond));
        transform.Position = srcPos;
        var flight = transform.MoveAlong(Enumerable.Range(1, steps).Select(step => Curves.Bend(srcPos, turn, destPos, (float)step / steps)), time);
        return action is null ? flight : flight.Then(action);
    }

    public void Update()
    {
        if (!_isFlying)
            return;
        _tick += Stage.Time.Delta;
        var way = Math.Clamp((_tick - _timeDelay) / _timeTotal, 0, 1);
        Transform.Position = Curves.Bend(_srcPos, _controlPos, _destPos, way);
        if (way < 1)
            return;
        _isFlying = false;

        // The object waits for its next flight, and must not keep a kitchen that is gone.
        var callBack = _callBack;
        _callBack = null;
        callBack?.Invoke();
    }
}
