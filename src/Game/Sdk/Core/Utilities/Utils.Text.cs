using System.Collections.Specialized;
using System.Globalization;

namespace Quillo.Game.Sdk.Core;

public static partial class Utils
{
    /// <summary>Added to a player's number, so that the first players don't have ids of one letter.</summary>
    private const ulong PlayerIdOffset = 83_509_469;

    private const double Kilobyte = 1024;
    private const double Megabyte = Kilobyte * Kilobyte;

    /// <summary>The id that players read out to each other and to the support.</summary>
    public static string PlayerIdToString(ulong playerId) =>
        unchecked(playerId + PlayerIdOffset).ToString("x", CultureInfo.InvariantCulture);

    public static ulong StringToPlayerId(string text) =>
        unchecked(ulong.Parse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) - PlayerIdOffset);

    /// <summary>"1.5K" or "2.0M"; the little there is shows as at least "0.1K".</summary>
    public static string FormatSize(long bytes)
    {
        if (bytes <= 0)
            return "0K";
        return bytes < Megabyte
            ? string.Create(CultureInfo.InvariantCulture, $"{Math.Max(0.1, bytes / Kilobyte):F1}K")
            : string.Create(CultureInfo.InvariantCulture, $"{bytes / Megabyte:F1}M");
    }

    /// <summary>
    /// What a link asks for. Keys are found in any letter case, and several values of one key have commas between them.
    /// </summary>
    public static NameValueCollection ParseQueryString(string text)
    {
        var query = new NameValueCollection();
        foreach (var piece in text[(text.IndexOf('?') + 1)..].Split('&'))
        {
            var parts = piece.Split('=');
            DebugUtil.Log("vp = {0}", parts[0]);
            query.Add(parts[0], parts.Length == 2 ? parts[1] : "");
        }

        return query;
    }
}
