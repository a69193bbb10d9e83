/*
 * Adds an app id and a secret for each platform to the common ad settings, and two switches that
 * are false unless the settings set them.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

public sealed class ChartboostConfigInfo() : AdsPluginInfoBase(PluginNames.Chartboost)
{
    public string IOSAppID { get; set; } = "";

    public string IOSAppSecret { get; set; } = "";

    public string AndroidAppID { get; set; } = "";

    public string AndroidAppSecret { get; set; } = "";

    public bool SupportRewardVideo { get; set; }

    public bool SupportInterstitial { get; set; }
}
