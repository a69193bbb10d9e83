using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Devices.Places;

namespace Quillo.Game.Level.Robot;

/// <summary>A dish that somebody waits for, and how far it is.</summary>
internal sealed class Want
{
    public FoodConfig Dish { get; set; } = null!;

    /// <summary>What must lie on a plate for it: the dish, or what goes into a cooker; null when no plate is needed.</summary>
    public FoodConfig? Goal { get; set; }

    /// <summary>The plate on which it grows; null while there is none.</summary>
    public PlateComponent? Plate { get; set; }

    /// <summary>The last cooker has it, so that nothing is left to do but to wait.</summary>
    public bool IsComing { get; set; }

    public bool Needs(int part, FoodConfig? onPlate) =>
        Goal is not null && Goal.Ingredients.Contains(part) && onPlate?.Ingredients.Contains(part) != true;
}
