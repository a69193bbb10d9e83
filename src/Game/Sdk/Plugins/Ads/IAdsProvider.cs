using IServiceProvider = Quillo.Game.Sdk.Plugins.Roles.IServiceProvider;

namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>Loads and shows ads.</summary>
public interface IAdsProvider : IServiceProvider
{
    bool IsMuted { get; set; }

    void Initialize();

    /// <returns>Whether the ad shows.</returns>
    bool PlayAds(AdsUnitDefine unit, string? placement);

    /// <summary>Whether an ad of the unit's kind can show now. Whoever asks without a unit means the offer wall.</summary>
    bool IsAdsReady(AdsUnitDefine? unit);

    /// <summary>Drops one ad.</summary>
    bool DisposeAd(AdsUnitDefine unit);

    void PreloadAds();

    /// <summary>Starts to load ads of a kind that do not load by themselves.</summary>
    void HandleLoad(AD_Type type);

    /// <summary>Takes what the player has earned on the offer wall.</summary>
    void SpendCurrency();

    void ShowBanner();

    void HideBanner();

    void UpdateBannerPosition(float x, float y);

    void SetBannerWidth(float width);

    void ShowMRec();

    void HideMRec();

    void UpdateMRECPosition(float x, float y);

    /// <summary>The device with this advertising id gets ads for tests only.</summary>
    void SetTestDeviceAdvertisingIdentifiers(string adid);
}
