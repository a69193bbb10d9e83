using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Level.Windows;

/// <summary>What players call a level, as in "Level 4-2". Those of the trail have numbers of their own.</summary>
internal static class LevelTitle
{
    public static string Of(LevelCollection level) =>
        Texts.Get("&key.UI_levelstart_level_empty")
        + (level.ActivityType == EActivityType.OPS_EVENT_TYPE_NO_DIE_CHALLENGE ? $"{level.ActivityLevelId}" : level.CopyConfig.DisplayID);
}
