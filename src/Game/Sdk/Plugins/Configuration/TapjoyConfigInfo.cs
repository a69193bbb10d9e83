/*
 * Holds Tapjoy's two keys, one per mobile system, under the name PluginNames.Tapjoy.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class TapjoyConfigInfo() : AdsPluginInfoBase(PluginNames.Tapjoy)
{
    public string IOSSDKKey { get; set; } = "";

    public string AndroidSDKKey { get; set; } = "";
}
