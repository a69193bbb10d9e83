using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;

namespace Quillo.Game.World.Upgrades;

/// <summary>
/// Teaches to improve the kitchen: once after a certain level, and once after a lost level when something could have been
/// better. Each step of a guide sets off the next one; whatever is not as expected ends it quietly.
/// </summary>
public sealed class FCUpgradeGuider
{
    private const GuideStepEnum None = GuideStepEnum.E_None;
    private const GuideStepEnum Forced = GuideStepEnum.E_UpgradeCookerOrFood;
    private const GuideStepEnum AfterFailed = GuideStepEnum.E_UpgradeCookerOrFoodAfterFailed;

    /// <summary>From a level to that of the next cell.</summary>
    private const int CellStep = 10;

    /// <summary>Until a window stands still.</summary>
    private const float SecondsOfOpening = 0.5f;

    private GuideStepEnum _step = None;
    private int _subStep;
    private int _upgradeItemCount;
    private Toggle? _levelListToggle;
    private Toggle? _cookerUpgradeToggle;
    private IReadOnlyList<FoodCookerCellController> _cellControllers = [];

    /// <summary>The player has lost, and some experience in the kitchen waits to be used.</summary>
    public bool IsFailedGuideDue =>
        CanStart(AfterFailed) && Manager<ClientMgr>.Instance.UpgradeShopModel?.ShopItemList.Any(IsReady) == true;

    /// <summary>Whether the player is being led through the kitchen's upgrades.</summary>
    public bool IsLeading => CanStart(_step);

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

    /// <summary>
    /// The guide to the devices comes at the list of levels after a certain level, or else after the one beside it in the next cell. It
    /// leads nowhere as long as none of them can get better.
    /// </summary>
    /// <param name="wonLevelId">The level from which the player comes.</param>
    public bool IsForcedGuideDue(int wonLevelId) =>
        _step != AfterFailed
        && (wonLevelId == Settings.UpgradeForceStartPassLevel || wonLevelId == Settings.UpgradeForceStartPassLevel + CellStep)
        && CanStart(Forced)
        && Manager<ClientMgr>.Instance.UpgradeShopModel?.ShopItemList.Any(static item => item.StaticData.UpgradeConfigType == UpgradeConfigType.Cooker && IsReady(item)) == true;

    /// <summary>The list of levels has opened, and nothing else is to be shown there.</summary>
    /// <param name="wonLevelId">The level from which the player comes.</param>
    public IEnumerator<Wait?> StartGuiderForce(int wonLevelId)
    {
        if (!IsForcedGuideDue(wonLevelId) || Guides.IsRunning || _cookerUpgradeToggle is not { } tab)
            yield break;
        _subStep = -1;
        yield return Wait.For(Show(GameEventType.GAME_EVENT_FTE_UPGRADE_START, new WorldGuideData(Forced, tab.Object, OpenTab) { TutorialId = 10004 }));

        void OpenTab()
        {
            tab.IsOn = true;
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_UPGRADE_TAP_TAB);
        }
    }

    /// <summary>A level is lost that a better kitchen might have won: leads there. False when the guide is not due.</summary>
    public bool StartGuiderOnLevelFailedUI(SceneObject upgradeButton, Action upgrade)
    {
        if (!IsFailedGuideDue)
            return false;
        _subStep = -1;
        Show(GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_START, new WorldGuideData(AfterFailed, upgradeButton, upgrade) { TutorialId = 9904 });
        return true;
    }

    /// <summary>Whoever tries again at once is led to the kitchen from there; false when the guide is not due.</summary>
    public bool StartGuiderOnLevelRetryUI(SceneObject upgradeButton, Action upgrade, int levelId)
    {
        if (!IsFailedGuideDue)
            return false;
        Show(
            GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_LEVEL_RESULT_UPGRADE,
            new WorldGuideData(AfterFailed, upgradeButton, upgrade),
            $"{levelId}",
            SecondsOfOpening);
        return true;
    }

    /// <summary>A tab of the kitchen has opened.</summary>
    /// <param name="cells">Its cells.</param>
    /// <param name="isCookers">The guide after a certain level is about devices only.</param>
    /// <param name="delay">Seconds until nothing moves any more.</param>
    internal void OnTabShown(IReadOnlyList<FoodCookerCellController> cells, bool isCookers, float delay)
    {
        if (!CanStart(_step) || FindReady(cells) is not { } ready)
            return;
        if (_step == AfterFailed)
        {
            PointAtCell(
                ready,
                GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_TAB_HIGHLIGHT_ITEM,
                new WorldGuideData(AfterFailed, ready.Object, () => HighlightButton(
                    ready,
                    GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_TAB_HIGHLIGHT_BUTTON,
                    GameEventType.GAME_EVENT_FTE_FAIL_UPGRADE_TAB_TAP_BUTTON,
                    () => HighlightLevelTab(shown: null))),
                delay);
        }
        else if (isCookers)
        {
            _cellControllers = cells;
            PointAtCell(
                ready,
                GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_1_HIGHLIGHT,
                new WorldGuideData(Forced, ready.Object, () => HighlightExpBar(ready)) { TutorialId = 10002 },
                delay);
        }
    }

    /// <summary>A cell that is chosen already asks for no tap: the guide goes on to what its panel shows.</summary>
    private void PointAtCell(FoodCookerCellController cell, GameEventType shown, WorldGuideData guide, float delay) => cell.Object.After(delay, () =>
    {
        if (cell.IsSelected)
            guide.CallbackInside();
        else
            Show(shown, guide, $"{cell.Model.ID}");
    });

    private static bool IsReady(UpgradeShopItemModel item) => item.ItemState != UpgradeShopItemState.Locked && item.HasEnoughExp;

    private static FoodCookerCellController? FindReady(IEnumerable<FoodCookerCellController> cells) =>
        cells.FirstOrDefault(static cell => IsReady(cell.Model));

    private static bool CanStart(GuideStepEnum step) =>
        step != None
        && CommonUtils.IsPassedLevel(Settings.UpgradeForceStartPassLevel)
        && !CommonUtils.IsPassedLevel(Settings.UpgradeLastFailedLevel)
        && !Guides.IsFinished(step);

    private void HighlightExpBar(FoodCookerCellController cell)
    {
        cell.OnTouch(force: false);
        Show(GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_1_HIGHLIGHT_EXP, new WorldGuideData(Forced, cell.UpgradePanel.Slider, GoOn)
        {
            CallbackOutside = GoOn,
            ForceGuide = false,
            HasArrow = false,
            TutorialId = 10003,
        });

        void GoOn() => HighlightButton(
            cell,
            GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_1_HIGHLIGHT_BUTTON,
            GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_1_TAP_BUTTON,
            HighlightNextCooker);
    }

    /// <summary>When no other device is ready, the way back to the levels comes at once.</summary>
    private void HighlightNextCooker()
    {
        if (FindReady(_cellControllers) is not { } next)
        {
            HighlightLevelTab(GameEventType.GAME_EVENT_FTE_UPGRADE_END);
            return;
        }

        Show(GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_2_HIGHLIGHT, new WorldGuideData(Forced, next.Object, () => HighlightButton(
            next,
            GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_2_HIGHLIGHT_BUTTON,
            GameEventType.GAME_EVENT_FTE_UPGRADE_COOKER_2_TAP_BUTTON,
            () => HighlightLevelTab(GameEventType.GAME_EVENT_FTE_UPGRADE_END))));
    }

    private void HighlightLevelTab(GameEventType? shown)
    {
        if (_levelListToggle is { } tab)
            Show(shown, new WorldGuideData(_step, tab.Object, () => tab.IsOn = true), isSave: true);
    }

    private void HighlightButton(FoodCookerCellController cell, GameEventType shown, GameEventType tapped, Action next)
    {
        cell.OnTouch(force: false);
        Show(shown, new WorldGuideData(_step, cell.UpgradePanel.UpgradeButton, () =>
        {
            cell.UpgradePanel.OnClick();
            _upgradeItemCount++;
            QuilloBI.SendGameEvent(tapped);
            next();
        }));
    }

    /// <summary>Points at something as soon as nothing lies before it.</summary>
    private Routine Show(GameEventType? shown, WorldGuideData guide, string? data1 = null, float delay = 0, bool isSave = false)
    {
        return Stage.Current.Routines.Start(CoShow());

        IEnumerator<Wait?> CoShow()
        {
            yield return Wait.EndOfFrame;
            if (delay > 0)
                yield return Wait.Seconds(delay);
            yield return Wait.Until(static () => !UpgradeUI3Controller.IsShown && !GlobalSystem<StorySubSystem>.Instance.IsShowing);
            if (!guide.Target.IsAlive())
                yield break;
            _step = guide.Step;
            if (shown is { } type)
                QuilloBI.SendGameEvent(type, data1);
            Guides.TryShowGuide(guide with { SubStep = ++_subStep, IsSave = isSave });
        }
    }
}
