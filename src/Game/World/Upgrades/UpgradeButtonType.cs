namespace Quillo.Game.World.Upgrades;

/// <summary>How a player who wants to pay for a step with coins gets there.</summary>
public enum UpgradeButtonType
{
    /// <summary>The coins suffice, or the gems pay for the rest.</summary>
    Upgrade = 0,

    /// <summary>More has to be earned or bought.</summary>
    FindCoin = 1,

    /// <summary>So little is missing that a video pays for it.</summary>
    WatchAndFind = 2,
}
