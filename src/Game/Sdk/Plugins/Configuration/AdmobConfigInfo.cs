/*
 * Adds an app id for each platform to the common ad settings.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class AdmobConfigInfo() : AdsPluginInfoBase(PluginNames.Admob)
{
    public string IOSAppID { get; set; } = "";

    public string AndroidAppID { get; set; } = "";
}
