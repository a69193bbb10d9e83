using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Home.Guides;
using Quillo.Game.UI;

namespace Quillo.Game.World.Upgrades;

/// <summary>
/// Teaches to improve the kitchen: once after a certain level, and once after a lost level when something could have been
/// better. Each step of a guide sets off the next one; whatever is not as expected ends it quietly.
/// </summary>
public sealed class FCUpgradeGuider
{
    private const GuideStepEnum None = (GuideStepEnum)(-1);
    private const GuideStepEnum Forced = GuideStepEnum.E_UpgradeCookerOrFood;
    private const GuideStepEnum AfterFailed = GuideStepEnum.E_UpgradeCookerOrFoodAfterFailed;

    private GuideStepEnum _step = None;
    private int _subStep;
    private int _upgradeItemCount;
    private Toggle? _levelListToggle;
    private Toggle? _cookerUpgradeToggle;
    private IReadOnlyList<FoodCookerCellController> _cellControllers = [];

    public bool CanStartFailedGuide => CanStart(AfterFailed);

    /// <summary>Some experience in the open kitchen waits to be used.</summary>
    public bool HasAnything2Upgrade => Manager<ClientMgr>.Instance.UpgradeShopModel?.ShopItemList.Any(IsReady) == true;

    private static WorldGuideManager Guides => Manager<WorldGuideManager>.Instance;

    private static GlobalConfig Settings => Manager<GameConfigManager>.Instance.GlobalConfig;

    public void OnLevelPropertyOpen(Toggle levelListToggle, Toggle cookerUpgradeToggle)
    {
        (_levelListToggle, _cookerUpgradeToggle) = (levelListToggle, cookerUpgradeToggle);
        _upgradeItemCount = 0;
    }

    /// <summary>The level window closes. Whoever has improved one thing has learned it.</summary>
    public void Save()
    {
        if (_upgradeItemCount > 0 && _step != None)
            Guides.SaveStep(_step);
        (_step, _subStep, _upgradeItemCount) = (None, 0, 0);
        (_levelListToggle, _cookerUpgradeToggle, _cellControllers) = (null, null, []);
    }

    /// <summary>Keys of a won level have landed: the guide to the devices may be due.</summary>
    public void StartGuiderForce(int completedLevelId)
    {
        var due = Settings.UpgradeForceStartPassLevel;
        if (completedLevelId != due && completedLevelId != due + 10)
            return;
        if (_step == AfterFailed || _cookerUpgradeToggle is not { } tab || !CanStart(Forced))
            return;
        _subStep = -1;
        Show(Forced, GameEventType.GAME_EVENT_FTE_UPGRADE_START, tab.Object, tutorialId: 10004, inside: () =>
        {
            tab.IsOn = true;
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_UPGRADE_TAP_TAB);
        });
    }

    /// <summary>A level is lost that a better kitchen might have won: leads to its retry button.</summary>
    public void StartGuiderOnLevelFailedUI(SceneObject retryButton, Action retry)
    {
        if (!CanStartFailedGuide || !HasAnything2Upgrade)
            return;
        _subStep = -1;
        Show(AfterFailed, GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_START, retryButton, tutorialId: 9904, inside: () =>
            Show(AfterFailed, GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_LEVEL_RESULT_RETRY, retryButton, retry));
    }

    /// <summary>Leads on from there to the upgrade button; false when the guide is not due.</summary>
    public bool StartGuiderOnLevelRetryUI(SceneObject upgradeButton, Action upgrade, int levelId)
    {
        if (!CanStartFailedGuide || !HasAnything2Upgrade)
            return false;
        Show(AfterFailed, GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_LEVEL_RESULT_UPGRADE, upgradeButton, upgrade, data1: $"{levelId}");
        return true;
    }

    /// <summary>A tab of the kitchen has opened.</summary>
    /// <param name="cells">Its cells.</param>
    /// <param name="isCookers">The guide after a certain level is about devices only.</param>
    /// <param name="delay">Seconds until nothing moves any more.</param>
    internal void OnTabShown(IReadOnlyList<FoodCookerCellController> cells, bool isCookers, float delay)
    {
        _cellControllers = cells;
        if (!CanStart(_step) || cells.FirstOrDefault(static cell => IsReady(cell.Model)) is not { } ready)
            return;
        if (_step == Forced && isCookers)
        {
            Show(Forced, GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_1_HIGHLIGHT, ready.Object, () => HighlightExpBar(ready), 10002, delay);
        }
        else if (_step == AfterFailed)
        {
            Show(
                AfterFailed,
                GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_TAB_HIGHLIGHT_ITEM,
                ready.Object,
                () => HighlightButton(
                    ready,
                    GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_TAB_HIGHLIGHT_BUTTON,
                    GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_TAB_TAP_BUTTON,
                    next: null),
                delay: delay,
                data1: $"{ready.Model.ID}");
        }
    }

    private static bool IsReady(UpgradeShopItemModel item) => item.ItemState != UpgradeShopItemState.Locked && item.HasEnoughExp;

    private static bool CanStart(GuideStepEnum step) =>
        step != None
        && CommonUtils.IsPassedLevel(Settings.UpgradeForceStartPassLevel)
        && !CommonUtils.IsPassedLevel(Settings.UpgradeLastFailedLevel)
        && !Guides.IsFinished(step);

    private void HighlightExpBar(FoodCookerCellController cell)
    {
        cell.OnTouch(force: false);
        Show(
            Forced,
            GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_1_HIGHLIGHT_EXP,
            cell.UpgradePanel.Slider,
            () => HighlightButton(
                cell,
                GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_1_HIGHLIGHT_BUTTON,
                GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_1_TAP_BUTTON,
                HighlightNextCooker),
            10003);
    }

    private void HighlightNextCooker()
    {
        if (!CanStart(Forced))
            return;
        if (_cellControllers.FirstOrDefault(static cell => IsReady(cell.Model)) is not { } next)
        {
            Guides.SaveStep(Forced);
            return;
        }

        Show(Forced, GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_2_HIGHLIGHT, next.Object, () => HighlightButton(
            next,
            GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_2_HIGHLIGHT_BUTTON,
            GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_2_TAP_BUTTON,
            HighlightLevelTab));
    }

    private void HighlightLevelTab()
    {
        if (_levelListToggle is { } tab)
            Show(Forced, GameEventType.GAME_EVENT_FTE_UPGRADE_END, tab.Object, () => tab.IsOn = true, isSave: true);
    }

    private void HighlightButton(FoodCookerCellController cell, GameEventType shown, GameEventType tapped, Action? next)
    {
        cell.OnTouch(force: false);
        Show(_step, shown, cell.UpgradePanel.UpgradeButton, isSave: next is null, inside: () =>
        {
            cell.UpgradePanel.OnClick();
            _upgradeItemCount++;
            QuilloBI.SendGameEvent(tapped);
            next?.Invoke();
        });
    }

    private void Show(
        GuideStepEnum step, GameEventType shown, SceneObject target, Action inside, int tutorialId = -1, float delay = 0, bool isSave = false, string? data1 = null)
    {
        Stage.Current.Routines.Start(CoShow());

        IEnumerator<Wait?> CoShow()
        {
            yield return Wait.EndOfFrame;
            if (delay > 0)
                yield return Wait.Seconds(delay);
            if (!target.IsAlive())
                yield break;
            _step = step;
            QuilloBI.SendGameEvent(shown, data1);
            Guides.TryShowGuide(new WorldGuideData(step, target, inside) { SubStep = ++_subStep, TutorialId = tutorialId, IsSave = isSave });
        }
    }
}
