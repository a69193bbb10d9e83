using Quillo.Game.Analytics;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>Gives boosts to players who win several levels in a row. No such event runs yet.</summary>
public sealed class WinStreakActivityModel() : ActivityEntityBaseModel("WinStreak", OpsEventType.WinStreak)
{
    /// <summary>The boosts that the player has in the next level.</summary>
    public IReadOnlyList<BoostTypeEnum> GetActivedBuffs() => [];

    protected override void ReadConfig(string json)
    {
    }
}
