/*
 * Keeps the plug-in names in one place, so that plug-ins and their settings share one spelling:
 * FacebookSDKPlugin reports under FaceBook, and TapjoyConfigInfo hands Tapjoy to its base.
 */
namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>The names of the plug-ins in the configuration.</summary>
public static class PluginNames
{
    public const string Admob = "Admob";
    public const string Adjust = "Adjust";
    public const string AdColony = "AdColony";
    /// <summary>
    /// The text is what counts, not the constant's name, and the two can differ, as here.
    /// </summary>
    public const string Audience = "AudienceNetWork";
    public const string FireBase = "FireBase";
    public const string FaceBook = "FaceBook";
    public const string Chartboost = "Chartboost";
    public const string IronSource = "IronSource";
    public const string LoricAds = "LoricAds";
    public const string OneSignal = "OneSignal";
    public const string AppLovin = "AppLovin";
    public const string MAX = "MAX";
    public const string Apple = "Apple";
    public const string Tapjoy = "Tapjoy";
    public const string APT = "AndroidPerformanceTuner";
}
