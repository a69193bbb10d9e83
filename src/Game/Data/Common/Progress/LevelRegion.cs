/*
 * Turns a text such as RoundConfig.LevelRegion into a pair of level ids and tests whether a level
 * lies between them.
 */
using System.Globalization;

namespace Quillo.Game.Data.Common.Progress;

/// <summary>The first and last level of a round.</summary>
public readonly record struct LevelRegion(int Start, int End)
{
    /// <summary>
    /// Both ends count; if Start is above End, no level matches.
    /// </summary>
    public bool Contains(int levelId) => levelId >= Start && levelId <= End;

    /// <summary>Reads "[1011,1053]", with or without the brackets.</summary>
    public static LevelRegion Parse(string text) =>
        TryParse(text, out var region) ? region : throw new FormatException($"'{text}' is not two level ids.");

    public static bool TryParse(string text, out LevelRegion region)
    {
        // "[1011,1053]" becomes "1011" and "1053"; a single id gives one part and is refused.
        var ends = text.Trim('[', ']').Split(',');
        region = default;
        if (ends.Length != 2 || !TryParseId(ends[0], out var start) || !TryParseId(ends[1], out var end))
            return false;
        region = new LevelRegion(start, end);
        return true;
    }

    /// <summary>
    /// Allows spaces around the digits but no sign, so "-5" fails.
    /// </summary>
    private static bool TryParseId(string text, out int id) =>
        int.TryParse(text, NumberStyles.AllowLeadingWhite | NumberStyles.AllowTrailingWhite, CultureInfo.InvariantCulture, out id);
}
