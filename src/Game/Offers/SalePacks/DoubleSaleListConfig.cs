using Quillo.Game.Data;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>A step of a chain in which packs come side by side.</summary>
public sealed class DoubleSaleListConfig
{
    public int Id { get; set; }

    /// <summary>Of each pack.</summary>
    public int MaxBuyCount { get; set; }

    /// <summary>The next step; a number that names none ends the chain.</summary>
    [Row("doublesalelist")] public int NextSaleId { get; set; }

    [Row("config")] public IReadOnlyList<int> SaleConfigId { get; set; } = [];
}
