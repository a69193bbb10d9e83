using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>Shows how full the piggy bank is, and cracks it for money.</summary>
public sealed class PiggyBankMainUIController : EventWindow
{
    private const float SecondsToFill = 1;
    private const string LaterButton = Root + "ButtonGroup/LaterButton";

    private SceneObject _pig = null!;

    protected override ActivityEntityBaseModel Event => Piggy;

    /// <summary>It is the bank's own. Once that is over, he can only be cracked or let go, however long he waits for it.</summary>
    /// <inheritdoc/>
    protected override long TimeLeft => Piggy.IsActivityOpened ? Math.Max(0, Piggy.GetOneDataEndTime()) : 0;

    private static PiggyBankActivityModel Piggy => Manager<PiggyBankActivityModel>.Instance;

    /// <summary>The cook has put the first gems into it.</summary>
    public void GiveFreeDiamond()
    {
        var gems = Piggy.Data.DiamondData;
        Piggy.GiveFreeDiamond();
        Stage.Tweens.Number(gems, Piggy.Data.DiamondData, SecondsToFill, ShowGems, owner: Object).Then(Reload);
    }

    /// <summary>It can't wait any longer: closes without a question. Once the event is over, he goes home.</summary>
    public void CloseForGood()
    {
        if (Piggy.IsActivityOpened)
            Close();
        else
            Close(() => GoOn(Piggy.GoHome));
    }

    protected override void PrivateAwake()
    {
        _pig = GetItem(Root + "PiggyBankButton")!;
        BindEvent(Root + "Close", _ => OnClickClose());
        BindEvent(LaterButton, _ => OnClickClose());
        BindEvent(Root + "HelpButton", static _ => Piggy.OpenWindow("PiggyBankHelp"));
        BindEvent(Root + "PiggyBankButton", _ => Shake(), playSound: false);
        BindEvent(Root + "ButtonGroup/BuyButton", static _ => OnClickBuy());
        BindEvent(Root + "ButtonGroup/CanNotBuyButton", _ => OnClickCanNotBuy());
    }

    protected override void OnOpenWindow()
    {
        Reload();
        ShowTime(Root + "Timer");
        if (!Piggy.Data.OldManOpenState && Piggy.GetOneDataEndTime() > 0 && !Piggy.IsFull)
            Piggy.OpenLead(PiggyBankLeadType.NewPiggyBank);
    }

    /// <summary>He has gone home before the player's eyes. One whose time is over, but who can be cracked, waits to be let go.</summary>
    protected override void OnEventEnded()
    {
        GetItem(LaterButton)!.SetActive(false);
        if (!Piggy.IsActivityOpened && !Piggy.IsActivityInReward && !Manager<UIManager>.Instance.IsVeiled(this))
            CloseForGood();
    }

    private static void OnClickBuy()
    {
        if (!Piggy.IsActivityOpened && !Piggy.IsActivityInReward)
            return;
        Piggy.ReportBank(OpsEventAction.Play);
        Piggy.Purchase();
    }

    private void Reload()
    {
        var bank = Piggy.Bank;
        var price = Piggy.GetCurrentPrice();
        GetItem<Label>(Root + "ButtonGroup/BuyButton/Row/Price")!.Text = price;
        GetItem<Label>(Root + "ButtonGroup/CanNotBuyButton/Text")!.Text = price;
        GetItem<Label>(Root + "Slider/Least")!.Text = $"{bank.RewardDown}";
        GetItem<Label>(Root + "Slider/Most")!.Text = $"{bank.RewardUp}";
        GetItem(LaterButton)!.SetActive(Piggy.GetOneDataEndTime() >= 1);
        GetItem(Root + "ButtonGroup/BuyButton")!.SetActive(Piggy.CanCrack);
        GetItem(Root + "ButtonGroup/CanNotBuyButton")!.SetActive(!Piggy.CanCrack);
        GetItem(Root + "Slider")!.SetActive(!Piggy.IsFull);
        GetItem(Root + "DescriptionText")!.SetActive(Piggy.IsFull);
        ShowGems(Piggy.Data.DiamondData);
        _pig.Get<Animator>()!.Set("full", Piggy.IsFull);
    }

    private void ShowGems(float gems)
    {
        var bank = Piggy.Bank;
        PiggyFigure.Show(_pig, gems, bank);
        GetItem<Label>(Root + "DialogGroup/Row/NumText")!.Text = $"{(int)gems}";
        GetItem<ProgressBar>(Root + "Slider/Bar")!.JumpTo(PiggyFigure.BarOf(gems, bank));
        GetItem(Root + "Slider/Reached")!.SetActive(gems >= bank.RewardDown);
        GetItem<Label>(Root + "Slider/Missing")!.Text = gems >= bank.RewardDown ? "" : Format("UI_piggybank_missing", bank.RewardDown - (int)gems);
    }

    private void Shake()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_piggybank_shake);
        PiggyFigure.Shake(_pig);
        if (Piggy.Data.DiamondData > 0)
            GetItem<Particles>(Root + "Rattle")!.Play();
    }

    /// <summary>Leads to the next level, which brings more gems.</summary>
    private void OnClickCanNotBuy()
    {
        Piggy.ReportBank(OpsEventAction.Play);
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = Format("UI_piggybank_empty", Piggy.Bank.RewardDown - Piggy.Data.DiamondData),
            OKButtonText = "&key.UI_piggybank_empty_find",
            OKCallback = () => Close(static () => CookingDataUtils.OpenCookingStart(-1)),
        });
    }

    /// <summary>When his time is over, the player lets him go or cracks him. Only the back key leaves him for another day.</summary>
    private void OnClickClose()
    {
        if (Piggy.GetOneDataEndTime() >= 1)
            Close();
        else if (Piggy.CanCrack)
            Piggy.OpenWindow("PiggyBankWarning");
        else if (Piggy.Bank.IsTimeoutClear)
            PiggyBankWarningController.TellOfLoss("&key.UI_piggybank_dump1", LetGo);
        else
            LetGo();
    }

    private void LetGo()
    {
        Piggy.RefreshNowPiggyBank();
        CloseForGood();
    }

    private static string Format(string key, int gems) => Texts.Get("&key." + key, gems);
}
