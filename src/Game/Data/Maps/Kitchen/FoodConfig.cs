namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>A food, raw or cooked, or a dish.</summary>
public sealed class FoodConfig
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";

    /// <summary>
    /// Letters: "b" cooked by cookers, "c" takes more ingredients on a plate, "d" burnt, "e" servable dish, "f"
    /// served from its source.
    /// </summary>
    public string Type { get; set; } = "";

    /// <summary>1 when guests order it.</summary>
    public int Servable { get; set; }

    public int UnlockLevel { get; set; }

    /// <summary>The recipe that makes it; 0 for none.</summary>
    public int FormulaId { get; set; }

    /// <summary>What it is made of; empty for a basic food.</summary>
    public IReadOnlyList<int> Ingredients { get; set; } = [];

    /// <summary>By upgrade level.</summary>
    public IReadOnlyList<int> Price { get; set; } = [];

    public string Audio { get; set; } = "";

    /// <summary>The node of a device on which the food hangs.</summary>
    public string FoodHungPoint { get; set; } = "";

    /// <summary>The picture in order bubbles and flights.</summary>
    public string OrderPrefab { get; set; } = "";

    /// <summary>The node of the order picture on which the food hangs.</summary>
    public string OrderHungPoint { get; set; } = "";

    /// <summary>The node hidden while this food shows.</summary>
    public string MutexHungPoint { get; set; } = "";
}
