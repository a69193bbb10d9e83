namespace Quillo.Game.Data.Rows.Settings;

/// <summary>The numbers that features ask <see cref="DataVisiter.GetGlobalNumberConfig"/> for.</summary>
public static class ColorGlobalNumberConfigKey
{
    public const string NewUserCoin = "new_user_coin";
    public const string NewUserDiamond = "new_user_diamond";
    public const string LevelStar = "level_star";

    /// <summary>How many seconds a Food Street stays open.</summary>
    public const string FsContinueSecond = "fs_continue_second";
}
