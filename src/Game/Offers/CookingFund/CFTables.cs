/*
 * Maps the fund's JSON to typed lists through the generated context CFJson, which ignores the case
 * of property names.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Game.Data;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>The tables of "cookingfund.json". Each tab names one more, with its stages.</summary>
[Others("stages_*", typeof(List<CFStageRewardsConfig>))]
public sealed class CFTables
{
    public IReadOnlyList<CFNormalConfig> NormalConfig { get; set; } = [];
    public IReadOnlyList<CFTabConfig> TabConfig { get; set; } = [];
    public IReadOnlyList<CFSaleScoreConfig> SaleScoreConfig { get; set; } = [];

    /// <summary>
    /// Keys that match no property above land here as raw JSON, since a stage table's name is known
    /// only from a tab's RewardConfigName.
    /// </summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement> Stages { get; set; } = [];
}

/// <summary>How they are read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(CFTables))]
[JsonSerializable(typeof(List<CFStageRewardsConfig>))]
public sealed partial class CFJson : JsonSerializerContext;
