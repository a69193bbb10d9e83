namespace Quillo.Game.Level.Host;

/// <summary>Counts dishes that are served one right after another.</summary>
public sealed class ComboManager;
