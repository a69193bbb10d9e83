/*
 * Shows won levels as tickets and lets a paid ride spin the wheel to a cup. Refresh draws the
 * whole window from the model, and OnSpinClick picks its action from the same state. TakeRide
 * draws a cup, books it with Receive, spins the wheel and then opens the reward window in place of
 * Root, or refreshes if that does not open. While _isRiding is set, going back, a reload and the
 * end of the event leave the ride alone.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.States;
using Quillo.Game.UI.Effects;
using Quillo.Game.World;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>The teacup ride: shows how many tickets the player has, and lets them ride.</summary>
public sealed class LuckyDrawMainUIController : EventWindow
{
    private const int MostTickets = 5;

    /// <summary>So many have room on the board; more of them are smaller.</summary>
    private const float LargeTickets = 3;
    private const float SecondsToLookAtCup = 0.5f;

    private RideWheel _wheel = null!;
    private bool _isRiding;

    protected override ActivityEntityBaseModel Event => Ride;

    private static LuckyDrawActivityModel Ride => Manager<LuckyDrawActivityModel>.Instance;

    private static bool IsInLevel => Main.Game.IsInTinyGame();

    public override bool OnBack()
    {
        if (!_isRiding)
            Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        _wheel = GetItem(Root + "Wheel")!.Add<RideWheel>();
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "HelpButton", static _ => Ride.OpenHelp());
        BindEvent(Root + "Button", _ => OnSpinClick());
    }

    protected override void OnOpenWindow()
    {
        _wheel.JumpTo(Ride.DrawIndex);
        Refresh();
        ShowTime(Root + "Timer");
    }

    /// <summary>The prize of the last ride has been taken.</summary>
    protected override void OnReloadWindow()
    {
        if (_isRiding)
            return;
        // AllRecived is asked as well because the last cup makes IsActivityOpened false; without
        // it the window would close instead of showing its farewell.
        if (Ride.IsActivityOpened || Ride.AllRecived)
            Refresh();
        else
            Close();
    }

    /// <summary>
    /// A ride that has begun ends well, with its prize, and one that is paid for can still be taken. Whoever has won all cups may look
    /// at them.
    /// </summary>
    protected override void OnEventEnded()
    {
        // Root is hidden once the reward window has opened; OnReloadWindow then decides whether to
        // refresh or close.
        if (_isRiding || Ride.AllRecived || !GetItem("Root")!.ActiveSelf)
            return;
        if (Ride.IsActivityInReward)
            GetItem(Root + "Timer")!.SetActive(false);
        else
            TellEnd();
    }

    private void Refresh()
    {
        GetItem("Root")!.SetActive(true);
        ShowButtons(true);
        _wheel.Fill(Ride);
        ShowTickets();
        // The first match counts, so having all cups goes before a paid ride, as it does in
        // OnSpinClick.
        var (text, button) = Ride switch
        {
            { AllRecived: true } => ("&key.UI_ride_all", "&key.UI_ride_lovely"),
            { CanRecive: true } => ("&key.UI_ride_ready", "&key.UI_ride_go"),
            _ => (MissingText, IsInLevel ? "&key.UI_help_done" : LevelRoad.PlayText),
        };
        GetItem<Label>(Root + "Board/Text")!.Text = text;
        GetItem<Label>(Root + "Board/Hint")!.Text = Ride.AllRecived ? "&key.UI_ride_bye" : "";
        GetItem<Label>(Root + "Button/Text")!.Text = button;
    }

    /// <summary>
    /// Tickets caps won at needed, so the difference is never negative: 1 of 3 asks for 2 more.
    /// Without a next stage the text is empty.
    /// </summary>
    private static string MissingText =>
        Ride.Tickets is var (won, needed) ? Texts.Count(needed - won, "&key.UI_ride_one", "&key.UI_ride_more") : "";

    private void ShowTickets()
    {
        // Without a next stage both numbers are 0, which hides all tickets.
        var (won, needed) = Ride.Tickets ?? default;
        // Up to 3 tickets keep their full size; 5 shrink to 3 / 5 = 0.6.
        GetItem(Root + "Board/Tickets")!.Transform.Scale = new Vector2(LargeTickets / Math.Max(LargeTickets, needed));
        for (var ticket = 1; ticket <= MostTickets; ticket++)
        {
            var place = GetItem($"{Root}Board/Tickets/Ticket{ticket}")!;
            place.SetActive(ticket <= needed);
            // During a ride the tickets look spent, even before Receive has cleared the count.
            place.Find("On")!.SetActive(ticket <= won && !_isRiding);
        }
    }

    private void ShowButtons(bool show)
    {
        GetItem(Root + "Button")!.SetActive(show);
        GetItem(Root + "Close")!.SetActive(show);
        GetItem(Root + "HelpButton")!.SetActive(show);
    }

    private void OnSpinClick()
    {
        if (Ride is { AllRecived: false, CanRecive: true })
            StartRoutine(TakeRide());
        else if (Ride.AllRecived || IsInLevel)
            Close();
        else
            Close(static () => CookingDataUtils.OpenCookingStart(-1));
    }

    private IEnumerator<Wait?> TakeRide()
    {
        // Must come before ShowTickets, which reads it.
        _isRiding = true;
        ShowButtons(false);
        ShowTickets();
        GetItem<Label>(Root + "Board/Text")!.Text = "&key.UI_ride_spins";
        GetItem<Animator>(Root + "Booth")!.Play("stamp");
        // Asked before Receive, because winning the last cup would already make IsActivityOpened
        // false and hide the timer.
        GetItem(Root + "Timer")!.SetActive(Ride.IsActivityOpened);

        // The cup is the player's before the wheel shows it: nobody loses it, or draws again, by closing the game.
        var cup = Ride.RandReceiveIndex();
        Ride.Receive(cup);
        yield return Wait.For(StartRoutine(SpinTo(cup)));
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_spin_end);
        yield return Wait.Seconds(SecondsToLookAtCup);
        // Cleared before the next step: Refresh would otherwise draw the tickets as spent, and
        // OnReloadWindow would return without doing anything.
        _isRiding = false;
        if (LuckyDrawRewardController.Open(cup) is null)
            Refresh();
        else
            GetItem("Root")!.SetActive(false);
    }

    /// <summary>The counters of the home keep the secret for as long as the wheel does.</summary>
    private IEnumerator<Wait?> SpinTo(int cup)
    {
        var counters = Manager<RewardCounters>.Instance;
        // Kept as a list so that HoldBack and LetGo get the same types and counts. A reward
        // without a config counts as type 0.
        var won = Ride.Cups[cup].Rewards
            .Select(static reward => (Type: (RewardType)(Manager<GameConfigManager>.Instance.GetRewardConfigById(reward.Id)?.Type ?? 0), reward.Count))
            .ToList();
        won.ForEach(reward => counters.HoldBack(reward.Type, reward.Count));
        // Receive has already added the rewards, so the counters are held only for the spin. The
        // finally block lets them go even if this routine fails or is disposed halfway.
        try
        {
            yield return Wait.For(StartRoutine(_wheel.SpinTo(cup)));
        }
        finally
        {
            won.ForEach(reward => counters.LetGo(reward.Type, reward.Count));
        }
    }
}
