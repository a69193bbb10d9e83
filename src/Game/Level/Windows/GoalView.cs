/*
 * Translates a level's goal and score into sprites, bar values and text keys for the windows that
 * show them. It holds no state: each method reads the level or its result anew. The kind of goal
 * decides the picture and the words, and coins are the fallback in both. For a lost level,
 * ComfortFor judges how near the score came, while ReasonOf names the mistake or the missing
 * amount.
 */
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Level.Windows;

/// <summary>What the goal of a level looks like, and how far the player has come towards it.</summary>
internal static class GoalView
{
    /// <summary>
    /// Both limits are shares of the needed score. Of 50 needed, 45 counts as close, 25 as halfway
    /// and 10 as far.
    /// </summary>
    private const float Close = 0.8f;
    private const float Halfway = 0.4f;

    public static Sprite CoinOf(LevelCollection level) => Find("UIIconAll/" + level.WorldConfig.LevelTopCoinImage);

    /// <summary>
    /// The first arm ignores the goal's kind, so an endless level shows the star whatever its
    /// PassType says. It must stay on top, because the arms are tried in order.
    /// </summary>
    public static Sprite PictureOf(LevelCollection level) => level.LevelResult.PassType switch
    {
        _ when level.LevelResult.IsEndless => Find("UICommon/star"),
        GamePassTypeEnum.E_Dish => Find("UICommon/menu"),
        GamePassTypeEnum.E_Happy => Find("UICommon/happy"),
        GamePassTypeEnum.E_ComboCoin => Find("UIIconAll/" + level.WorldConfig.ComboCoinIconImage),
        _ => CoinOf(level),
    };

    /// <summary>Fills a bar with its picture and numbers.</summary>
    public static void ShowOn(ProgressBar bar, Image picture, Label numbers, LevelCollection level)
    {
        var result = level.LevelResult;
        picture.Sprite = PictureOf(level);
        numbers.Text = $"{Utils.FormatNumber(result.CurrentScore)} / {Utils.FormatNumber(result.NeedScore)}";
        // The cast keeps the fraction: 30 of 40 fills the bar to 0.75.
        bar.Value = (float)result.CurrentScore / result.NeedScore;
    }

    /// <summary>Comforts the player, and never says more than is true.</summary>
    public static string ComfortFor(LevelResult result) =>
        WasClose(result) ? "&key.UI_failed_close"
        : result.CurrentScore >= Halfway * result.NeedScore ? "&key.UI_failed_halfway"
        : "&key.UI_failed_far";

    /// <summary>
    /// ComfortFor uses this same test, so its text can't disagree with other callers about what was
    /// close.
    /// </summary>
    public static bool WasClose(LevelResult result) => result.CurrentScore >= Close * result.NeedScore;

    /// <summary>Why a level was lost: the mistake that ended it, or what was missing.</summary>
    public static string ReasonOf(LevelResult result) => result.TriggeredFailedType switch
    {
        GameFailedTypeEnum.E_Drop => "&key.UI_level_failed_thrown",
        GameFailedTypeEnum.E_Burnt => "&key.UI_level_failed_burnt",
        GameFailedTypeEnum.E_Leave => "&key.UI_level_failed_leave",
        _ => Texts.Get(
            result.PassType switch
            {
                GamePassTypeEnum.E_Dish => "&key.UI_missing_dishes",
                GamePassTypeEnum.E_Happy => "&key.UI_missing_smiles",
                GamePassTypeEnum.E_ComboCoin => "&key.UI_missing_combos",
                _ => "&key.UI_missing_coins",
            },
            Utils.FormatNumber(result.NeedScore - result.CurrentScore)),
    };

    private static Sprite Find(string name) => Stage.Current.Assets.Sprite(name, nameof(GoalView));
}
