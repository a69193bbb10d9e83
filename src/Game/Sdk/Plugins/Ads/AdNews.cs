namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>What has happened to an ad.</summary>
/// <param name="Event">What it was.</param>
/// <param name="AdUnitId">Which ad.</param>
/// <param name="Revenue">In US dollars, for an ad that was paid for.</param>
/// <param name="Network">Who has paid.</param>
/// <param name="Placement">Where in the game it showed.</param>
/// <param name="Format">Its kind, in the network's own words.</param>
public sealed record AdNews(
    AdEvent Event,
    string AdUnitId,
    double Revenue = 0,
    string Network = "",
    string Placement = "",
    string Format = "");
