namespace Quillo.Game.Sdk.Plugins;

public sealed class AppLovinConfigInfo() : AdsPluginInfoBase(PluginNames.AppLovin)
{
    public string SDKKey { get; set; } = "";
}
