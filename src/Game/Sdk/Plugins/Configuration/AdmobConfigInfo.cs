namespace Quillo.Game.Sdk.Plugins;

public sealed class AdmobConfigInfo() : AdsPluginInfoBase(PluginNames.Admob)
{
    public string IOSAppID { get; set; } = "";

    public string AndroidAppID { get; set; } = "";
}
