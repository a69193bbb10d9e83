namespace Quillo.Game.Data.Common.Ads;

/// <summary>The levels that open ads.</summary>
public sealed class AdConfig
{
    public int ADSettingMaxCount { get; set; }

    /// <summary>Must be passed before ads show between levels.</summary>
    [Level] public int ADSettingLevel { get; set; }

    public int ADMinInterval { get; set; }

    /// <summary>Must be passed before videos are offered for rewards.</summary>
    [Level] public int ADRewardLevel { get; set; }

    public int ShowAds { get; set; }
    public int ShowReward { get; set; }
}
