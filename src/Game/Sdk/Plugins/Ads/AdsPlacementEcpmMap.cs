namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>What ads at a placement earn at least, as somebody else than the configuration has said.</summary>
public sealed class AdsPlacementEcpmMap
{
    private const string NoPlacement = "0";

    private readonly Dictionary<string, float> _placementEcpmMap = [];

    public void Put(string placement, float ecpm)
    {
        if (placement != NoPlacement)
            _placementEcpmMap[placement] = ecpm;
    }

    /// <summary>0 for a placement of which nobody knows.</summary>
    public float GetEcpmFloor(string placement) => _placementEcpmMap.GetValueOrDefault(placement);
}
