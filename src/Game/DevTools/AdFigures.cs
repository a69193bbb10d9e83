using Quillo.Game.Ads;

namespace Quillo.Game.DevTools;

/// <summary>How it stands with the ads, in a line for developers.</summary>
internal static class AdFigures
{
    public static string Tell()
    {
        var ads = Manager<AdLogicManager>.Instance;
        return $"Next clip in {ads.GetIntersititailCDCountDown()} s. Loaded: video {Word(ads.IsRewardVideoReady())}, clip {Word(ads.IsInterstitialReady())}. "
            + $"Videos on offer: {ads.ValidShouleTotalCnt} times.";
    }

    private static string Word(bool isReady) => isReady ? "yes" : "no";
}
