/*
 * Holds the app id for the plug-in named by PluginNames.OneSignal.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class OneSignalConfigInfo() : PluginsInfoBase(PluginNames.OneSignal)
{
    public string AppID { get; set; } = "";
}
