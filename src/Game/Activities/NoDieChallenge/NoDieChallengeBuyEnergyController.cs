/*
 * Runs the window where a player short of tickets can gain one by watching a video or the whole
 * shortfall for gems. Opening it sets the price, decides on the video offer and hands Refresh to
 * the clock, which redraws the ticket row and the countdown from the ticket model. A video pays
 * through Pay and ends in OnVideoEnded, while a purchase goes straight to the model. Either way
 * the gain then flies to the main window's counter.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Analytics;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The player lacks tickets: one comes for a video, all of them for gems.</summary>
public sealed class NoDieChallengeBuyEnergyController : EventWindow
{
    private const string VideoButton = Root + "Ways/Video/VideoButton";
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_NoDieChallengeEnergy;

    protected override ActivityEntityBaseModel Event => Manager<NoDieChallengeActivityModel>.Instance;

    private static NoDieChallengeEnergyModel Tickets => Manager<NoDieChallengeEnergyModel>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Ways/Buy/BuyButton", _ => OnClickBuy());
        // BindEvent can yield null, and then there is no button for the ad monitor to watch.
        if (BindEvent(VideoButton, _ => OnClickVideo()) is { } video)
            AdRewardedVideoPlacementMonitor.Bind(video, $"{Position}");
    }

    protected override void OnOpenWindow()
    {
        GetItem<Label>(Root + "Ways/Buy/BuyButton/Price")!.Text = $"{Tickets.GemPrice}";
        OfferVideo();
        // Tickets that come back while the window is open show up through this. The video offer is
        // not part of Refresh, so its show event is not sent again on each tick.
        Manager<SecondClock>.Instance.Follow(Object, Refresh);
        LeaveWithEvent();
    }

    protected override void OnReloadWindow() => Refresh();

    private void Refresh()
    {
        var places = GetItem(Root + "Tickets")!.Children;
        for (var i = 0; i < places.Count; i++)
        {
            // With a maximum of 5 and 3 tickets, places 0 to 4 are visible and 0 to 2 are filled.
            places[i].SetActive(i < Tickets.MaxEnergy);
            places[i].Find("Ticket")!.SetActive(i < Tickets.EnergyNumber);
        }

        var left = NoDieChallengeEnergyButtonController.TimeLeft;
        GetItem(Root + "Timer")!.SetActive(left.Length > 0);
        GetItem<Label>(Root + "Timer/Text")!.Text = left;
    }

    private void OfferVideo()
    {
        // Full tickets end the test early, so the ad manager is not even asked.
        var isOffered = !Tickets.IsEnergyFull && Manager<AdLogicManager>.Instance.ShouldShowRV(Position, withBI: true);
        GetItem(Root + "Ways/Video")!.SetActive(isOffered);
        if (isOffered)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, $"{Position}");
    }

    private void OnClickVideo()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{Position}");
        // False means that no video started, so the offer is judged again and may vanish.
        if (!Manager<AdLogicManager>.Instance.TryShowRewardedVideo(Position, OnVideoEnded, Pay))
            OfferVideo();
    }

    /// <summary>
    /// Static and free of window state, so it can pay even when the window is gone.
    /// </summary>
    private static void Pay() =>
        Tickets.AddEnergy(1, new ItemChangeReasonArgs(ItemChangeReason.Ads, $"{Manager<AdLogicModel>.Instance.GetAdRewardConfig(Position)?.PlaceId}"));

    private void OnVideoEnded(bool isFinished, string details)
    {
        // The window may be destroyed while the video runs; leaving here skips only drawing and
        // closing, as the ticket is Pay's task.
        if (IsDestroyed)
            return;
        if (isFinished)
            FlyToCounter(1);
        Refresh();
        OfferVideo();
        if (Tickets.IsEnergyFull)
            Close();
    }

    private void OnClickBuy()
    {
        if (Tickets.IsEnergyFull)
            return;
        // Counted before the purchase changes the number: with 2 of 5 tickets, 3 fly.
        var missing = Tickets.MaxEnergy - Tickets.EnergyNumber;
        if (Tickets.BuyEnergyWithDiamond())
        {
            FlyToCounter(missing);
            Close();
        }
        else
        {
            // A refused purchase leads to the store, and this window stays open beneath it.
            StoreUIController.Open(StoreUIController.StoreType.Purchase, MonetizationIAPEventPlacement.PLACEMENT_BUY_ENERGY);
        }
    }

    /// <summary>
    /// Only for show: if the main window is not open, nothing flies and the tickets are unaffected.
    /// </summary>
    private void FlyToCounter(int tickets) => Manager<UIManager>.Instance
        .GetOpenedWindowByPath<NoDieChallengeMainUIController>(NoDieChallengeMainUIController.Path)
        ?.FlyTickets(GetItem(Root + "Tickets")!.Transform.Position, tickets);
}
