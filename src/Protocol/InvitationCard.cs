using System.Globalization;

namespace Quillo.Protocol;

/// <summary>What players give to friends whom they invite: the player's number, in a form that can be read out.</summary>
public static class InvitationCard
{
    private const string Start = "BUN-";
    private const int ShortestNumber = 4;

    /// <param name="code">The player's number.</param>
    public static string Make(string code) => Start + code.PadLeft(ShortestNumber, '0');

    /// <summary>The code on a card that somebody has typed in; null when it is none.</summary>
    public static string? Read(string text) => text.StartsWith(Start, StringComparison.OrdinalIgnoreCase) ? ReadCode(text[Start.Length..]) : null;

    /// <summary>A code as a link has it; null for anything that is no player's number.</summary>
    public static string? ReadCode(string text) =>
        ulong.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var player) && player > 0 ? $"{player}" : null;
}
