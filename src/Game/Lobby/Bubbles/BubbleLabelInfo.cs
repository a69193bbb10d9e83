using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Game.Lobby.Bubbles;

/// <summary>Where the label of a bubble goes: away from the nearest corner of the screen.</summary>
public sealed class BubbleLabelInfo
{
    private const float L = 300;

    /// <param name="bubble">The bubble, or what opened over it.</param>
    /// <param name="area">What fills the screen.</param>
    public BubbleLabelInfo(SceneObject bubble, SceneObject area)
    {
        var place = area.Transform.ToLocal(bubble.Transform.Position);
        var half = area.Transform.Size / 2;
        BubbleArea = place switch
        {
            { X: < 0, Y: > 0 } => BubbleArea.LeftTop,
            { X: > 0, Y: > 0 } => BubbleArea.RightTop,
            { X: < 0, Y: < 0 } => BubbleArea.LeftBottom,
            _ => BubbleArea.RightBottom,
        };
        var side = new Vector2(
            BubbleArea is BubbleArea.LeftTop or BubbleArea.LeftBottom ? -1 : 1,
            BubbleArea is BubbleArea.LeftTop or BubbleArea.RightTop ? 1 : -1);
        CornerPos = half * side;
        var distance = Vector2.Distance(place, CornerPos);
        LabelPos = distance == 0 ? Vector2.Zero : (half - Vector2.Abs(place)) * L / distance * -side;
    }

    public BubbleArea BubbleArea { get; }

    public Vector2 CornerPos { get; }

    public Vector2 LabelPos { get; }
}
