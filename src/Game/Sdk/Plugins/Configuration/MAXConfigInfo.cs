namespace Quillo.Game.Sdk.Plugins;

public sealed class MAXConfigInfo() : AdsPluginInfoBase(PluginNames.MAX)
{
    public string SDKKey { get; set; } = "";
}
