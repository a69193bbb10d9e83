using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>What happens to the ads of all providers. It is told on the main thread.</summary>
public sealed class AdsEventDispatcher
{
    /// <summary>An ad was loaded, or could not be.</summary>
    public event Action<AdsUnitDefine, SDKError>? OnAdsLoadFinish;

    /// <summary>An ad that was shown has closed.</summary>
    public event Action<AdsUnitDefine>? OnAdsPlayFinish;

    /// <summary>A video has been watched long enough for its reward, and still shows.</summary>
    public event Action? OnRewardEarned;

    /// <summary>A video has closed, with or without its reward.</summary>
    public event Action<AdsUnitDefine>? OnAdsWatched;

    /// <summary>A provider has said by itself that an ad can be played now, or no longer.</summary>
    public event Action<AdsUnitDefine, bool>? OnAdsAvailabilityChanged;

    public event Action<AD_Type>? OnAdsImpression;

    public event Action<AD_Type>? OnAdsClick;

    public void ProcessAdsLoaded(AdsUnitDefine unit, SDKError error) => OnAdsLoadFinish?.Invoke(unit, error);

    public void ProcessAdsPlayFinished(AdsUnitDefine unit) => OnAdsPlayFinish?.Invoke(unit);

    public void ProcessRewardEarned() => OnRewardEarned?.Invoke();

    public void ProcessAdsWatched(AdsUnitDefine unit) => OnAdsWatched?.Invoke(unit);

    public void ProcessAdsAvailabilityChanged(AdsUnitDefine unit, bool isAvailable) => OnAdsAvailabilityChanged?.Invoke(unit, isAvailable);

    public void ProcessAdsImpression(AD_Type type) => OnAdsImpression?.Invoke(type);

    public void ProcessAdsClick(AD_Type type) => OnAdsClick?.Invoke(type);
}
