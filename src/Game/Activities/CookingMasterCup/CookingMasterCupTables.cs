using System.Text.Json.Serialization;
using Quillo.Game.Data;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>The event's table, as the server sends it.</summary>
public sealed class CookingMasterCupTables
{
    public IReadOnlyList<CookingMasterCupConfig> ActivityConfig { get; set; } = [];
    public IReadOnlyList<CookingMasterCupStageConfig> Stage { get; set; } = [];

    /// <summary>A gift for each stage, in the same order.</summary>
    public IReadOnlyList<CookingMasterCupConfigRewardsConfig> PackReward { get; set; } = [];

    /// <summary>Upgrade levels by the upgrade's id; "Id" tells for which level they hold.</summary>
    [Upgrades] public IReadOnlyList<Dictionary<string, int>> CookingInfo { get; set; } = [];
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(CookingMasterCupTables))]
internal sealed partial class CookingMasterCupJson : JsonSerializerContext;
