using Quillo.Game.Data;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>The times of the fund, and what a won level brings.</summary>
public sealed class CFNormalConfig
{
    public int Id { get; set; }

    /// <summary>For whom it opens. Whoever began to play while it was there already need not ask.</summary>
    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>The points for a won level.</summary>
    public int ScoreRatio { get; set; }

    /// <summary>Seconds in which points can be won.</summary>
    public long OpenTime { get; set; }

    /// <summary>Seconds behind them in which rewards can still be taken.</summary>
    public long ClaimTime { get; set; }
}
