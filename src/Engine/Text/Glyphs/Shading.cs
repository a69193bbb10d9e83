using Microsoft.Xna.Framework;

namespace Quillo.Engine.Text.Glyphs;

/// <summary>A color that runs from one height to another, and on beyond them.</summary>
internal readonly record struct Shading(Color Upper, Color Lower, float Top, float Bottom)
{
    public static Shading Flat(Color color) => new(color, color, 1, 0);

    public Color At(float y)
    {
        if (Upper == Lower)
            return Upper;
        var part = (y - Bottom) / (Top - Bottom);
        return new Color(Mix(Lower.R, Upper.R, part), Mix(Lower.G, Upper.G, part), Mix(Lower.B, Upper.B, part), Upper.A);
    }

    private static byte Mix(byte from, byte to, float part) => (byte)Math.Clamp(from + ((to - from) * part), 0, 255);
}
