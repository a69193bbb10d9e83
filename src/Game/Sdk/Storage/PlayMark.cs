using System.Globalization;

namespace Quillo.Game.Sdk.Storage;

/// <summary>When a save was last played on a device, and in which run of the game.</summary>
/// <param name="At">In milliseconds since 1970.</param>
/// <param name="Run">Empty in older saves.</param>
public readonly record struct PlayMark(ulong At, string Run)
{
    public static PlayMark Parse(string text)
    {
        var parts = text.Split(' ', 2);
        return new PlayMark(
            ulong.TryParse(parts[0], NumberStyles.None, CultureInfo.InvariantCulture, out var at) ? at : 0,
            parts.ElementAtOrDefault(1) ?? "");
    }

    /// <summary>Whoever has what was played last in a run has all that came before, which a disk may have taken as the last thing.</summary>
    public bool Includes(PlayMark other) => this == other || (Run.Length > 0 && Run == other.Run && At > other.At);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{At} {Run}");
}
