namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>A plate or tray on the desk.</summary>
public sealed class PlateRegionConfig
{
    public int Id { get; set; }
    public int AreaId { get; set; }

    /// <summary>Foods the plate takes.</summary>
    public IReadOnlyList<int> SupplyMaterials { get; set; } = [];

    public string HungNode { get; set; } = "";

    /// <summary>The food whose upgrade picks the plate's pictures.</summary>
    public int StaticSpritesBindFood { get; set; }

    /// <summary>The area whose upgrade picks the plate's pictures.</summary>
    public int StaticSpritesBindArea { get; set; }

    /// <summary>Takes finished dishes from cookers.</summary>
    public bool IsTrayDishFromCooker { get; set; }

    public bool IsCombinedRawFood { get; set; }

    /// <summary>A node shown only while the foods of <see cref="DependOnFoodList"/> are there.</summary>
    public string DependOnFoodNode { get; set; } = "";

    public IReadOnlyList<int> DependOnFoodList { get; set; } = [];
}
