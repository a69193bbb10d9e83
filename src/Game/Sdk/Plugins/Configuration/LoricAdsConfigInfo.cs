namespace Quillo.Game.Sdk.Plugins;

public sealed class LoricAdsConfigInfo() : AdsPluginInfoBase(PluginNames.LoricAds)
{
    public string IOSAppID { get; set; } = "";

    public string AndroidAppID { get; set; } = "";
}
