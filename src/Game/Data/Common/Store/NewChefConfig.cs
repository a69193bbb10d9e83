namespace Quillo.Game.Data.Common.Store;

/// <summary>A product of the new-player pack.</summary>
public sealed class NewChefConfig
{
    [Product] public int ShopItemId { get; set; }

    /// <summary>The offer has one layout when the two limits are equal and another when they differ.</summary>
    public int LowLimit { get; set; }

    public int UpLimit { get; set; }

    /// <summary>Seconds the offer stays open.</summary>
    public int Duration { get; set; }

    public int IsOpen { get; set; }
}
