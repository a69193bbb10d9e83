namespace Quillo.Game.Sdk.Plugins;

public sealed class OneSignalConfigInfo() : PluginsInfoBase(PluginNames.OneSignal)
{
    public string AppID { get; set; } = "";
}
