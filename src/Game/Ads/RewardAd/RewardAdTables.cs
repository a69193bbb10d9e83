/*
 * Holds the rows read from the tables' JSON; each list starts empty, so a table absent from the
 * text yields no rows instead of null.
 */
namespace Quillo.Game.Ads.RewardAd;

/// <summary>The tables of "rewardad.json".</summary>
public sealed class RewardAdTables
{
    public IReadOnlyList<Common> Common { get; set; } = [];

    public IReadOnlyList<ConfigRewardAd> ConfigRewardAd { get; set; } = [];

    public IReadOnlyList<Bonus> Bonus { get; set; } = [];

    public IReadOnlyList<Country> Country { get; set; } = [];

    public IReadOnlyList<CountryIntervention> CountryIntervention { get; set; } = [];
}
