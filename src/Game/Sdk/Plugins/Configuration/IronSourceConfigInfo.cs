/*
 * Adds an app key and a switch for each platform to the common ad settings; the switches default
 * to false.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class IronSourceConfigInfo() : AdsPluginInfoBase(PluginNames.IronSource)
{
    public string IOSAppKey { get; set; } = "";

    public string AndroidAppKey { get; set; } = "";

    public bool ExclusivehMaxiOS { get; set; }

    public bool ExclusivehMaxAndroid { get; set; }
}
