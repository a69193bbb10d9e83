using Quillo.Game.Data;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>The boosts that may be in the box.</summary>
public sealed class MysteryBoxRandomConfig
{
    public int Id { get; set; }

    /// <summary>By the boosts' ids.</summary>
    [Boost] public IReadOnlyList<int> ItemType { get; set; } = [];

    /// <summary>Their chances, one beside the other.</summary>
    public IReadOnlyList<int> ItemWeight { get; set; } = [];
}
