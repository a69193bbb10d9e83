using Quillo.Game.Sdk.Plugins.Ads;

namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>An ad was watched long enough for its reward.</summary>
public sealed class MSGAdsWatched : MessageBase
{
    public AdsUnitDefine? AdsUnit { get; set; }
}
