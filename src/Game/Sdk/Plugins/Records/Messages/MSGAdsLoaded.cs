/*
 * Carries the ad unit that has loaded to the game.
 */
using Quillo.Game.Sdk.Plugins.Ads;

namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>An ad is there.</summary>
public sealed class MSGAdsLoaded : MessageBase
{
    public AdsUnitDefine? AdsUnit { get; set; }
}
