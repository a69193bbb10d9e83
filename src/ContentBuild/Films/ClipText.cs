using System.Globalization;

namespace Quillo.ContentBuild.Films;

/// <summary>Writes numbers and keys as the engine's clips have them.</summary>
internal static class ClipText
{
    /// <summary>Without a "-0".</summary>
    public static string Number(float number) => (MathF.Round(number, 3) + 0f).ToString(CultureInfo.InvariantCulture);

    public static string Pair(float x, float y) => $"{Number(x)},{Number(y)}";

    public static string Key(float time, string value, string ease) => $"{Number(time)}:{value}:{ease}";
}
