namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>Tells a plug-in what the game sells.</summary>
public sealed record PARAMProductArray(IReadOnlyList<ProductInfo> Infos);
