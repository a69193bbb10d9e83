using System.Buffers.Binary;
using System.Text;

namespace Quillo.Engine.Tests;

/// <summary>
/// Writes a font in which every character is a plain box, half as wide as the text size is high. The letters A and V
/// stand a tenth closer together.
/// </summary>
public static class TestFont
{
    private const int UnitsPerEm = 1000;
    private const int Advance = 500;
    private const int Height = 700;

    /// <summary>All signs of the keyboard and some from Latin languages.</summary>
    public static byte[] Latin { get; } = Make(string.Concat(Enumerable.Range(' ', 95).Select(code => (char)code)) + "äöüßéœ…");

    public static byte[] Make(string characters)
    {
        var codes = characters.EnumerateRunes().Select(rune => rune.Value).Distinct().Order().ToArray();
        var glyphs = codes.Length + 1;
        var shapes = codes.Select(code => code == ' ' ? [] : Box()).Prepend([]).ToArray();
        var tables = new SortedDictionary<string, byte[]>(StringComparer.Ordinal)
        {
            ["OS/2"] = Shorts([0, Advance, 400, 5, .. new int[28], codes[0], codes[^1], 900, -250, 0, 900, 250]),
            ["cmap"] = CharacterMap(codes),
            ["glyf"] = [.. shapes.SelectMany(shape => shape)],
            ["head"] = Shorts(1, 0, 1, 0, 0, 0, 0x5F0F, 0x3CF5, 0, UnitsPerEm, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, Advance, Height, 0, 8, 2, 1, 0),
            ["hhea"] = Shorts(1, 0, 900, -250, 0, Advance, 0, 0, Advance, 1, 0, 0, 0, 0, 0, 0, 0, glyphs),
            ["hmtx"] = Shorts([.. Enumerable.Repeat((int[])[Advance, 50], glyphs).SelectMany(measure => measure)]),
            ["kern"] = Shorts(0, 1, 0, 20, 1, 1, 6, 0, 0, Array.IndexOf(codes, 'A') + 1, Array.IndexOf(codes, 'V') + 1, -UnitsPerEm / 10),
            ["loca"] = Longs([.. Enumerable.Range(0, glyphs + 1).Select(i => shapes.Take(i).Sum(shape => shape.Length))]),
            ["maxp"] = Shorts(1, 0, glyphs, 4, 1, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0),
            ["name"] = Names("Test", "Regular"),
            ["post"] = Shorts([3, .. new int[15]]),
        };
        return Pack(tables);
    }

    private static byte[] Box() =>
    [
        .. Shorts(1, 50, 0, Advance - 50, Height, 3, 0),
        1, 1, 1, 1,
        .. Shorts(50, Advance - 100, 0, 100 - Advance, 0, 0, Height, 0, 0),
    ];

    private static byte[] CharacterMap(int[] codes) =>
    [
        .. Shorts(0, 1, 3, 10, 0, 12, 12, 0),
        .. Longs([16 + (codes.Length * 12), 0, codes.Length, .. codes.SelectMany((code, i) => (int[])[code, code, i + 1])]),
    ];

    /// <summary>Windows reads no font without the names of its family and style.</summary>
    private static byte[] Names(string family, string style) =>
    [
        .. Shorts(0, 2, 30, 3, 1, 0x409, 1, family.Length * 2, 0, 3, 1, 0x409, 2, style.Length * 2, family.Length * 2),
        .. Encoding.BigEndianUnicode.GetBytes(family + style),
    ];

    private static byte[] Pack(SortedDictionary<string, byte[]> tables)
    {
        var directory = new List<byte>([.. Shorts(1, 0, tables.Count, 0, 0, 0)]);
        var body = new List<byte>();
        var start = directory.Count + (tables.Count * 16);
        foreach (var (name, content) in tables)
        {
            directory.AddRange(Encoding.ASCII.GetBytes(name));
            directory.AddRange(Longs([0, start + body.Count, content.Length]));
            body.AddRange(content);
            body.AddRange(new byte[(4 - (content.Length % 4)) % 4]);
        }

        return [.. directory, .. body];
    }

    private static byte[] Shorts(params int[] values)
    {
        var bytes = new byte[values.Length * 2];
        for (var i = 0; i < values.Length; i++)
            BinaryPrimitives.WriteInt16BigEndian(bytes.AsSpan(i * 2), unchecked((short)values[i]));
        return bytes;
    }

    private static byte[] Longs(int[] values)
    {
        var bytes = new byte[values.Length * 4];
        for (var i = 0; i < values.Length; i++)
            BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(i * 4), values[i]);
        return bytes;
    }
}
