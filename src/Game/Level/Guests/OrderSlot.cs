using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.Game.Level.Guests;

/// <summary>One dish of an order with its picture in the bubble.</summary>
internal sealed class OrderSlot(FoodConfig food, SceneObject node)
{
    public FoodConfig Food { get; } = food;

    public SceneObject Node { get; } = node;

    /// <summary>The dish is there, and its picture shows a tick.</summary>
    public bool IsServed { get; set; }

    /// <summary>Seconds for which the tick still shows.</summary>
    public float TimeLeft { get; set; }
}
