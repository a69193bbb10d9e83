using Quillo.Game.Level.Rules;

namespace Quillo.Game.Activities;

/// <summary>Gives boosts out of a box that grows with each level won. No such event runs yet.</summary>
public sealed class MysteryBoxActivityModel
{
    public bool IsActivityOpened => false;

    /// <summary>The boosts that the player has in the next level.</summary>
    public IReadOnlyList<BoostTypeEnum> GetActivedBuffs() => [];
}
