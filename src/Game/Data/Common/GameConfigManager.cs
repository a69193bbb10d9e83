/*
 * Loads the shared tables from one file and serves them to the rest of the game. InitConfigs
 * fetches a GameTables through ChangeableConfig, keeps it in _tables and then builds the
 * dictionaries from it. The list properties read _tables on each call, while GlobalConfig and the
 * dictionaries are set only when a load succeeds. Code that looks up a product with GetShopConfig
 * must therefore run after InitConfigs.
 */
using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Game.Data.Common.Ads;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Remote;
using Quillo.Game.Data.Rules;

namespace Quillo.Game.Data.Common;

/// <summary>
/// The tables that the whole game shares. Before <see cref="InitConfigs"/>, and when the file lacks a table, there are
/// no rows.
/// </summary>
public sealed class GameConfigManager
{
    public const string Path = "Configs/Cooking/CommonConfig/game";

    private readonly ChangeableConfig _configs = Manager<ChangeableConfig>.Instance;
    private readonly EngineLog _log = Stage.Current.Log;
    /// <summary>
    /// Starts as an empty set, so the list properties give empty lists rather than null before the
    /// first load.
    /// </summary>
    private GameTables _tables = new();

    /// <summary>
    /// Reads through _tables, so a list fetched before a later successful InitConfigs still holds
    /// the old rows.
    /// </summary>
    public IReadOnlyList<ShopConfig> ShopConfigs => _tables.ShopConfigs ?? [];
    public IReadOnlyDictionary<int, ShopConfig> ShopConfigsDic { get; private set; } = new Dictionary<int, ShopConfig>();
    /// <summary>
    /// Holds a default object until a load succeeds, so its numbers are 0 until then.
    /// </summary>
    public GlobalConfig GlobalConfig { get; private set; } = new();
    public IReadOnlyList<RewardsConfig> RewardsConfigs => _tables.RewardsConfigs ?? [];
    public IReadOnlyList<RecommendedLevelConfig> RecommendedLevelConfigs => _tables.RecommendedLevelConfigs ?? [];
    public IReadOnlyList<DailyBonusConfig> DailyBonusConfigs => _tables.DailyBonusConfigs ?? [];
    public IReadOnlyList<HourlyBonusConfig> HourlyBonusConfigs => _tables.HourlyBonusConfigs ?? [];
    public IReadOnlyList<HourlyBonusPriceConfig> HourlyBonusPriceConfigs => _tables.HourlyBonusPriceConfigs ?? [];
    public IReadOnlyList<NewChefConfig> NewChefConfigs => _tables.NewChefConfigs ?? [];

    /// <summary>By shop item.</summary>
    public IReadOnlyDictionary<int, NewChefConfig> NewChefConfigsDic { get; private set; } = new Dictionary<int, NewChefConfig>();

    public IReadOnlyList<BoostConfig> BoostConfigs => _tables.BoostConfigs ?? [];
    public IReadOnlyList<AchievementConfig> AchievementConfigs => _tables.AchievementConfigs ?? [];
    public IReadOnlyList<RoundConfig> RoundConfigs => _tables.RoundConfigs ?? [];
    public IReadOnlyList<TutorialConfig> TutorialConfigs => _tables.TutorialConfigs ?? [];
    public IReadOnlyList<HelpConfig> HelpConfigs => _tables.HelpConfigs ?? [];
    /// <summary>
    /// Only the first row counts; null when the table is missing or empty, so callers must check.
    /// </summary>
    public AdConfig? AdConfig => _tables.AdConfigs?.FirstOrDefault();
    public IReadOnlyList<BonusConfig> BonusConfigs => _tables.BonusConfigs ?? [];

    /// <summary>By place.</summary>
    public IReadOnlyDictionary<int, AdSettingConfig> AdSettingConfigs { get; private set; } = new Dictionary<int, AdSettingConfig>();

    public IReadOnlyList<ComboConfig> ComboConfigs => _tables.ComboConfigs ?? [];
    public IReadOnlyList<BonusLimitConfig> BonusLimitConfigs => _tables.BonusLimitConfigs ?? [];
    public IReadOnlyList<CustomerTypeConfig> CustomerTypeConfigs => _tables.CustomerTypeConfigs ?? [];
    public IReadOnlyList<SpecialOfferConfig> SpecialOfferConfigs => _tables.SpecialOfferConfigs ?? [];
    public IReadOnlyList<PobingPackConfig> PobingPackConfig => _tables.PobingPackConfigs ?? [];
    public IReadOnlyDictionary<int, NotificationConfig> NotificationConfigs { get; private set; } = new Dictionary<int, NotificationConfig>();
    public IReadOnlyList<TaskConfig> TaskConfigs => _tables.TaskConfigs ?? [];
    public IReadOnlyList<TaskBonusConfig> TaskBonusConfigs => _tables.TaskBonusConfigs ?? [];
    public IReadOnlyList<BundleConfig> BundleConfigs => _tables.BundleConfigs ?? [];

    public void InitConfigs()
    {
        var tables = _configs.AddChangeableConfig(
            "game", Path, TableSetJson.Default.GameTables, GameTableRules.Check);
        // The pattern fails when the load gives null, when the global table is missing and when it
        // has no rows. In each case the method returns before any assignment, so the previous
        // tables and indexes stay together.
        if (tables?.GlobalConfigs is not [var global, ..])
        {
            _log.Error("Load game config error!");
            return;
        }

        // Must come before the indexes, because ShopConfigs and NewChefConfigs read their rows
        // from _tables.
        _tables = tables;
        GlobalConfig = global;
        ShopConfigsDic = ShopConfigs.ToIndex(row => row.Id);
        NewChefConfigsDic = NewChefConfigs.ToIndex(row => row.ShopItemId);
        // Taken from the local tables, as the property of this name is the finished dictionary and
        // not the list of rows.
        AdSettingConfigs = (tables.AdSettingConfigs ?? []).ToIndex(row => row.PlaceId);
        NotificationConfigs = (tables.NotificationConfigs ?? []).ToIndex(row => row.Id);
    }

    /// <summary>A product that must be in the table.</summary>
    public ShopConfig GetShopConfig(int id) => ShopConfigsDic[id];

    /// <summary>
    /// Scans the list in file order, so the first of two rows with the same id wins; null for an
    /// unknown id.
    /// </summary>
    public RewardsConfig? GetRewardConfigById(int id) => RewardsConfigs.FirstOrDefault(row => row.Id == id);

    /// <summary>
    /// Gives null for an unknown round, unlike GetShopConfig, which throws for a missing id.
    /// </summary>
    public RoundConfig? GetRoundConfigById(int roundId) => RoundConfigs.FirstOrDefault(row => row.Id == roundId);
}
