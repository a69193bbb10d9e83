using Quillo.Game.Data;

namespace Quillo.Game.Ads.RewardAd;

/// <summary>What holds for the videos at one place in one plan.</summary>
public sealed class ConfigRewardAd
{
    public int Id { get; set; }

    /// <summary>A <see cref="RewardedVideoPositionEnum"/>.</summary>
    [OneOf(typeof(RewardedVideoPositionEnum))] public int PlaceId { get; set; }

    /// <summary>The <see cref="Common.Id"/> of the plan, not a group of players.</summary>
    [Row("common")] public int UserGroup { get; set; }

    /// <summary>Seconds from the start of a video until the next one.</summary>
    public int ShowInterval { get; set; }

    /// <summary>Videos in a day; below 0 there is no limit.</summary>
    public int LimitPerDay { get; set; }

    /// <summary>What the videos pay.</summary>
    [Row("bonus", When = "PlaceId!=9"), Row("game/bonus", When = "PlaceId=9")]
    public IReadOnlyList<int> Bonus { get; set; } = [];

    /// <summary>How likely each bonus is, where one is drawn.</summary>
    public IReadOnlyList<int> BonusWeight { get; set; } = [];

    /// <summary>Places at which a video here counts too.</summary>
    [OneOf(typeof(RewardedVideoPositionEnum))] public IReadOnlyList<int> LimitPerDayCoeffect { get; set; } = [];

    /// <summary>Depends on the place.</summary>
    public int Arg1 { get; set; }
}
