using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Utilities;

/// <summary>Hides, tints and restores a group of pictures as one, such as all parts of a sofa that is pointed at.</summary>
public sealed class RendererWrapper(IEnumerable<Graphic> renderers)
{
    private readonly (Graphic Picture, Color Color)[] _originals = [.. renderers.Select(static picture => (picture, picture.Color))];

    public void SetVisible(bool visible)
    {
        foreach (var (picture, _) in _originals)
            picture.Enabled = visible;
    }

    public void SetColor(Color color)
    {
        foreach (var (picture, _) in _originals)
            picture.Color = color;
    }

    /// <summary>Gives each picture the color back that it had in the beginning.</summary>
    public void ResetColor()
    {
        foreach (var (picture, color) in _originals)
            picture.Color = color;
    }
}
