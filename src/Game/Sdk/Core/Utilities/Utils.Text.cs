using System.Collections.Specialized;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Core.Utilities;

public static partial class Utils
{
    /// <summary>Added to a player's number, so that the first players don't have ids of one letter.</summary>
    private const ulong PlayerIdOffset = 83_509_469;

    private const double Kilobyte = 1024;
    private const double Megabyte = Kilobyte * Kilobyte;

    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true, IndentSize = 4 };

    /// <summary>"12,345", as the player's language groups it.</summary>
    public static string FormatNumber(double number) => number.ToString("N0", Stage.Current.Texts?.Numbers ?? NumberFormatInfo.InvariantInfo);

    /// <summary>"×3": how many there are of a thing.</summary>
    public static string FormatTimes(double number) => "×" + FormatNumber(number);

    /// <summary>"$1,234.50".</summary>
    public static string FormatMoney(double amount) => amount.ToString("$#,##0.00", CultureInfo.InvariantCulture);

    /// <summary>The last two digits of a level's id.</summary>
    public static string GetLevelDisplay(int levelId) => (levelId % 100).ToString(CultureInfo.InvariantCulture);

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

    /// <summary>32 hexadecimal digits, in capitals.</summary>
    public static string GetMD5Hash(string input) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(input)));

    /// <summary>JSON with a line for each value, for people to read. Another text stays as it is.</summary>
    public static string ConvertJsonString(string text)
    {
        try
        {
            return JsonNode.Parse(text)?.ToJsonString(Readable) ?? text;
        }
        catch (JsonException)
        {
            return text;
        }
    }

    /// <summary>A text as a player may enter it: without control characters and without emoji.</summary>
    public static string Validate(string text) => NoLetters().Replace(text, "");

    /// <summary>Also without punctuation, blanks and the scripts of East Asia.</summary>
    public static string ValidateEx(string text) => RemoveEmoji(text, @"[^0-\u1F5F]");

    /// <summary>Takes all out of a text that fits a regular expression.</summary>
    public static string RemoveEmoji(string text, string pattern) => Regex.Replace(text, pattern, "");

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

    [GeneratedRegex(@"\p{C}")]
    private static partial Regex NoLetters();
}
