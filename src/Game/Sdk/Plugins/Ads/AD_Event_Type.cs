/*
 * Tells LogAdEvent whether an ad was shown or clicked.
 */
namespace Quillo.Game.Sdk.Plugins.Ads;

public enum AD_Event_Type
{
    Impression = 0,
    Click = 1,
}
