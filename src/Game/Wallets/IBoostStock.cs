/*
 * Reads and adds boosts by id through the implementation found in the stage's services; Current
 * throws while none is registered.
 */
using Quillo.Engine;
using Quillo.Game.Analytics;

namespace Quillo.Game.Wallets;

/// <summary>Keeps the player's boosts.</summary>
public interface IBoostStock
{
    static IBoostStock Current =>
        Stage.Current.Services.Find<IBoostStock>() ?? throw new InvalidOperationException("Nobody keeps the player's boosts yet.");

    int BoostCount(int boostId);

    void AddBoost(int boostId, int count, ItemChangeReasonArgs reason);
}
