namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>When a decoration of the desk is shown.</summary>
public sealed class DecorationConfig
{
    public int DecorationId { get; set; }

    /// <summary>
    /// 0 always, 1 from the unlocked level <see cref="OpenValue"/> on, 2 from that level on, 3 before it; else
    /// hidden.
    /// </summary>
    public int OpenType { get; set; }

    public int OpenValue { get; set; }

    /// <summary>
    /// 0 none, 1 food unlocked, 2 food locked, 3 area unlocked, 4 area locked; both conditions must hold.
    /// </summary>
    public int UnlockBindType1 { get; set; }

    public int UnlockBindValue1 { get; set; }
    public int UnlockBindType2 { get; set; }
    public int UnlockBindValue2 { get; set; }

    /// <summary>1 only with the super-cook boost, 2 only without it.</summary>
    public int UltraBindType { get; set; }

    /// <summary>1 follows the upgrades of a food, 2 of an area.</summary>
    public int UpgradeBindType { get; set; }

    public int UpgradeBindValue { get; set; }

    /// <summary>The node to show or hide; what follows a comma is ignored.</summary>
    public string HungNode { get; set; } = "";
}
