/*
 * The constructor binds a tap on each of the three targets to a tip, and Refresh fills them from
 * the model: the goal, the forbidden mistake and the time limit. The tips read _model when tapped,
 * so they explain the level of the latest Refresh, which must have run before the first tap. Which
 * picture a target shows follows from enum values used as positions in a list of child names.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Level.Preparation;

/// <summary>The goal of a level with its rules. A tap on one explains it.</summary>
public sealed class LevelTargets
{
    private const float Width = 160;

    /// <summary>Two of them leave more room for words.</summary>
    private const float WidthOfTwo = 214;

    private readonly SceneObject _target1;
    private readonly SceneObject _target2;
    private readonly SceneObject _target3;
    private LevelStartModel _model = null!;

    public LevelTargets(SceneObject area)
    {
        _target1 = Bind(area, "Targets/Target1", () => ExplainGoal(_model));
        _target2 = Bind(area, "Targets/Target2", () => Texts.Get(KeyOf(_model.TheFailedType)));
        _target3 = Bind(area, "Targets/Target3", static () => Texts.Get("&key.UI_target_goal_times"));
    }

    public void Refresh(LevelStartModel model)
    {
        _model = model;
        _target1.Find("Text")!.Get<Label>()!.Text =
            Texts.Get(ShortKeyOf(model.ThePassType), Utils.FormatNumber(model.LevelPassValue));
        // The names stand in the order of the LevelPassType values, as ShowOnly compares
        // positions: Like is 2 and shows the third child. A new goal needs its name at the
        // matching place.
        ShowOnly(_target1, model.ThePassType, ["Coin", "Dish", "Like", "ComboCoins"]);
        var world = Manager<ClientMgr>.Instance.WorldModel!.StaticData;
        // Coins look different from world to world, so both pictures are set at each Refresh,
        // whichever child is visible. A current world must exist.
        SetSprite("Coin", "UIIconAll/" + world.LevelTopCoinImage);
        SetSprite("ComboCoins", "UIIconAll/" + world.ComboCoinIconImage);

        _target2.SetActive(model.TheFailedType != FailedType.Non);
        // The mistakes start at 1 but the names at 0, hence the subtraction: Scorch, 2, becomes 1
        // and shows "Scorch". Non becomes -1, which matches no child.
        ShowOnly(_target2, model.TheFailedType - 1, ["Throw", "Scorch", "Angry", "All"]);
        _target3.SetActive(model.TheGlobalLimitType == GlobalLimitType.TimeOut);
        SceneObject[] targets = [_target1, _target2, _target3];
        // Must follow the SetActive calls above, since it reads their result. A level with a
        // forbidden mistake and a time limit shows three targets at 160 each; if either is
        // missing, they get 214.
        var width = targets.All(static target => target.ActiveSelf) ? Width : WidthOfTwo;
        foreach (var target in targets)
            target.Transform.Size = target.Transform.Size with { X = width };
    }

    /// <summary>
    /// The text comes from a function and not a string, because the constructor binds the taps
    /// before any model is known.
    /// </summary>
    private static SceneObject Bind(SceneObject area, string path, Func<string> explain)
    {
        var target = area.Find(path)!;
        target.Get<Button>()!.Listen(() =>
            (Manager<UIManager>.Instance.OpenCookingWindow(TipBoxView.AssetPath4UIWindow, UIWindowType.PopupTip) as TipBoxController)
                ?.ShowTipMsg(explain(), target));
        return target;
    }

    private static void ShowOnly(SceneObject target, Enum shown, string[] children)
    {
        for (var i = 0; i < children.Length; i++)
            target.Find(children[i])!.SetActive(i == Convert.ToInt32(shown, null));
    }

    /// <summary>
    /// The tip gets the plain number, while the short label in Refresh gets it formatted. Coin
    /// falls under the default here and in ShortKeyOf.
    /// </summary>
    private static string ExplainGoal(LevelStartModel model) => Texts.Get(
        model.ThePassType switch
        {
            LevelPassType.Dish => "&key.UI_target_goal_dishes",
            LevelPassType.Like => "&key.UI_target_goal_likes",
            LevelPassType.Combocoins => "&key.UI_target_goal_combocoins",
            _ => "&key.UI_target_goal_coins",
        },
        model.LevelPassValue);

    private static string ShortKeyOf(LevelPassType goal) => goal switch
    {
        LevelPassType.Dish => "&key.UI_levels_goal_dishes",
        LevelPassType.Like => "&key.UI_levels_goal_smiles",
        LevelPassType.Combocoins => "&key.UI_levels_goal_combos",
        _ => "&key.UI_levels_goal_coins",
    };

    /// <summary>
    /// Non needs no text, as Refresh hides the target that would ask for it.
    /// </summary>
    private static string KeyOf(FailedType mistake) => mistake switch
    {
        FailedType.Throw => "&key.UI_target_goal_no_throw_away",
        FailedType.Scorch => "&key.UI_target_goal_no_burn",
        FailedType.Angry => "&key.UI_target_goal_no_customer_leave",
        FailedType.All => "&key.UI_target_goal_no_mistakes",
        _ => "",
    };

    private void SetSprite(string child, string sprite) =>
        _target1.Find(child)!.Get<Image>()!.Sprite = _target1.Stage.Assets.Sprite(sprite, nameof(LevelTargets));
}
