/*
 * Maps a language code to its number format; codes other than "de" and "fr" get the invariant one,
 * as in 1,234.5.
 */
using System.Globalization;

namespace Quillo.Game.Data.Languages;

/// <summary>How each language writes its numbers.</summary>
internal static class LanguageNumbers
{
    private static readonly NumberFormatInfo German = Make(".");
    private static readonly NumberFormatInfo French = Make("\u202F");

    public static NumberFormatInfo Of(string language) => language switch
    {
        "de" => German,
        "fr" => French,
        _ => NumberFormatInfo.InvariantInfo,
    };

    /// <summary>
    /// Read-only, since all callers share one instance; with "N1", 1234.5 becomes 1.234,5 in
    /// German.
    /// </summary>
    private static NumberFormatInfo Make(string groupSeparator) => NumberFormatInfo.ReadOnly(new NumberFormatInfo
    {
        NumberGroupSeparator = groupSeparator,
        NumberDecimalSeparator = ",",
    });
}
