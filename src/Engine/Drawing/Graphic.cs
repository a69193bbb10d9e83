using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Drawing;

/// <summary>
/// The picture of an object. It builds its quads once and is asked again only after it said that they changed.
/// </summary>
public abstract class Graphic : Behaviour
{
    private Color _color = Color.White;
    private bool _glows;

    [Authored]
    public virtual Color Color
    {
        get => _color;
        set
        {
            if (_color == value)
                return;
            _color = value;
            MarkRecolored();
        }
    }

    /// <summary>Whether the picture adds light to what lies below instead of covering it.</summary>
    [Authored]
    public bool Glows
    {
        get => _glows;
        set
        {
            if (_glows == value)
                return;
            _glows = value;
            MarkRecolored();
        }
    }

    /// <summary>Whether taps land on this picture or fall through.</summary>
    [Authored]
    public bool Touch { get; set; }

    /// <summary>There is nothing to see in it, though it may catch taps.</summary>
    public virtual bool IsBlank => false;

    /// <summary>What all quads are colored with.</summary>
    internal virtual Color Tint => Color;

    internal QuadMesh Mesh { get; } = new();

    internal DrawSlot Slot { get; } = new();

    /// <summary>Says that the quads must be built anew.</summary>
    public void MarkChanged()
    {
        Slot.NeedsMesh = true;
        Touched();
    }

    internal virtual void MarkMoved() => Touched();

    internal void MarkRecolored() => Touched();

    internal virtual void MarkResized() => MarkChanged();

    internal void Rebuild()
    {
        Mesh.Clear();
        BuildMesh(Mesh);
        Slot.NeedsMesh = false;
    }

    /// <summary>Whether a touch on a point of the world lands here.</summary>
    protected internal virtual bool Catches(System.Numerics.Vector2 world) => Transform.Contains(world);

    /// <summary>Whether the picture hides what lies behind a point of the world, as far as its outline tells.</summary>
    protected internal virtual bool Covers(System.Numerics.Vector2 world) => !IsBlank && Transform.Contains(world);

    /// <summary>Fills an empty mesh in the object's own units, white where the color should show.</summary>
    protected abstract void BuildMesh(QuadMesh mesh);

    protected override void OnEnabled() => Stage.Drawing.InvalidateOrder();

    protected override void OnDisabled() => Stage.Drawing.InvalidateOrder();

    private void Touched()
    {
        if (IsRunning)
            Stage.Drawing.Touch(this);
    }
}
