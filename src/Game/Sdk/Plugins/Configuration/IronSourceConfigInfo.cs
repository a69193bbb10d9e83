namespace Quillo.Game.Sdk.Plugins;

public sealed class IronSourceConfigInfo() : AdsPluginInfoBase(PluginNames.IronSource)
{
    public string IOSAppKey { get; set; } = "";

    public string AndroidAppKey { get; set; } = "";

    public bool ExclusivehMaxiOS { get; set; }

    public bool ExclusivehMaxAndroid { get; set; }
}
