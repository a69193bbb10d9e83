namespace Quillo.Game.Sdk.Plugins.Configuration;

/// <summary>The settings of a plug-in that has ads. Each list names ads with what one earns at least.</summary>
public abstract class AdsPluginInfoBase(string name) : PluginsInfoBase(name)
{
    /// <summary>For videos with a reward, and for the offer wall.</summary>
    public int AdsWeight { get; set; }

    public int InterstitialWeight { get; set; }

    public KVPair[] IOSInterstitialPlacementsWithEcpmFloor { get; set; } = [];

    public KVPair[] AndroidInterstitialPlacementsWithEcpmFloor { get; set; } = [];

    public KVPair[] IOSRewardedPlacementsWithEcpmFloor { get; set; } = [];

    public KVPair[] AndroidRewardedPlacementsWithEcpmFloor { get; set; } = [];

    public KVPair[] IOSOfferWallPlacements { get; set; } = [];

    public KVPair[] AndroidOfferWallPlacements { get; set; } = [];

    public KVPair[] IOSBannerPlacementsWithEcpmFloor { get; set; } = [];

    public KVPair[] AndroidBannerPlacementsWithEcpmFloor { get; set; } = [];

    public KVPair[] IOSMRECPlacementsWithEcpmFloor { get; set; } = [];

    public KVPair[] AndroidMRECPlacementsWithEcpmFloor { get; set; } = [];
}
