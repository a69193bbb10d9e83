namespace Quillo.Game.Data.Languages;

/// <summary>What is known of the phrases of a language.</summary>
/// <param name="Points">How much speaks for an end, by group and characters.</param>
/// <param name="Words">They stay whole, whatever the points say.</param>
public sealed record PhraseTable(Dictionary<string, Dictionary<string, int>> Points, IReadOnlyList<string> Words);
