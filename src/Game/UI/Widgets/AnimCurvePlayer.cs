using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Widgets;

/// <summary>Moves its object to another one, which may itself move, whenever it is told to play.</summary>
public sealed class AnimCurvePlayer : Behaviour, IUpdate
{
    private const float Near = 0.05f;

    private Vector2 _start;
    private float _time;

    [Authored]
    public SceneObject? Target { get; set; }

    [Authored]
    public float Seconds { get; set; } = 1;

    /// <summary>How the way spreads over the time.</summary>
    [Authored]
    public Ease Curve { get; set; } = Ease.OutQuad;

    /// <summary>Set to start; clears itself when the object is there.</summary>
    public bool IsPlay { get; set; }

    public void Update()
    {
        if (!IsPlay || !Target.IsAlive())
        {
            _time = 0;
            return;
        }

        _time += Stage.Time.Delta;
        var end = Target.Transform.Position;
        var way = Vector2.Distance(_start, end) > Near ? Curve.Apply(Math.Clamp(_time / Seconds, 0, 1)) : 1;
        Transform.Position = Vector2.Lerp(_start, end, way);
        IsPlay = _time < Seconds && way != 1;
    }

    /// <summary>Each flight starts from where the object stood in the beginning.</summary>
    protected override void OnFirstFrame() => _start = Transform.Position;
}
