namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>The kinds of ads.</summary>
public enum AD_Type
{
    Unknown = 0,

    /// <summary>Nobody has asked for it.</summary>
    Interstitial = 1,

    /// <summary>Watched for a reward.</summary>
    RewardVideo = 2,
    CrossPromotion = 3,
    Banner = 4,
    OfferWall = 5,
    Mrec = 6,
    Count = 7,
}
