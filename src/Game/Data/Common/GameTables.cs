/*
 * Maps the JSON file of shared tables to lists of typed rows, one property per table. The keys
 * come from the ConfigConst constants, so renaming a property here does not change which table it
 * reads. GameConfigManager loads the file with the TableSetJson metadata, turns missing tables
 * into empty lists and builds its dictionaries from some of the others.
 */
using System.Text.Json.Serialization;
using Quillo.Game.Data.Common.Ads;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Common.Store;

namespace Quillo.Game.Data.Common;

/// <summary>The file of the tables that the whole game shares. A table missing from the file is none here.</summary>
public sealed class GameTables
{
    /// <summary>
    /// GameConfigManager also indexes these rows by Id for GetShopConfig.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_ShopTableName)]
    public IReadOnlyList<ShopConfig>? ShopConfigs { get; set; }

    /// <summary>
    /// The one table a load can't do without: if it is missing or empty, GameConfigManager logs an
    /// error and keeps what it had. Only the first row is used.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_GlobalTableName)]
    public IReadOnlyList<GlobalConfig>? GlobalConfigs { get; set; }

    /// <summary>
    /// Searched by Id from the top, so row order decides between duplicates.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_RewardMapTableName)]
    public IReadOnlyList<RewardsConfig>? RewardsConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_RecommendLevelTableName)]
    public IReadOnlyList<RecommendedLevelConfig>? RecommendedLevelConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_DailyBonusTableName)]
    public IReadOnlyList<DailyBonusConfig>? DailyBonusConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_HourlyBonusTableName)]
    public IReadOnlyList<HourlyBonusConfig>? HourlyBonusConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_HourlyBonusPriceTableName)]
    public IReadOnlyList<HourlyBonusPriceConfig>? HourlyBonusPriceConfigs { get; set; }

    /// <summary>
    /// Indexed by ShopItemId, not by the row's own position, to find the row that belongs to a
    /// product.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_NewChefTableName)]
    public IReadOnlyList<NewChefConfig>? NewChefConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_BoostTableName)]
    public IReadOnlyList<BoostConfig>? BoostConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_AchievementTableName)]
    public IReadOnlyList<AchievementConfig>? AchievementConfigs { get; set; }

    /// <summary>
    /// GetRoundConfigById searches these rows by Id and gives the first match.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_RoundTableName)]
    public IReadOnlyList<RoundConfig>? RoundConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_TutorialTableName)]
    public IReadOnlyList<TutorialConfig>? TutorialConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_HelpTableName)]
    public IReadOnlyList<HelpConfig>? HelpConfigs { get; set; }

    /// <summary>
    /// A list in the file, though GameConfigManager hands out only its first row, or null if there
    /// is none.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_ADTableName)]
    public IReadOnlyList<AdConfig>? AdConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_BonusTableName)]
    public IReadOnlyList<BonusConfig>? BonusConfigs { get; set; }

    /// <summary>
    /// Reaches callers only as a dictionary keyed by PlaceId, so a row is found by its place and
    /// not by its Id.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_ADSettingTableName)]
    public IReadOnlyList<AdSettingConfig>? AdSettingConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_ComboTableName)]
    public IReadOnlyList<ComboConfig>? ComboConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_BonusLimitTableName)]
    public IReadOnlyList<BonusLimitConfig>? BonusLimitConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_CustomerTableName)]
    public IReadOnlyList<CustomerTypeConfig>? CustomerTypeConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_SpecialOfferTableName)]
    public IReadOnlyList<SpecialOfferConfig>? SpecialOfferConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_PobingPackTableName)]
    public IReadOnlyList<PobingPackConfig>? PobingPackConfigs { get; set; }

    /// <summary>
    /// Reaches callers only as a dictionary keyed by Id.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_NotificationTableName)]
    public IReadOnlyList<NotificationConfig>? NotificationConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_TaskTableName)]
    public IReadOnlyList<TaskConfig>? TaskConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_TaskBonusTableName)]
    public IReadOnlyList<TaskBonusConfig>? TaskBonusConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_BundleTableName)]
    public IReadOnlyList<BundleConfig>? BundleConfigs { get; set; }
}
