using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>
/// Tells which part of the list beside it is seen, and disappears while that is all. The bar lies on its side: its left end
/// stands for the top of the list.
/// </summary>
public sealed class ScrollBar : Behaviour, IUpdate
{
    private ScrollView? _list;
    private (float Range, float Position) _shown = (-1, 0);

    /// <summary>Slides along the bar.</summary>
    [Authored]
    public SceneObject Thumb { get; set; } = null!;

    public void Update()
    {
        _list ??= Object.Parent!.GetInTree<ScrollView>()!;
        var range = _list.Range.Y;
        var now = (range, Math.Clamp(_list.Position.Y, 0, range));
        if (now == _shown)
            return;
        _shown = now;
        Object.Alpha = range > 0 ? 1 : 0;
        var whole = range + _list.Content.Parent!.Transform.Size.Y;
        var length = Object.Transform.Size.X;
        Thumb.Transform.Size = Thumb.Transform.Size with { X = length * (1 - (range / whole)) };
        Thumb.Transform.AnchoredPosition = new Vector2(length * now.Item2 / whole, 0);
    }
}
