/*
 * Speaks one of the cook's texts, chosen by Page, which the model's OpenLead sets as it opens the
 * window. OnOpenWindow draws the pig and says the first text; afterwards a tap on the root and the
 * back action both lead to GoOn. That says a second text or closes the window, and Page decides
 * what the closing sets off.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>The cook introduces the piggy bank, and says good-bye to it.</summary>
public sealed class PiggyBankLeadController : EventWindow
{
    private bool _hasTalked;

    public PiggyBankLeadType Page { get; set; }

    protected override ActivityEntityBaseModel Event => Piggy;

    private static PiggyBankActivityModel Piggy => Manager<PiggyBankActivityModel>.Instance;

    public override bool OnBack()
    {
        GoOn();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("Root", _ => GoOn());

    protected override void OnOpenWindow()
    {
        var pig = GetItem(Root + "Show/Pig")!;
        pig.SetActive(Page != PiggyBankLeadType.EndActivity);
        PiggyFigure.Show(pig, Piggy.Data.DiamondData, Piggy.Bank);
        if (Page == PiggyBankLeadType.NewPiggyBank)
            Piggy.Report(OpsEventAction.PopEventPromotion, Piggy.Bank.Id);
        Say(Page switch
        {
            PiggyBankLeadType.FirstOpen => "&key.UI_piggybank_talk1",
            PiggyBankLeadType.NewPiggyBank => "&key.UI_piggybank_talk3",
            PiggyBankLeadType.EndWarning => "&key.UI_piggybank_finishtalk2",
            _ => "&key.UI_piggybank_finishtalk1",
        });
    }

    private void Say(string text) => GetItem<Label>(Root + "Dialog/DescriptionText")!.Text = text;

    private void GoOn()
    {
        var isFirst = !_hasTalked;
        _hasTalked = true;
        switch (Page)
        {
            case PiggyBankLeadType.FirstOpen when isFirst:
                Say("&key.UI_piggybank_talk2");
                break;
            case PiggyBankLeadType.FirstOpen:
                // The GoOn that takes an argument is inherited, so this method does not call
                // itself here.
                Close(() => GoOn(static closed => Piggy.OpenMain(isAuto: true, closed)));
                break;
            // With a RewardBegin of 0 this fails even on the first tap, and the next case closes
            // the window at once.
            case PiggyBankLeadType.NewPiggyBank when isFirst && Piggy.Bank.RewardBegin > 0:
                Say("&key.UI_piggybank_talk4");
                break;
            case PiggyBankLeadType.NewPiggyBank:
                Close(GiveFreeDiamond);
                break;
            default:
                Close();
                break;
        }
    }

    private static void GiveFreeDiamond()
    {
        // Without an open main window the model fills the bank itself; its OldManOpenState makes a
        // second call bring 0 gems.
        if (Manager<UIManager>.Instance.FindWindow<PiggyBankMainUIController>("PiggyBank") is { } window)
            window.GiveFreeDiamond();
        else
            Piggy.GiveFreeDiamond();
    }
}
