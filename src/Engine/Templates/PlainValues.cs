/*
 * Turns attribute texts into booleans, numbers, vectors, borders, colors and enum members, with
 * the invariant culture so that "1.5" reads the same on every machine. A text that can't be read
 * ends in the TemplateException that Error builds from Place, so Place has to be right before a
 * value is read. Only TryReadColor reports failure by its result instead. Vector2 and Borders go
 * through Floats and so through Float, which names just the one number that is wrong.
 */
using System.Globalization;
using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Templates;

/// <summary>Reads texts as values; a mistake names the file and line.</summary>
public class PlainValues(SourcePlace place)
{
    /// <summary>Where the text stands that is read now.</summary>
    public SourcePlace Place { get; internal set; } = place;

    public TemplateException Error(string message) => new(Place, message);

    public string Text(string text) => text;

    public bool Bool(string text) => text switch
    {
        "true" => true,
        "false" => false,
        _ => throw Error($"'{text}' is neither true nor false."),
    };

    /// <summary>
    /// Takes digits with an optional sign and nothing else, so "1.0", "1,000" and a number too
    /// large for an int all end in the same error.
    /// </summary>
    public int Int(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw Error($"'{text}' is not a whole number.");

    public float Float(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw Error($"'{text}' is not a number.");

    /// <summary>Two numbers, or one for both.</summary>
    public Vector2 Vector2(string text)
    {
        var numbers = Floats(text);
        return numbers.Length switch
        {
            1 => new Vector2(numbers[0]),
            2 => new Vector2(numbers[0], numbers[1]),
            _ => throw Error($"'{text}' is not a pair of numbers."),
        };
    }

    /// <summary>Left, top, right and bottom; or one number for all, or two for the sides and for top and bottom.</summary>
    public Borders Borders(string text)
    {
        // "4 8" gives 4 at the left and right and 8 at the top and bottom; three numbers are
        // refused.
        var numbers = Floats(text);
        return numbers.Length switch
        {
            1 => new Borders(numbers[0], numbers[0], numbers[0], numbers[0]),
            2 => new Borders(numbers[0], numbers[1], numbers[0], numbers[1]),
            4 => new Borders(numbers[0], numbers[1], numbers[2], numbers[3]),
            _ => throw Error($"'{text}' is not one, two or four numbers."),
        };
    }

    /// <summary>
    /// Commas separate and are no decimal sign: "1,5" is 1 and 5. Empty parts are dropped, so "4,
    /// 8" is two numbers, and an empty text gives an empty array, which Vector2 and Borders refuse.
    /// </summary>
    public float[] Floats(string text) =>
        text.Split((char[])[' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Float).ToArray();

    /// <summary>The name of a color, "#RRGGBB" or "#RRGGBBAA".</summary>
    public Color Color(string text)
    {
        if (ColorNames.TryFind(text, out var color) || TryReadColor(text, out color))
            return color;
        // A text with "#" was meant as digits, so no name is suggested for it.
        throw Error(text.StartsWith('#') || ColorNames.FindNearest(text) is not { } nearest
            ? $"'{text}' is not a color such as #FF8800."
            : $"There is no color '{text}': the nearest is '{nearest}'.");
    }

    /// <summary>"#RRGGBB" or "#RRGGBBAA".</summary>
    public static bool TryReadColor(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        var digits = text.StartsWith("#") ? text[1..] : [];
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return false;
        // Six digits get a full alpha behind them, so both lengths are taken apart alike: FF8800
        // becomes FF8800FF.
        if (digits.Length == 6)
            value = (value << 8) | 0xFF;
        color = new Color((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    /// <summary>
    /// Hyphens are dropped and case is ignored, so "top-left" finds a member TopLeft.
    /// </summary>
    public T Enum<T>(string text)
        where T : struct, Enum =>
        System.Enum.TryParse<T>(text.Replace("-", ""), ignoreCase: true, out var value)
            ? value
            : throw Error($"'{text}' is none of {string.Join(", ", System.Enum.GetNames<T>())}.");
}
