namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>What went wrong, and with whom.</summary>
public sealed record SDKPluginError(string PluginId, SDKError Error);
