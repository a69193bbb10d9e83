using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Widgets;

/// <summary>Points at something with an arrow that bounces.</summary>
public sealed class Arrow : Behaviour
{
    private const string Template = "UI/Basic/UITemplates/Arrow";
    private const float Distance = 2;
    private const float Bounce = 0.5f;

    private SceneObject? _arrow;

    /// <param name="target">What it points at.</param>
    /// <param name="direction">Where the arrow points; it stands on the other side.</param>
    /// <param name="scale">Enlarges the arrow, each time anew.</param>
    public void SetTarget(SceneObject target, ArrowDirection direction, float scale = 1)
    {
        _arrow ??= Stage.Templates.Make(Template, Object)!;
        var arrow = _arrow.Transform;
        var (away, turn) = direction switch
        {
            ArrowDirection.Left => (Vector2.UnitX, -90),
            ArrowDirection.Right => (-Vector2.UnitX, 90),
            ArrowDirection.Up => (-Vector2.UnitY, 180),
            _ => (Vector2.UnitY, 0),
        };
        _arrow.StopTweens();
        arrow.Scale *= scale;
        arrow.Rotation = turn;
        arrow.Position = target.Transform.Position + (away * Distance * scale);
        arrow.MoveTo(arrow.Position + (away * Bounce), Bounce).BackAndForth();
    }
}
