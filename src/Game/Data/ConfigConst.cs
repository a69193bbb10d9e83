/*
 * Gives each table name a compile-time constant, so that the spelling used in code is kept in one
 * place. A name identifies a table only together with the file that holds it: "level" and
 * "timeline" each stand behind two constants, so the text alone cannot serve as a key across
 * files. The text has to match the data, while the constant's own name is free to differ from it
 * and often does.
 */
namespace Quillo.Game.Data;

/// <summary>The names of the tables inside the table files.</summary>
public static class ConfigConst
{
    public const string C_ShopTableName = "shop";
    public const string C_GlobalTableName = "global";
    public const string C_RewardMapTableName = "rewards";
    public const string C_RecommendLevelTableName = "recommendedlevel";
    public const string C_DailyBonusTableName = "dailybonus";
    public const string C_NewChefTableName = "newchef";
    public const string C_HourlyBonusTableName = "hourlybonus";
    public const string C_HourlyBonusPriceTableName = "hourlybonusprice";
    public const string C_BoostTableName = "boosts";
    public const string C_AchievementTableName = "achievement";
    public const string C_RoundTableName = "rounds";
    public const string C_TutorialTableName = "tutorial";
    public const string C_HelpTableName = "help";
    /// <summary>
    /// The ad tables carry "config" in front, while "comboconfig" and "activityconfig" carry it at
    /// the end, so a table's name cannot be derived from its constant.
    /// </summary>
    public const string C_ADTableName = "configad";
    public const string C_ADRewardTableName = "configrewardad";
    public const string C_BonusTableName = "bonus";
    public const string C_ADSettingTableName = "configsettingads";
    public const string C_ComboTableName = "comboconfig";
    public const string C_BonusLimitTableName = "bonuslimit";
    public const string C_CustomerTableName = "customer";
    public const string C_SpecialOfferTableName = "specialofferconfig";
    public const string C_PobingPackTableName = "pobingpack";
    public const string C_NotificationTableName = "pushnotification";
    public const string C_TaskTableName = "task";
    public const string C_TaskBonusTableName = "taskbonus";
    public const string C_BundleTableName = "bundle";
    /// <summary>
    /// Equal to C_NoDieChallengeLevelTableName; being constants, the two cannot both be case labels
    /// of one switch.
    /// </summary>
    public const string C_LevelTableName = "level";
    public const string C_FoodTableName = "food";
    public const string C_DecorationTableName = "decorationbindconfigs";
    public const string C_TimelineTableName = "timeline";
    /// <summary>
    /// The data says "area" where this constant and the next two say region, so search the table
    /// files for the value.
    /// </summary>
    public const string C_TrayRegionTableName = "trayareaconfigs";
    public const string C_DishRegionTableName = "dishareaconfigs";
    public const string C_CookRegionTableName = "cookareaconfigs";
    /// <summary>
    /// Here the data does say "region", and puts it before "unlock".
    /// </summary>
    public const string C_UnlockRegionTableName = "regionunlock";
    public const string C_FormulaTableName = "formula";
    public const string C_UpgradeTableName = "upgrade";
    public const string C_ActivityTableName = "activityconfig";
    public const string C_I18nTableName = "i18n";
    public const string C_UserGroupTableName = "usergroup";
    public const string C_PiggyListTableName = "piggylist";
    /// <summary>
    /// The same text as C_LevelTableName; only the file being read tells the two tables apart.
    /// </summary>
    public const string C_NoDieChallengeLevelTableName = "level";
    public const string C_NoDieChallengeTimeLineTableName = "timeline";
    /// <summary>
    /// Differs from C_UpgradeTableName, unlike the level and timeline names above, which repeat the
    /// usual ones.
    /// </summary>
    public const string C_NoDieChallengeUpgradeTableName = "activityupgrade";
    public const string C_NoDieChallengeMilestoneTableName = "milestones";
    /// <summary>
    /// Too general to be recognised without its file.
    /// </summary>
    public const string C_SaleTableName = "config";
    public const string C_SaleUITableName = "uiconfig";
    public const string C_RobotTableName = "robot";
    public const string C_RobotBehaviorTableName = "robotbehavior";
    public const string C_HalloweenCandyStageTableName = "stage";
    public const string C_HalloweenCandyLevelProbabilityTableName = "levelprobability";
    public const string C_CookingFundNormalTableName = "normalconfig";
    public const string C_CookingFundTabTableName = "tabconfig";
    public const string C_CookingFundSaleScoreTableName = "salescoreconfig";
}
