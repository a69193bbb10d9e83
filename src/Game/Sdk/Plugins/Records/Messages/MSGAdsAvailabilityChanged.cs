using Quillo.Game.Sdk.Plugins.Ads;

namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>An ad can be played now, or no longer.</summary>
public sealed class MSGAdsAvailabilityChanged : MessageBase
{
    public AdsUnitDefine? AdsUnit { get; set; }

    public bool NewAvailability { get; set; }
}
