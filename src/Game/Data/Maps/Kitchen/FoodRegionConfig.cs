namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>A food source on the desk.</summary>
public sealed class FoodRegionConfig
{
    public int Id { get; set; }
    public int AreaId { get; set; }
    public int SupplyMaterial { get; set; }

    /// <summary>How many it holds; -1 for no end.</summary>
    public int Limit { get; set; }

    public int OriginalCount { get; set; }
    public string HungNode { get; set; } = "";

    /// <summary>The food whose upgrade picks the source's pictures.</summary>
    public int StaticSpritesBindFood { get; set; }

    /// <summary>The area whose upgrade picks the source's pictures.</summary>
    public int StaticSpritesBindArea { get; set; }
}
