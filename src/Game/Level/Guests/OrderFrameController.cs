using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Guests;

/// <summary>The bubble over a seated guest with the ordered dishes.</summary>
public sealed class OrderFrameController : Behaviour
{
    /// <summary>The places of the order for which a dish is on its way or there, in the order of serving.</summary>
    public List<int> FreezedOrderFoodIndexList { get; } = [];

    /// <summary>Makes the pictures of all dishes of the level ahead of time.</summary>
    public void PreloadOrderFood(LevelCollection levelCollection)
    {
    }

    /// <summary>Where a dish for a place of the order flies to.</summary>
    public SceneObject GetFoodNodeByIndex(int index) => Object;
}
