using Quillo.Game.Level.Rules;

namespace Quillo.Game.Activities;

/// <summary>Gives boosts to players who win several levels in a row. No such event runs yet.</summary>
public sealed class WinStreakActivityModel
{
    public bool IsActivityOpened => false;

    /// <summary>The boosts that the player has in the next level.</summary>
    public IReadOnlyList<BoostTypeEnum> GetActivedBuffs() => [];
}
