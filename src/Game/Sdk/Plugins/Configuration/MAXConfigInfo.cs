/*
 * Adds the SDK key to the common ad settings.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class MAXConfigInfo() : AdsPluginInfoBase(PluginNames.MAX)
{
    public string SDKKey { get; set; } = "";
}
