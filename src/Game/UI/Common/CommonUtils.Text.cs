using System.Globalization;
using System.Text.RegularExpressions;
using Quillo.Engine;

namespace Quillo.Game.UI.Common;

public static partial class CommonUtils
{
    private const double Megabyte = 1024 * 1024;

    public static bool IsEmail(string? text) => !string.IsNullOrEmpty(text) && Email().IsMatch(text.Trim());

    public static string FirstCharToUpper(string text) => char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>The number in a text, or 0.</summary>
    public static int StringToInt(string? text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>The numbers in a text like "1,2,3"; 0 stands for a part that is none.</summary>
    public static List<int> StringToIntList(string? text)
    {
        if (text is not null)
            return [.. text.Split(',').Select(StringToInt)];
        Stage.Current.Log.Error("StringToIntList was given no text.");
        return [];
    }

    /// <summary>How far something is, from 0 to 1, as in "42%".</summary>
    public static string PercentText(float part) => string.Create(CultureInfo.InvariantCulture, $"{(int)(part * 100)}%");

    /// <summary>Whole megabytes, rounded up.</summary>
    public static string MegabytesText(double bytes) => Math.Ceiling(bytes / Megabyte).ToString(CultureInfo.InvariantCulture);

    /// <summary>No part of the pattern can match in two ways, so that a long text takes no longer than its length.</summary>
    [GeneratedRegex(@"^[0-9a-zA-Z]([-.\w]*[0-9a-zA-Z])?@([0-9a-zA-Z][-\w]*[0-9a-zA-Z]\.)+[a-zA-Z]{2,9}$")]
    private static partial Regex Email();
}
