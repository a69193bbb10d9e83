namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>Decides in which order loaded ads are played.</summary>
public static class AdDispatcher
{
    /// <summary>Takes the best ad out of a list.</summary>
    public static AdsUnitDefine? PickAdsUnitDefine(List<AdsUnitDefine> sources)
    {
        if (sources.Count == 0)
            return null;
        SortAdUnits(sources);
        var best = sources[0];
        sources.RemoveAt(0);
        return best;
    }

    /// <summary>The most valuable ad comes first; of those worth the same, the heaviest.</summary>
    public static void SortAdUnits(List<AdsUnitDefine> units) =>
        units.Sort(static (one, other) => (other.EcpmFloor, other.Weight).CompareTo((one.EcpmFloor, one.Weight)));
}
