/*
 * Keeps the ticket counter and its countdown up to date, and decides what a tap on it opens.
 * Redraws have two sources, the energy event for changes in number and the clock for the passing
 * time, and both end in Refresh, which reads the ticket model anew. The countdown text is also
 * used by the window that sells tickets.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>Counts the tickets, and tells when the next one comes.</summary>
public sealed class NoDieChallengeEnergyButtonController : Behaviour
{
    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    private static NoDieChallengeEnergyModel Tickets => Manager<NoDieChallengeEnergyModel>.Instance;

    /// <summary>Minutes and seconds until the next ticket; empty when none is to come.</summary>
    public static string TimeLeft => Tickets.IsEnergyFull || Tickets.RefillMilliseconds <= 0
        ? ""
        : Utils.GetTimeString("%mm:%ss", (int)(Tickets.LeftAutoAddEnergyTime / 1000));

    protected override void OnCreated()
    {
        Object.Hear<NoDieChallengeEnergyChangedEvent>(OnChanged);
        Object.Find("TopEnergyBT")!.Get<Button>()!.Clicked += OnClick;
        Manager<SecondClock>.Instance.Follow(Object, Refresh);
    }

    private static void OnClick()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        // The order counts: an ended event is announced whatever the number of tickets, and only a
        // player below the maximum reaches the buying window.
        if (!Trail.IsActivityOpened)
            NoDieChallengeStartUIController.TellThatEventEnded();
        else if (Tickets.IsEnergyFull)
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_nodie_ticket_full_text" });
        else
            Trail.OpenWindow("NoDieChallengeBuyEnergy");
    }

    private void OnChanged(NoDieChallengeEnergyChangedEvent raised)
    {
        Refresh();
        // Only a gain is animated; spending a ticket just redraws the number.
        if (raised.ChangedNumber > 0)
            Object.Get<Animator>()!.Play("gain");
    }

    private void Refresh()
    {
        Object.Find("EnergyText")!.Get<Label>()!.Text = $"{Tickets.EnergyNumber} / {Tickets.MaxEnergy}";
        // TimeLeft drops the part of a second, so 90,500 milliseconds read as 01:30. Its empty
        // text hides the whole countdown.
        Object.Find("Next")!.SetActive(TimeLeft.Length > 0);
        Object.Find("Next/Text")!.Get<Label>()!.Text = TimeLeft;
    }
}
