using Quillo.Engine;
using Quillo.Game.Data.Common.Progress;

namespace Quillo.Game.Data.Languages;

public static class GameTextUtils
{
    /// <summary>The level behind which each tip shows, since it speaks of what came with it; 0 for what helps everybody.</summary>
    private static readonly int[] TipsComeBehind =
        [0, LevelIds.Second, 0, 0, 0, LevelIds.Third, LevelIds.Third, LevelIds.Third, 0, LevelIds.Second, 1051, LevelIds.Third];

    public static int Tips => TipsComeBehind.Length;

    /// <summary>A tip about what the player knows already; empty while there are no texts yet.</summary>
    public static string GetRandomTip()
    {
        if (!Manager<LocaleConfigManager>.Instance.HasTexts)
            return "";
        var won = Stage.Current.Services.Find<IPlayerProgress>()?.MainMaxLevel ?? 0;
        var known = Enumerable.Range(0, Tips).Where(tip => TipsComeBehind[tip] <= won).ToArray();
        return Manager<LocalizationManager>.Instance.GetLocalizedString($"&key.UI_tips_text{known[Stage.Current.Random.Next(known.Length)] + 1}");
    }
}
