namespace Quillo.Game.Sdk.Core;

/// <summary>The player should know something.</summary>
/// <param name="DescString">The text to show.</param>
public sealed record ConfirmWindowEvent(string DescString);
