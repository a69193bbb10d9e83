namespace Quillo.Game.Ads.RewardAd;

/// <summary>The plan that holds for a group of players.</summary>
public sealed class Common
{
    /// <summary>The plan; several groups may share one.</summary>
    public int Id { get; set; }

    public int UserGroup { get; set; }
}
