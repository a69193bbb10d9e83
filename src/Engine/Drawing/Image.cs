using System.Numerics;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Drawing;

/// <summary>
/// Shows a sprite. One with borders that never stretch fills its object's rectangle; others are drawn in it whole.
/// An object without a size takes the sprite's own.
/// </summary>
public sealed class Image : Graphic
{
    private Sprite? _sprite;
    private bool _grey;
    private float _fill = 1;
    private FillMode _fillMode;

    [Authored]
    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;
            var old = _sprite;
            _sprite = value;
            if (value is not null && !Transform.HasOwnSize(0) && !Transform.HasOwnSize(1))
                TakeSizeOf(value, old);
            MarkChanged();
        }
    }

    /// <summary>Shows the sprite without its colors, as for what is still locked.</summary>
    [Authored]
    public bool Grey
    {
        get => _grey;
        set
        {
            if (_grey == value)
                return;
            _grey = value;
            MarkChanged();
        }
    }

    /// <summary>The part that shows, 0 to 1. Values beyond are kept and drawn as the nearest.</summary>
    [Authored]
    public float Fill
    {
        get => _fill;
        set
        {
            if (_fill == value)
                return;
            _fill = value;
            MarkChanged();
        }
    }

    [Authored]
    public FillMode FillMode
    {
        get => _fillMode;
        set
        {
            _fillMode = value;
            MarkChanged();
        }
    }

    public override bool IsBlank => _sprite is null;

    /// <summary>Gives the object the sprite's size, and its pivot where the drawing has one.</summary>
    public void UseNativeSize()
    {
        if (_sprite is not { } sprite)
            return;
        Transform.Size = sprite.BodySize;
        Transform.Pivot = sprite.RelativePivot;
    }

    /// <summary>A pivot that somebody chose, as an anchor does, stays.</summary>
    private void TakeSizeOf(Sprite sprite, Sprite? old)
    {
        Transform.SuggestSize(sprite.BodySize);
        if (Transform.Pivot == (old?.RelativePivot ?? Transform.Centre))
            Transform.Pivot = sprite.RelativePivot;
    }

    protected override void BuildMesh(QuadMesh mesh)
    {
        if (_sprite is not { } sprite)
            return;
        if (_grey)
            sprite = sprite with { Page = sprite.Page.Grey(sprite.Texels), Texels = new Rect(Vector2.Zero, Vector2.One) };
        var place = Rect.FromSize(Transform.Corner, Transform.Size);
        var fill = Math.Clamp(_fill, 0, 1);
        if (fill <= 0)
            return;
        if (_fillMode == FillMode.Clockwise && fill < 1)
            SpriteMesh.AddPie(mesh, sprite, place, fill);
        else
            SpriteMesh.Add(mesh, sprite, place, _fillMode, fill);
    }
}
