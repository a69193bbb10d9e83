using Quillo.Game.Data;

namespace Quillo.Game.Level.Guides;

/// <summary>A guide of a level: what it follows, and what it keeps closed meanwhile.</summary>
public sealed class GGGroup
{
    public int Id { get; set; }

    public GGEventTypeEnum TriggerType { get; set; }

    /// <summary>What the event must tell of; empty for anything.</summary>
    [Level(When = "TriggerType=1"), Device(When = "TriggerType=22"), Row("group", When = "TriggerType=34")]
    public string TriggerValue1 { get; set; } = "";

    /// <summary>At the start of a level: 0 for this level, 1 for all later ones, -1 for all earlier ones.</summary>
    public string TriggerValue2 { get; set; } = "";

    /// <summary>The rule that the level must have; 0 for any.</summary>
    public int FailedType { get; set; }

    /// <summary>The goal that the level must have; 0 for any.</summary>
    public int PassType { get; set; }

    /// <summary>Devices that may serve only the food at the same place of <see cref="FoodList"/>.</summary>
    [Device] public IReadOnlyList<int> AreaList { get; set; } = [];

    [Food] public IReadOnlyList<int> FoodList { get; set; } = [];

    /// <summary>The level can't be won without it: it stays until the player has done what it asks for.</summary>
    public bool IsNeeded { get; set; }

    /// <summary>The level's time begins anew afterwards.</summary>
    public bool IsNeedResetTime { get; set; }

    /// <summary>Devices that take no taps.</summary>
    [Device] public IReadOnlyList<int> BlackAreaList { get; set; } = [];

    /// <summary>The only boosts that the player may have brought along.</summary>
    [Boost] public IReadOnlyList<int>? SupportBoostList { get; set; }
}
