namespace Quillo.Game.Ads.RewardAd;

/// <summary>A country whose players stay in the first group.</summary>
public sealed class Country
{
    public int Id { get; set; }

    public string Code { get; set; } = "";
}
