/*
 * Asks for the curve when the tween begins, so it starts from where the object is after a delay,
 * and then turns each part of the way into a length along the points.
 */
using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation.Tweens;

/// <summary>Moves an object along a curve at an even speed.</summary>
internal sealed class PathTween(Transform transform, Func<Vector2, Vector2[]> curve, float length, Ease ease)
    : Tween(transform.Object, length, ease)
{
    private Vector2[] _points = [];
    private float[] _distances = [];

    protected override void Begin()
    {
        _points = curve(transform.Position);
        _distances = new float[_points.Length];
        for (var i = 1; i < _points.Length; i++)
            _distances[i] = _distances[i - 1] + Vector2.Distance(_points[i - 1], _points[i]);
    }

    protected override void Apply(float way)
    {
        var distance = way * _distances[^1];
        var next = 1;
        while (next < _points.Length - 1 && _distances[next] < distance)
            next++;
        var step = _distances[next] - _distances[next - 1];
        // With distances 0, 3 and 10, half the way is 5, two sevenths into the second stretch.
        // Points that coincide would divide by zero.
        var part = step > 0 ? (distance - _distances[next - 1]) / step : 1;
        transform.Position = Vector2.Lerp(_points[next - 1], _points[next], part);
    }
}
