using Quillo.Engine.Routines;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Choice;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.World;

namespace Quillo.Game.Level.Preparation;

/// <summary>Shows each boost to the player once, when the first one is there.</summary>
public static class BoostGuider
{
    private static readonly (BoostTypeEnum Boost, GuideStepEnum Step, int TutorialId)[] Slots =
    [
        (BoostTypeEnum.E_SupperCook, GuideStepEnum.E_SuperBoost, 40),
        (BoostTypeEnum.E_DoubleProfit, GuideStepEnum.E_DoubleProfit, 41),
        (BoostTypeEnum.E_InstantCook, GuideStepEnum.E_InstantBoost, 42),
        (BoostTypeEnum.E_AddComboTime, GuideStepEnum.E_AddComboTime, 43),
    ];

    private static WorldGuideManager Guides => Manager<WorldGuideManager>.Instance;

    /// <summary>Whether a guide comes next, beside which the panel offers no video.</summary>
    public static bool WillGuide() => Array.Exists(Slots, static slot => IsDue(slot.Boost, slot.Step));

    /// <summary>Shows at most one guide.</summary>
    public static IEnumerator<Wait?> StartGuider(LevelStart2PlayStateView panel, LevelCellController? cell)
    {
        yield return Wait.EndOfFrame;
        if (panel.IsDestroyed || panel.LevelStartModel is not { } model)
            yield break;
        var due = Array.FindIndex(Slots, slot => IsDue(slot.Boost, slot.Step));
        if (due < 0 || model.Boosts[due].TheBoostState == BoostState.Locked)
            yield break;
        Guides.TryShowGuide(new WorldGuideData(Slots[due].Step, panel.LevelBoosts.GuideButton(due), () => panel.LevelBoosts.OnClickBoost(due))
        {
            TutorialId = Slots[due].TutorialId,
            SubStep = 1,
            Data1 = $"{cell?.LevelModel.StaticData.LevelId}",
        });
    }

    /// <summary>What double coins bring shows in town: the Food Street pays the same with them.</summary>
    private static bool IsDue(BoostTypeEnum boost, GuideStepEnum step) =>
        !Guides.IsFinished(step)
        && !(boost == BoostTypeEnum.E_DoubleProfit && Manager<FSModel>.Instance.IsInFSHome)
        && Manager<StoreUIModel>.Instance.BoostCount((int)boost) > 0
        && Manager<GameConfigManager>.Instance.BoostConfigs.Any(row => row.Id == (int)boost && CommonUtils.IsLevelUnlocked(row.UnlockLevel));
}
