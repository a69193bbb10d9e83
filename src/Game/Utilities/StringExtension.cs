using System.Globalization;
using System.Numerics;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Game.Utilities;

/// <summary>Reads numbers as tables and servers write them. What is missing or none counts as 0, or false.</summary>
public static class StringExtension
{
    /// <summary>Also "1,000", "5-" and "3.0".</summary>
    private const NumberStyles Whole = NumberStyles.Number;

    /// <summary>The server writes "none" for a text that is not there.</summary>
    public static bool IsEmptyString(this string? text) => string.IsNullOrEmpty(text) || text == "none";

    public static bool ToBool(this string? text) => bool.TryParse(text, out var value) && value;

    public static byte ToByte(this string? text) => Read<byte>(text, NumberStyles.Integer);

    public static sbyte ToSbyte(this string? text) => Read<sbyte>(text, Whole);

    public static short ToShort(this string? text) => Read<short>(text, Whole);

    public static ushort ToUShort(this string? text) => Read<ushort>(text, Whole);

    public static int ToInt(this string? text) => Read<int>(text, Whole);

    public static uint ToUInt(this string? text) => Read<uint>(text, Whole);

    public static long ToLong(this string? text) => Read<long>(text, Whole);

    public static ulong ToULong(this string? text) => Read<ulong>(text, Whole);

    public static float ToFloat(this string? text) => Read<float>(text, NumberStyles.Float);

    public static double ToDouble(this string? text) => Read<double>(text, NumberStyles.Any);

    public static decimal ToDecimal(this string? text) => Read<decimal>(text, NumberStyles.Any);

    /// <summary>A color like "FF8000", or "FF800080" for half of it.</summary>
    /// <exception cref="FormatException">The text is no color.</exception>
    public static Color HexToColor(this string text)
    {
        if (text.Length < 6)
            throw new FormatException($"'{text}' is no color.");
        var channels = Convert.FromHexString(text[..(text.Length > 7 ? 8 : 6)]);
        return new Color(channels[0], channels[1], channels[2], channels.Length > 3 ? channels[3] : byte.MaxValue);
    }

    private static T Read<T>(string? text, NumberStyles style)
        where T : struct, INumberBase<T> =>
        T.TryParse(text, style, CultureInfo.InvariantCulture, out var number) ? number : default;
}
