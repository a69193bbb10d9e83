namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>Chooses which of several loaded ads is played.</summary>
public static class AdDispatcher
{
    /// <summary>Takes the best ad out of a list.</summary>
    public static AdsUnitDefine? PickAdsUnitDefine(List<AdsUnitDefine> sources)
    {
        if (sources.Count == 0)
            return null;
        var best = sources.OrderByDescending(unit => unit.EcpmFloor).ThenByDescending(unit => unit.Weight).First();
        sources.Remove(best);
        return best;
    }
}
