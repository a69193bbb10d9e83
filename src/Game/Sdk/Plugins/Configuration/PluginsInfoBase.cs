namespace Quillo.Game.Sdk.Plugins.Configuration;

/// <summary>The settings of one plug-in.</summary>
public abstract class PluginsInfoBase(string name)
{
    public string PluginName { get; set; } = name;
}
