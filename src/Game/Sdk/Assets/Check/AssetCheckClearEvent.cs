namespace Quillo.Game.Sdk.Assets.Check;

/// <summary>The check of all bundles begins, and the game makes room for it.</summary>
public sealed record AssetCheckClearEvent;
