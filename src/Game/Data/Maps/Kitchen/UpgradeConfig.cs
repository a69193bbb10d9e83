using System.Text.Json.Serialization;

namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>
/// One step of an upgrade. The steps of an item share its id and differ in level, from 0 to
/// <see cref="MaxLevel"/>.
/// </summary>
public sealed class UpgradeConfig
{
    public const int MaxLevel = 2;

    public string Notes { get; set; } = "";
    public int Id { get; set; }

    /// <summary>The level that this step reaches.</summary>
    public int Level { get; set; }

    public string Name { get; set; } = "";
    public string Image { get; set; } = "";
    public int Type { get; set; }

    /// <summary>The desk areas that get better.</summary>
    public IReadOnlyList<int> AreaIds { get; set; } = [];

    /// <summary>The foods that get better.</summary>
    public IReadOnlyList<int> FoodIds { get; set; } = [];

    /// <summary>The price in coins.</summary>
    public int Cash { get; set; }

    /// <summary>The price in gems.</summary>
    public int Diamond { get; set; }

    public int UnlockLevelId { get; set; }
    public int RecommendLevel { get; set; }
    public int RecommendPriority { get; set; }
    public int ShowPriority { get; set; }

    /// <summary>The cooker experience that the step asks for.</summary>
    public int CookerExp { get; set; }

    [JsonIgnore]
    public bool IsFood => UpgradeConfigType == UpgradeConfigType.Food;

    [JsonIgnore]
    public UpgradeConfigType UpgradeConfigType => (UpgradeConfigType)Type;
}
