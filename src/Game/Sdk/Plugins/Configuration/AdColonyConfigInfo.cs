/*
 * Holds an app id and a zone id for each platform, beside the ad lists and weights of the base
 * class.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class AdColonyConfigInfo() : AdsPluginInfoBase(PluginNames.AdColony)
{
    public string IOSAppID { get; set; } = "";

    public string IOSZoneID { get; set; } = "";

    public string AndroidAppID { get; set; } = "";

    public string AndroidZoneID { get; set; } = "";
}
