/*
 * Pauses the level and offers one E_BigFood boost for diamonds, or only a notice where the level
 * is no longer worth winning. The pause goes out before either appears, so whatever ends the offer
 * must also see to the resume: Close dispatches it for the window, and the notice is handed Resume
 * as its callback.
 */
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Rules;
using Quillo.Game.Store;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Level.Hud;

/// <summary>Sells a cake in the middle of a level. The level stands still meanwhile.</summary>
public sealed class BigMagicPuddingStoreController : UIWindowController
{
    private LevelCollection _level = null!;
    private int _price;

    public static void Open(LevelCollection level)
    {
        Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GamePause);
        if (ActivityUtils.IsWorthWinning(level))
            Manager<UIManager>.Instance.OpenCookingWindow<BigMagicPuddingStoreController>("Common/BigMagicPuddingStore", UIWindowType.Normal)?.Init(level);
        else
            TellEnd();
    }

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("BigMagicPuddingStore/close", _ => Close());
        BindEvent("BigMagicPuddingStore/Button", _ => Buy());
    }

    private void Init(LevelCollection level)
    {
        _level = level;
        // Read once, so that the price on the button is the one Buy charges.
        _price = GameHelper.GetBoostPriceInGame(level, BoostTypeEnum.E_BigFood);
        GetItem<Label>("BigMagicPuddingStore/Button/NumberText")?.SetNumber(_price);
    }

    private void Close()
    {
        Resume();
        CloseWindowWithinUIMgr(destroy: true);
    }

    /// <summary>In a level of an event that has ended meanwhile, a cake would bring nothing.</summary>
    private static void TellEnd() =>
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_errmsg_expire_error", HasCloseButton = false }, Resume);

    private static void Resume() => Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameResume);

    /// <summary>The player taps the cake again to use it.</summary>
    private void Buy()
    {
        // Open checked this too, but the event may have ended while the window stood open.
        if (!ActivityUtils.IsWorthWinning(_level))
        {
            // Not Close, which would let the level run on behind the notice; the pause lasts until
            // the notice calls Resume.
            CloseWindowWithinUIMgr(destroy: true);
            TellEnd();
            return;
        }

        var reason = _level.ReasonOf(ItemChangeReason.BuyInLevelBoost);
        if (!Manager<DiamondModel>.Instance.CostDiamond(_price, reason))
        {
            // Without enough diamonds nothing is added, and this window stays open with the level
            // paused, so the player can tap Buy again after the store.
            StoreUIController.Open(
                StoreUIController.StoreType.Purchase,
                new BIIAPExtra { Placement = MonetizationIAPEventPlacement.PLACEMENT_LEVEL_BUY_BIG_FOOD, Data1 = $"{_level.LevelId}" });
            return;
        }

        Manager<StoreUIModel>.Instance.AddBoostBuyCount((int)BoostTypeEnum.E_BigFood, 1);
        Manager<StoreUIModel>.Instance.AddBoost((int)BoostTypeEnum.E_BigFood, 1, reason);
        // Reads the stock anew for the number on the button, so it has to follow AddBoost.
        _level.GameUICtr.RefreshFoodBoostUI();
        Close();
    }
}
