namespace Quillo.Game.Ads.RewardAd;

/// <summary>How many seconds the players of a country stay in the first group.</summary>
public sealed class CountryIntervention
{
    public int Id { get; set; }

    public string Code { get; set; } = "";

    public int WaitingTime { get; set; }
}
