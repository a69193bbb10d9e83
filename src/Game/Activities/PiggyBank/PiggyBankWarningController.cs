/*
 * Offers the last chance to crack a bank whose time is over. Buying starts the purchase.
 * Cancelling depends on the event: while it is open, this window and the main one close and the
 * bank is refreshed; once it is over, the first cancel only brings the cook's warning, and the
 * second closes both windows and sends the piggy home.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>The piggy bank's time is over: it is cracked now, or never.</summary>
public sealed class PiggyBankWarningController : EventWindow
{
    /// <summary>
    /// Set by the first cancel after the event's end, so the cook warns once per window and the
    /// next cancel goes through.
    /// </summary>
    private bool _wasAskedAgain;

    protected override ActivityEntityBaseModel Event => Piggy;

    private static PiggyBankActivityModel Piggy => Manager<PiggyBankActivityModel>.Instance;

    /// <summary>The player reads what has become of the bank.</summary>
    public static void TellOfLoss(string text, Action? next = null) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = text,
        OKButtonText = "&key.UI_piggybank_regret",
        OKCallback = next,
        HasCloseButton = false,
    });

    protected override void PrivateAwake()
    {
        IsPlayDefaultCloseAudio = false;
        BindEvent(Root + "ButtonObject/BuyButton", static _ => OnClickBuy());
        BindEvent(Root + "ButtonObject/CancelButton", _ => OnClickCancel());
    }

    protected override void OnOpenWindow()
    {
        Piggy.ReportBank(OpsEventAction.QuitPopup);
        PiggyFigure.Show(GetItem(Root + "Pig")!, Piggy.Data.DiamondData, Piggy.Bank);
        GetItem<Label>(Root + "NumText")!.Text = $"{Piggy.Data.DiamondData}";
        // The same flag decides in OnClickCancel whether a loss is told after the refresh.
        GetItem<Label>(Root + "Text")!.Text = Piggy.Bank.IsTimeoutClear ? "&key.UI_piggybank_finalchance" : "&key.UI_piggybank_finalchance1";
        GetItem<Label>(Root + "ButtonObject/BuyButton/Text")!.Text =
            Texts.Get("&key.UI_piggybank_keep", Piggy.GetCurrentPrice());
    }

    /// <summary>
    /// Leaves this window open: PiggyBankRewardController closes it on waking, so until then the
    /// player can still choose.
    /// </summary>
    private static void OnClickBuy()
    {
        Piggy.ReportBank(OpsEventAction.QuitNo);
        Piggy.Purchase();
    }

    private void OnClickCancel()
    {
        Piggy.ReportBank(OpsEventAction.QuitYes);

        // Once the event is over, no other one comes.
        if (!Piggy.IsActivityOpened && !_wasAskedAgain)
        {
            _wasAskedAgain = true;
            Piggy.OpenLead(PiggyBankLeadType.EndWarning);
            return;
        }

        Close();
        // With the event over, CloseForGood also runs GoHome once the main window has closed,
        // which is why the method ends right after it in that case. Without a main window, that
        // step is skipped.
        Manager<UIManager>.Instance.FindWindow<PiggyBankMainUIController>("PiggyBank")?.CloseForGood();
        if (!Piggy.IsActivityOpened)
            return;
        Piggy.RefreshNowPiggyBank();
        if (Piggy.Bank.IsTimeoutClear)
            TellOfLoss("&key.UI_piggybank_dump");
    }
}
