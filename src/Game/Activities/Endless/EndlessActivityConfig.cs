using Quillo.Game.Data;

namespace Quillo.Game.Activities.Endless;

/// <summary>What an evening costs, and what it brings.</summary>
public sealed class EndlessActivityConfig
{
    private const int LastRank = 100;

    /// <summary>The level that the player must have won.</summary>
    [Level] public int PlayerMinLevel { get; set; }

    /// <summary>The most free evenings that are kept.</summary>
    public int FreetimeMax { get; set; }

    /// <summary>Minutes until the next free one; 0 for never.</summary>
    public int ResetCD { get; set; }

    /// <summary>Gems for an evening when no free one is left.</summary>
    public int BuyDiamond { get; set; }

    /// <summary>Points in a day that open a tin.</summary>
    public int DailyReward1Score { get; set; }
    public int DailyReward2Score { get; set; }
    public int DailyReward3Score { get; set; }

    /// <summary>What is in a tin: "id,count#id,count".</summary>
    [Rewards] public string DailyReward1 { get; set; } = "";
    [Rewards] public string DailyReward2 { get; set; } = "";
    [Rewards] public string DailyReward3 { get; set; } = "";

    /// <summary>What the best ten get in the end, and what the others up to the hundredth do.</summary>
    [Rewards] public string RankReward1 { get; set; } = "";
    [Rewards] public string RankReward2 { get; set; } = "";
    [Rewards] public string RankReward3 { get; set; } = "";
    [Rewards] public string RankReward4 { get; set; } = "";
    [Rewards] public string RankReward5 { get; set; } = "";
    [Rewards] public string RankReward6 { get; set; } = "";
    [Rewards] public string RankReward7 { get; set; } = "";
    [Rewards] public string RankReward8 { get; set; } = "";
    [Rewards] public string RankReward9 { get; set; } = "";
    [Rewards] public string RankReward10 { get; set; } = "";
    [Rewards] public string RankReward11 { get; set; } = "";

    /// <param name="box">1 to 3; 0 points are enough for any other.</param>
    public int GetDailyRewardScore(int box) => box switch
    {
        1 => DailyReward1Score,
        2 => DailyReward2Score,
        3 => DailyReward3Score,
        _ => 0,
    };

    /// <inheritdoc cref="GetDailyRewardScore"/>
    public string GetDailyReward(int box) => box switch
    {
        1 => DailyReward1,
        2 => DailyReward2,
        3 => DailyReward3,
        _ => "",
    };

    public string GetRankReward(int rank) => rank switch
    {
        1 => RankReward1,
        2 => RankReward2,
        3 => RankReward3,
        4 => RankReward4,
        5 => RankReward5,
        6 => RankReward6,
        7 => RankReward7,
        8 => RankReward8,
        9 => RankReward9,
        10 => RankReward10,
        > LastRank => "",
        _ => RankReward11,
    };
}
