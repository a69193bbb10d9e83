namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>A recipe.</summary>
public sealed class FormulaConfig
{
    public int Id { get; set; }
    public int OutPut { get; set; }

    /// <summary><see cref="Priority"/> and <see cref="PriceWeights"/> belong to them by position.</summary>
    public IReadOnlyList<int> Ingredients { get; set; } = [];

    /// <summary>The highest goes onto a plate first.</summary>
    public IReadOnlyList<int> Priority { get; set; } = [];

    /// <summary>The share of the ingredient's price in the dish's price.</summary>
    public IReadOnlyList<int> PriceWeights { get; set; } = [];

    public int AutoApply { get; set; }
}
