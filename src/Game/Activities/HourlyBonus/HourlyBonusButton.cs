/*
 * Builds the home button of the cupcake machine and the guide that points at it. Both lead to
 * OnTap, which opens the machine's window while there is nothing to collect, and otherwise a
 * notice that calls Collect. The class keeps no state of its own: stock, wait and reward are read
 * from HourlyBonusModel whenever they are asked for.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Home.Guides;
using Quillo.Game.Sounds;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.HourlyBonus;

/// <summary>The way to the cupcake machine. When cupcakes are ready, a tap takes them at once.</summary>
public static class HourlyBonusButton
{
    public const string Name = "HourlyBonus";
    private const int Tutorial = 210;

    private static HourlyBonusModel Model => Manager<HourlyBonusModel>.Instance;

    private static WorldGuideManager Guides => Manager<WorldGuideManager>.Instance;

    /// <summary>The player has not been shown the machine yet.</summary>
    public static bool IsGuideDue =>
        Model.ShouldShowHourlyBonusIcon() && Model.CanCollect && !Guides.IsFinished(GuideStepEnum.E_HourlyBonus);

    /// <summary>
    /// The functions are asked again as the button is redrawn, so they must read the model and not
    /// keep a value. SecondsLeft is -1 while the stock is full, which keeps it apart from 0 for a
    /// wait that is over; 90,500 ms give 90.
    /// </summary>
    public static LobbyButton Make() => new(Name, LobbyPlace.Yours, "LobbyAtlas/disc-bakery", static () => OnTap(isOnGuide: false))
    {
        Window = HourlyBonusView.AssetPath4UIWindow,
        Text = "&key.UI_hourlybonus_full_text",
        IsShown = new LevelGate(Model.ShouldShowHourlyBonusIcon).IsOpen,
        Waiting = static () => Model.CanCollect ? Model.GetRewardNum() : 0,
        CanTake = static () => Model.CanCollect,
        Stock = static () => (Model.Stock, Model.SmallMagicFoodMaxCount),
        SecondsLeft = static () => Model.IsFull ? -1 : Math.Max(0, Model.GetRefreshTime() / 1000),
    };

    /// <summary>Points at the machine, once; false when it does not stand there yet, or another guide shows.</summary>
    public static bool TryShowGuide(SceneObject home) => IsGuideDue && Guides.TryShowGuide(
        new WorldGuideData(GuideStepEnum.E_HourlyBonus, home.Find("LeftUI/" + Name) ?? home.Find("LeftUI/More"), static () => OnTap(isOnGuide: true))
        {
            TutorialId = Tutorial,
            Look = new GuideLook { HasCircle = true },
        });

    private static void OnTap(bool isOnGuide)
    {
        // Either the stock is full or the wait still runs. The machine's window explains both and
        // can sell the rest of a wait.
        if (!Model.CanCollect)
        {
            Manager<UIManager>.Instance.OpenCookingWindow(HourlyBonusView.AssetPath4UIWindow, UIWindowType.Normal);
            return;
        }

        (Manager<UIManager>.Instance.OpenCookingWindow(Notice4View.AssetPath4UIWindow, UIWindowType.Normal) as Notice4Controller)?.SetData(
            CommonUtils.GetRewardImage(Manager<StoreUIModel>.Instance.GetBoostConfig((int)HourlyBonusModel.Boost).Image),
            Model.GetRewardNum(),
            "&key.UI_hourlybonus_upgrade_title_text",
            () => Collect(isOnGuide),
            HourlyBonusModel.Boost);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.purchase_success);
    }

    /// <summary>
    /// Runs from the notice, not from the tap itself. GetReward checks the wait once more, and
    /// gives nothing without gems while a millisecond or more is left.
    /// </summary>
    private static void Collect(bool isOnGuide)
    {
        Model.GetReward(useDiamond: false);

        // Whoever has found the machine on their own need not be led to it.
        Guides.SaveStep(GuideStepEnum.E_HourlyBonus);
        // Only a claim that the guide has led to is reported as a tutorial step.
        if (isOnGuide)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_TAP_CLAIM_CANDY);
    }
}
