using Quillo.Game.Sdk.Plugins.Roles;

namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>Several sources of ads, of which the first that can plays.</summary>
public sealed class GroupAdsProvider : GroupServiceProvider<IAdsProvider>
{
    public bool PlayAds(AdsUnitDefine unit) => AllService.Any(service => service.PlayAds(unit, placement: null));

    public bool IsAdsReady(AdsUnitDefine unit) => AllService.Any(service => service.IsAdsReady(unit));

    public void PreloadAds()
    {
        foreach (var service in AllService)
            service.PreloadAds();
    }
}
