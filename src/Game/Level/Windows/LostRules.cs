/*
 * Fills the goal and rule part of a lost level's window from the level's configuration and its
 * result. The goal line sets the score against what was needed. The rule part names the mistake
 * that was forbidden and marks whether it was made. LevelFailedUIController calls Show while it
 * fills its window.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Level.Host;

namespace Quillo.Game.Level.Windows;

/// <summary>How near a lost level was to its goal, and whether its rule was kept.</summary>
internal static class LostRules
{
    private const string Rule = "Target2/";

    /// <param name="rules">A LostRules piece.</param>
    /// <param name="level">It has ended.</param>
    public static void Show(SceneObject rules, LevelCollection level)
    {
        var result = level.LevelResult;
        rules.Find("Target1/Icon")!.Get<Image>()!.Sprite = GoalView.PictureOf(level);
        rules.Find("Target1/Text")!.Get<Label>()!.Text = $"<color=#9E4420>{result.CurrentScore}</color><color=#9E4420>/{result.NeedScore}</color>";
        // The rule comes from the configuration, the breach further down from TriggeredFailedType.
        // A level with E_Burnt that only fell short of its score shows "Scorch" with the check
        // mark.
        var rule = (GameFailedTypeEnum)level.CopyConfig.LevelFailType;
        rules.Find("Target2")!.SetActive(rule != GameFailedTypeEnum.E_None);
        // E_All lights all three icons; E_Drop, E_Burnt and E_Leave light one each.
        rules.Find(Rule + "Throw")!.SetActive(rule is GameFailedTypeEnum.E_Drop or GameFailedTypeEnum.E_All);
        rules.Find(Rule + "Scorch")!.SetActive(rule is GameFailedTypeEnum.E_Burnt or GameFailedTypeEnum.E_All);
        rules.Find(Rule + "Angry")!.SetActive(rule is GameFailedTypeEnum.E_Leave or GameFailedTypeEnum.E_All);
        rules.Find(Rule + "Text")!.Get<Label>()!.Text = rule switch
        {
            GameFailedTypeEnum.E_Drop => "&key.UI_target_goal_no_throw_away",
            GameFailedTypeEnum.E_Burnt => "&key.UI_target_goal_no_burn",
            GameFailedTypeEnum.E_Leave => "&key.UI_target_goal_no_customer_leave",
            GameFailedTypeEnum.E_All => "&key.UI_levels_no_mistakes",
            _ => "",
        };
        var isBroken = result.TriggeredFailedType != GameFailedTypeEnum.E_None;
        // Exactly one of the two marks is active. Under E_None neither is seen, because their
        // parent "Target2" is inactive.
        rules.Find(Rule + "Lose")!.SetActive(isBroken);
        rules.Find(Rule + "Checked")!.SetActive(!isBroken);
    }
}
