/*
 * Draws the seven days of the egg bundle from the event's model and turns taps into purchases and
 * claims. Opening the window runs Refresh, writes the price and discount, then follows a clock
 * that redraws when the day changes. The model holds whether the eggs are bought and what can be
 * received; the window keeps only the day it last drew. A claim therefore has to be followed by
 * Refresh before the cells and buttons show it.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Languages;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>Sells the seven eggs, and opens one each day.</summary>
public sealed class WeeklyBundleMainUIController : EventWindow
{
    /// <summary>
    /// Eggs.Today as of the last Refresh. The clock callback compares with it, so the cells are
    /// redrawn when the day changes and not on each call.
    /// </summary>
    private int _shownDay;

    protected override ActivityEntityBaseModel Event => Eggs;

    /// <summary>Whoever has bought them comes back after the sale.</summary>
    protected override long TimeLeft => Eggs.MillisecondsLeft;

    private static WeeklyBundleActivityModel Eggs => Manager<WeeklyBundleActivityModel>.Instance;

    public void Refresh()
    {
        _shownDay = Eggs.Today;
        for (var day = 1; day <= WeeklyBundleActivityModel.Days; day++)
            ShowDay(GetItem($"{Root}Rewards/Day{day}")!, day);
        GetItem(Root + "Offer")!.SetActive(!Eggs.IsBought);
        GetItem<Label>(Root + "Offer/Total")!.Text = $"{Enumerable.Range(1, WeeklyBundleActivityModel.Days).Sum(Eggs.GemsOf)}";
        // The order decides: nothing before the purchase, then an egg that can be taken now, and
        // only then whether the event still runs.
        GetItem<Label>(Root + "Ready")!.Text = !Eggs.IsBought ? ""
            : Eggs.CanReceive ? "&key.UI_eggs_ready"
            : Eggs.IsActivityOpened ? "&key.UI_eggs_tomorrow"
            : "&key.UI_eggs_over";
        GetItem(Root + "ButtonGroup/NoButton")!.SetActive(!Eggs.IsBought);
        GetItem(Root + "ButtonGroup/BuyButton")!.SetActive(!Eggs.IsBought);
        GetItem(Root + "ButtonGroup/PlayButton")!.SetActive(Eggs.IsBought);
        // OnClickClaim tests CanReceive too, so this text and what the tap does go together.
        GetItem<Label>(Root + "ButtonGroup/PlayButton/Text")!.Text = Eggs.CanReceive ? "&key.UI_Weekly_Bundle_Text_Claim" : "&key.UI_button_ok";
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "HelpButton", static _ => Eggs.OpenWindow("WeeklyBundleHelp"));
        BindEvent(Root + "ButtonGroup/NoButton", _ => Close());
        BindEvent(Root + "ButtonGroup/BuyButton", static _ => OnClickBuy());
        BindEvent(Root + "ButtonGroup/PlayButton", _ => OnClickClaim());
    }

    protected override void OnOpenWindow()
    {
        Refresh();
        // Refresh leaves these two texts alone, so without an offer they stay as the template has
        // them.
        if (Eggs.Offer is { } offer)
        {
            GetItem<Label>(Root + "ButtonGroup/BuyButton/Text")!.Text =
                Manager<StoreUIModel>.Instance.GetPriceText(Manager<GameConfigManager>.Instance.GetShopConfig(offer.ShopId));
            GetItem<Label>(Root + "ButtonGroup/BuyButton/Discount/Text")!.Text = offer.Discount;
        }

        Manager<SecondClock>.Instance.Follow(Object, () =>
        {
            if (_shownDay != Eggs.Today)
                Refresh();
        });
        ShowTime(Root + "Timer");
    }

    private static void OnClickBuy()
    {
        // Asked at the tap, since the sale can end while the window is open.
        if (Eggs.IsActivityOpened)
            Eggs.Purchase();
        else
            Tell("&key.UI_errmsg_expire_error");
    }

    private static void Tell(string text) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = text, HasCloseButton = false });

    private void ShowDay(SceneObject cell, int day)
    {
        var state = Eggs.StateOf(day);
        // The switch binds tighter than the plus and picks only the ending: DayState.Today gives
        // "WeeklyBundleAtlas/egg-today".
        cell.Find("Egg")!.Get<Image>()!.Sprite = Stage.Assets.Sprite("WeeklyBundleAtlas/egg-" + state switch
        {
            DayState.Today => "today",
            DayState.Tomorrow => "next",
            DayState.Finished => "done",
            DayState.Missed => "missed",
            _ => "wait",
        }, Name);
        cell.Find("AmountText")!.Get<Label>()!.Text = $"{Eggs.GemsOf(day)}";
        cell.Find("AmountText")!.Alpha = state is DayState.Finished or DayState.Missed ? 0.5f : 1;
        cell.Find("DayText")!.Get<Label>()!.Text = Texts.Get("&key.UI_Weekly_Bundle_day", day);
        cell.Get<Animator>()!.Set("today", state == DayState.Today);
    }

    private void OnClickClaim()
    {
        if (!Eggs.CanReceive)
        {
            Close();
            return;
        }

        // Receive comes first, so that Refresh reads the model after the claim.
        WeeklyBundleRewardController.Open(Eggs.Receive());
        Refresh();
    }
}
