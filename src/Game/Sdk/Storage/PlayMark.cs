using System.Globalization;

namespace Quillo.Game.Sdk.Storage;

/// <summary>When a save was last played on a device, and in which run of the game.</summary>
/// <param name="At">In milliseconds since 1970, by a clock that may be wrong.</param>
/// <param name="Run">Empty in older saves.</param>
/// <param name="Version">How far the save had come then; 0 in older saves.</param>
public readonly record struct PlayMark(ulong At, string Run, ulong Version)
{
    public static PlayMark Parse(string text)
    {
        var parts = text.Split(' ');
        return new PlayMark(ParseNumber(parts[0]), parts.ElementAtOrDefault(1) ?? "", ParseNumber(parts.ElementAtOrDefault(2)));
    }

    /// <summary>Whoever has what was played last in a run has all that came before, which a disk may have taken as the last thing.</summary>
    public bool Includes(PlayMark other) => this == other || (Run.Length > 0 && Run == other.Run && IsAfter(other));

    /// <summary>Versions only grow. The clock tells only where both are from before they were noted.</summary>
    public bool IsAfter(PlayMark other) => (Version, At).CompareTo((other.Version, other.At)) > 0;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{At} {Run} {Version}");

    private static ulong ParseNumber(string? text) =>
        ulong.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
