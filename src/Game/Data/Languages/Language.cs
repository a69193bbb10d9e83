namespace Quillo.Game.Data.Languages;

/// <param name="LKey">Its code in the texts.</param>
/// <param name="DisStr">Its name, in the language itself.</param>
/// <param name="IsEnabled">The game speaks it.</param>
public sealed record Language(string LKey, string DisStr, bool IsEnabled);
