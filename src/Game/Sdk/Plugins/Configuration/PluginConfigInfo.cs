namespace Quillo.Game.Sdk.Plugins.Configuration;

/// <summary>The plug-ins that a build uses, by name.</summary>
public sealed class PluginConfigInfo
{
    public Dictionary<string, PluginsInfoBase> Map { get; } = [];
}
