using Quillo.Game.Analytics;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>Gives boosts out of a box that grows with each level won. No such event runs yet.</summary>
public sealed class MysteryBoxActivityModel() : ActivityEntityBaseModel("MysteryBox", OpsEventType.MysteriousBox)
{
    /// <summary>The boosts that the player has in the next level.</summary>
    public IReadOnlyList<BoostTypeEnum> GetActivedBuffs() => [];

    protected override void ReadConfig(string json)
    {
    }
}
