namespace Quillo.Game.Sdk.Plugins;

public sealed class TapjoyConfigInfo() : AdsPluginInfoBase(PluginNames.Tapjoy)
{
    public string IOSSDKKey { get; set; } = "";

    public string AndroidSDKKey { get; set; } = "";
}
