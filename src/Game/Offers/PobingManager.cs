namespace Quillo.Game.Offers;

/// <summary>Packs that are there for a few hours. There are none yet.</summary>
public sealed class PobingManager
{
    /// <summary>Offers the pack to who leaves the store.</summary>
    /// <param name="onCloseOver">Runs when the player is done with it, and at once when there is none.</param>
    public void TryOpenLimitBuyPackUI(Action onCloseOver) => onCloseOver();
}
