namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>All plug-ins that there are.</summary>
public sealed record RETPluginArray(IReadOnlyList<PluginDefine> AllPlugins);
