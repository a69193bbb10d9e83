using Microsoft.Xna.Framework;

namespace Quillo.Engine.Drawing.Rendering;

/// <summary>
/// Turns plain colors into the premultiplied ones that are drawn. A glowing picture keeps its light but covers
/// nothing.
/// </summary>
internal readonly struct Tint(Color color, float alpha, bool glows)
{
    private readonly float _red = color.R / 255f;
    private readonly float _green = color.G / 255f;
    private readonly float _blue = color.B / 255f;
    private readonly float _alpha = color.A / 255f * Math.Clamp(alpha, 0, 1);
    private readonly bool _isPlain = color == Color.White && alpha >= 1 && !glows;

    public Color Apply(Color vertex)
    {
        if (_isPlain && vertex.A == 255)
            return vertex;
        var alpha = _alpha * vertex.A / 255f;
        return new Color(
            (byte)((_red * vertex.R * alpha) + 0.5f),
            (byte)((_green * vertex.G * alpha) + 0.5f),
            (byte)((_blue * vertex.B * alpha) + 0.5f),
            glows ? (byte)0 : (byte)((alpha * 255) + 0.5f));
    }
}
