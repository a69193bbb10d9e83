/*
 * Constant table names only, with no logic. MapTables takes its JSON names from ConfigConst and
 * not from here, so a change to these values does not alter how a restaurant's file is read by it.
 */
namespace Quillo.Game.Data.Maps;

/// <summary>The names that older exports give to the tables of a restaurant.</summary>
public static class MapNameConst
{
    public const string C_TrayAreaConfig = "trayareaconfigs";
    public const string C_DishAreaConfig = "dishareaconfigs";
    public const string C_CookAreaConfig = "cookareaconfigs";
    public const string C_AnimAreaConfig = "animareaconfigs";
    public const string C_FoodConfig = "food";
    public const string C_FormulaConfig = "formula";
    public const string C_LvConfig = "level";
    public const string C_LvUpgrade = "upgrade";
    public const string C_UnlockRegionConfig = "regionunlock";
    public const string C_CombineNameTB = "combinenametable";
    public const string C_DecorationBindConfig = "decorationbindconfigs";
    public const string C_FoodGroup = "foodgroup";
    public const string C_UpgradeExpectation = "upgradeexpectation";
}
