using System.Globalization;
using System.Text.Json;

namespace Quillo.Engine.Preferences;

public static class JsonFloats
{
    private const int LongestFloat = 24;

    /// <summary>
    /// Writes the shortest form that reads back as the same number, always with a point or an exponent, so that
    /// "3.0" is told from the whole number 3.
    /// </summary>
    public static void WriteFloatValue(this Utf8JsonWriter writer, float value)
    {
        Span<byte> text = stackalloc byte[LongestFloat];
        value.TryFormat(text, out var length, provider: CultureInfo.InvariantCulture);
        if (!IsFloat(text[..length]))
        {
            ".0"u8.CopyTo(text[length..]);
            length += 2;
        }

        writer.WriteRawValue(text[..length], skipInputValidation: true);
    }

    public static bool IsFloat(ReadOnlySpan<byte> number) => number.IndexOfAny((byte)'.', (byte)'E', (byte)'e') >= 0;
}
