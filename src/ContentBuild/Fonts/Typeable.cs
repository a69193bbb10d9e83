using System.Text;

namespace Quillo.ContentBuild.Fonts;

/// <summary>
/// The ideographs that keyboards for Chinese write: those of the two encodings from which they took their lists. Large fonts
/// have as many again, which only old books need.
/// </summary>
internal static class Typeable
{
    private static readonly string[] Encodings = ["gbk", "big5"];

    private static readonly Lazy<HashSet<uint>> Ideographs = new(Collect);

    /// <summary>Whether a player may write a character, or read it in a text of the game. All that are no ideographs count.</summary>
    public static bool Contains(uint character) => !IsIdeograph(character) || Ideographs.Value.Contains(character);

    private static bool IsIdeograph(uint character) =>
        character is (>= 0x3400 and <= 0x4DBF) or (>= 0x4E00 and <= 0x9FFF) or (>= 0xF900 and <= 0xFAFF) or >= 0x20000;

    private static HashSet<uint> Collect()
    {
        Encoding.RegisterProvider(CodePagesEncodingProvider.Instance);
        var found = new HashSet<uint>();
        foreach (var name in Encodings)
        {
            var encoding = Encoding.GetEncoding(name, EncoderFallback.ExceptionFallback, new DecoderReplacementFallback(""));
            for (var lead = 0x81; lead <= 0xFE; lead++)
            {
                for (var trail = 0x40; trail <= 0xFE; trail++)
                    found.UnionWith(encoding.GetString([(byte)lead, (byte)trail]).EnumerateRunes().Select(static rune => (uint)rune.Value));
            }
        }

        return found;
    }
}
