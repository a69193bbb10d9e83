/*
 * Names the ad unit that ended; a reward is told by MSGAdsWatched.
 */
using Quillo.Game.Sdk.Plugins.Ads;

namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>An ad has ended.</summary>
public sealed class MSGAdsPlayFinished : MessageBase
{
    public AdsUnitDefine? AdsUnit { get; set; }
}
