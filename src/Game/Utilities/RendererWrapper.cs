using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Utilities;

/// <summary>
/// Hides, tints and restores a group of pictures as one, such as all parts of a sofa that is pointed at. Those that are
/// gone by then are left out.
/// </summary>
public sealed class RendererWrapper
{
    private readonly (Graphic Picture, Color Color, bool Glows)[] _originals = [];

    public RendererWrapper(IEnumerable<Graphic?>? renderers)
    {
        if (renderers is null)
            DebugUtil.LogError("RendererWrapper: renderer is null");
        else
            _originals = [.. renderers.OfType<Graphic>().Select(static picture => (picture, picture.Color, picture.Glows))];
    }

    private IEnumerable<Graphic> Pictures => _originals.Select(static original => original.Picture).Where(static picture => picture.IsAlive());

    public void SetVisible(bool visible)
    {
        foreach (var picture in Pictures)
            picture.Enabled = visible;
    }

    public void SetColor(Color color)
    {
        foreach (var picture in Pictures)
            picture.Color = color;
    }

    /// <summary>Lets all of them add light to what lies below, or cover it.</summary>
    public void SetGlows(bool glows)
    {
        foreach (var picture in Pictures)
            picture.Glows = glows;
    }

    /// <summary>Draws each picture again as it was drawn in the beginning. Hidden ones stay hidden.</summary>
    public void Reset()
    {
        foreach (var (picture, color, glows) in _originals)
            (picture.Color, picture.Glows) = (color, glows);
    }
}
