namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>Asks a player to pay.</summary>
public sealed record PARAMPay(string ProductId, string Desc, string Payload, int Count);
