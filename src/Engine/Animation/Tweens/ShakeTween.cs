/*
 * Splits its time into throws, each gliding from the last offset to a new one around the resting
 * value read at the start. Progress picks the throw, and the end restores the resting value
 * exactly.
 */
using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation.Tweens;

/// <summary>Throws a value about in every direction, less and less, and leaves it as it was.</summary>
internal sealed class ShakeTween(
    Transform transform,
    Vector2 strength,
    float perSecond,
    Func<Transform, Vector2> get,
    Action<Transform, Vector2> set,
    float length) : Tween(transform.Object, length, Ease.Linear)
{
    private readonly int _throws = Math.Max(2, (int)(perSecond * length));
    private Vector2 _rest;
    private Vector2 _from;
    private Vector2 _to;
    private float _angle;
    /// <summary>
    /// No throw yet, so the first step makes throw 0.
    /// </summary>
    private int _throw = -1;

    protected override void Begin() => _rest = get(transform);

    protected override void Apply(float way)
    {
        var done = way * _throws;
        if ((int)done != _throw)
            ThrowAgain((int)done);
        set(transform, way >= 1 ? _rest : _rest + Vector2.Lerp(_from, _to, Ease.InOutSine.Apply(done - _throw)));
    }

    private void ThrowAgain(int next)
    {
        _from = next == 0 ? Vector2.Zero : _to;
        _throw = next;
        // Turns by 135 to 225 degrees, roughly to the opposite side.
        _angle += MathF.PI * (0.75f + (0.5f * transform.Object.Stage.Random.NextSingle()));
        var (sin, cos) = MathF.SinCos(_angle);
        // With five throws the reach falls from 0.8 of the strength by 0.2 each time, to 0.
        _to = strength * new Vector2(cos, sin) * (1 - ((next + 1f) / _throws));
    }
}
