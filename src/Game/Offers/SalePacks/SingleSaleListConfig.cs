using Quillo.Game.Data;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>A step of a chain in which one pack follows another.</summary>
public sealed class SingleSaleListConfig
{
    public int Id { get; set; }

    public int MaxBuyCount { get; set; }

    /// <summary>The next step; a number that names none ends the chain.</summary>
    [Row("singlesalelist")] public int NextSaleId { get; set; }

    [Row("config")] public int SaleConfigId { get; set; }
}
