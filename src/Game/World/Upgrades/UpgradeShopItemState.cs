namespace Quillo.Game.World.Upgrades;

/// <summary>Whether a thing of the kitchen is in use.</summary>
public enum UpgradeShopItemState
{
    Locked = 0,

    /// <summary>It is open, but the player has not been shown.</summary>
    WillUnlock = 1,

    Unlock = 2,
}
