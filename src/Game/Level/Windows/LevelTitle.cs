using Quillo.Game.Data;

namespace Quillo.Game.Level.Windows;

/// <summary>What players call a level, as in "Level 4-2".</summary>
internal static class LevelTitle
{
    public static string Of(LevelCollection level) =>
        Manager<LocalizationManager>.Instance.GetLocalizedString("&key.UI_levelstart_level_empty") + level.CopyConfig.DisplayID;
}
