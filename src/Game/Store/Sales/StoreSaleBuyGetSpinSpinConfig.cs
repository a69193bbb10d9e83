namespace Quillo.Game.Store.Sales;

/// <summary>A prize on the wheel.</summary>
public sealed class StoreSaleBuyGetSpinSpinConfig
{
    /// <summary>Prizes are numbered from 1 on.</summary>
    public int Id { get; set; }

    /// <summary>A row of the rewards.</summary>
    public int Type { get; set; }

    public int Position { get; set; }

    public int Value { get; set; }

    public int Weight { get; set; }
}
