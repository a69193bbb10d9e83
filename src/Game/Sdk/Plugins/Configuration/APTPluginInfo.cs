/*
 * Holds the API key for the plug-in named by PluginNames.APT.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class APTPluginInfo() : PluginsInfoBase(PluginNames.APT)
{
    public string APIKey { get; set; } = "";
}
