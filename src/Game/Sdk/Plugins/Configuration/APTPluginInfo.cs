namespace Quillo.Game.Sdk.Plugins;

public sealed class APTPluginInfo() : PluginsInfoBase(PluginNames.APT)
{
    public string APIKey { get; set; } = "";
}
