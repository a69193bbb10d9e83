/*
 * Offers an evening for diamonds and passes the action given to Open on to Close when the player
 * agrees and has enough. The window itself takes no diamonds. The clock keeps the wait for the
 * next free evening up to date, and closes the window without the action once there is one.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.Endless;

/// <summary>Asks for gems when no free evening is left.</summary>
public sealed class EndlessSpendDiamondsController : EventWindow
{
    private Action _confirmed = null!;

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    /// <summary>
    /// Worked out anew at each use, so diamonds gained while the window is open count at the next
    /// tap.
    /// </summary>
    private static bool HasEnough => Manager<DiamondModel>.Instance.DiamondNumber >= Evening.Config!.BuyDiamond;

    /// <param name="confirmed">Runs when the player has paid.</param>
    public static void Open(Action confirmed) => Evening.OpenWindow<EndlessSpendDiamondsController>(window => window._confirmed = confirmed);

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => OnClickPay());
    }

    protected override void OnOpenWindow()
    {
        GetItem<Label>(Root + "Button/Price")!.Text = $"{Evening.Config!.BuyDiamond}";
        Evening.Report(OpsEventAction.PopAttemptBuy, HasEnough ? "diamond_enough" : "diamond_lack");
        Manager<SecondClock>.Instance.Follow(Object, ShowWait);
        LeaveWithEvent();
    }

    /// <summary>Nobody pays for what has become free meanwhile.</summary>
    private void ShowWait()
    {
        GetItem<Label>(Root + "Board/Free")!.Text = Texts.Get(
            "&key.UI_evening_free_again", CommonUtils.FormatLongToTimeStr(EndlessActivityEnergyModel.LeftAutoAddEnergyTime));
        if (!EndlessActivityEnergyModel.IsEnergyEmpty)
            Close();
    }

    private void OnClickPay()
    {
        // At a price of 50, 50 diamonds are enough, while 49 lead to the store. This window isn't
        // closed in that case, so the player can tap again after buying.
        if (HasEnough)
            Close(_confirmed);
        else
            StoreUIController.Open(StoreUIController.StoreType.Purchase, new BIIAPExtra { Placement = MonetizationIAPEventPlacement.PLACEMENT_LEVEL_ENTRY });
    }
}
