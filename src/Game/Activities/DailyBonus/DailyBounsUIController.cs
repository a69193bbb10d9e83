/*
 * Runs the daily bonus window: it finds the day to present, offers its gift plainly or doubled by
 * a video, and plays the reward. Refresh asks the model for the state of each day, settles ShowDay
 * and State, and the sign and buttons are drawn from those two. Both claim paths go through Claim,
 * which changes the model first; ShowTaken then only animates what the player already owns. The
 * gift of the last day takes a detour through the "Won" panel, where a tap sends it flying. While
 * the window is open, a clock keeps checking whether a video has become available.
 */
using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using static Quillo.Game.Activities.DailyBonus.DailyBonusModel;

namespace Quillo.Game.Activities.DailyBonus;

/// <summary>The gifts of a week.</summary>
public sealed class DailyBounsUIController : UIWindowController
{
    private const string Panel = "DailyBounsUI";
    private const string ClaimButton = Panel + "/Button/NextButton";
    private const string DoubleButton = Panel + "/Button/DoubleBonusButton";
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_DailyBonus;
    private const float FlySeconds = 1;

    private static readonly Color Today = new(121, 209, 68);
    private static readonly Color Tomorrow = new(255, 169, 63);

    /// <summary>
    /// Filled in PrivateAwake and indexed by day - 1, so day 1 sits at index 0; Rows is read with
    /// the same shift.
    /// </summary>
    private readonly DayItem[] _days = new DayItem[DailyDays];
    private Action? _onCloseOver;

    /// <summary>The day whose gift the sign on the roof shows.</summary>
    public int ShowDay { get; private set; } = 1;

    public BonusState State { get; private set; }

    private static DailyBonusModel Model => Manager<DailyBonusModel>.Instance;

    private static IReadOnlyList<DailyBonusConfig> Rows => Manager<GameConfigManager>.Instance.DailyBonusConfigs;

    private DailyBonusConfig Row => Rows[ShowDay - 1];

    /// <param name="onCloseOver">Runs when the player has closed it.</param>
    public static bool Open(Action? onCloseOver) => Manager<UIManager>.Instance.OpenCookingWindow<DailyBounsUIController>(
        DailyBounsUIView.AssetPath4UIWindow, UIWindowType.PopupTip, window => window._onCloseOver = onCloseOver) is not null;

    public override bool OnBack()
    {
        // The back key, the cross and the OK button share this path, so the callback given to Open
        // is handed on whichever way the player leaves.
        CloseAndGoOn();
        return true;
    }

    protected override void PrivateAwake()
    {
        for (var day = 1; day <= DailyDays; day++)
        {
            _days[day - 1] = new DayItem(GetItem($"{Panel}/Day{day}/Day")!);
            // A table with fewer rows than DailyDays leaves the surplus items with the look they
            // were made with.
            if (Rows.Count >= day)
                _days[day - 1].Fill(day, Rows[day - 1]);
        }

        var claim = BindEvent(ClaimButton, _ => OnClaim())!;
        BindEvent(Panel + "/close", _ => CloseAndGoOn());
        BindEvent("Won", _ => TakePrize());
        AdRewardedVideoPlacementMonitor.Bind(BindEvent(DoubleButton, _ => OnDouble())!, $"{Position}");
        // A claim announced anywhere redraws the window, because Refresh reads everything from the
        // model again.
        Object.Hear(Refresh, ClaimDailyBonusEvent.EventType);
        DebugUtil.Log($"Bonus position {claim.Transform.Position}");
    }

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        Refresh();
        Manager<SecondClock>.Instance.Follow(Object, LookForVideo);
    }

    /// <summary>
    /// Without an opened home window there is no room info to bring back, and nothing happens.
    /// </summary>
    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    private void Refresh()
    {
        (ShowDay, State) = (1, BonusState.NotCanClaim);
        // The last day whose state is not NotCanClaim wins; if there is none, day 1 with
        // NotCanClaim stands. With day 3 at CanClaim and the others at NotCanClaim, the result is
        // ShowDay 3 and State CanClaim.
        for (var day = 1; day <= DailyDays; day++)
        {
            var state = Model.GetDailyBonusState(day);
            _days[day - 1].Show(state);
            if (state != BonusState.NotCanClaim)
                (ShowDay, State) = (day, state);
        }

        // This needs the final ShowDay, hence a second loop. It must also follow Show, whose
        // choice for the "Open" part it overrides on past days: with ShowDay 3, days 1 and 2 are
        // past.
        for (var day = 1; day <= DailyDays; day++)
            _days[day - 1].ShowPast(day < ShowDay, DailyBonusModel.IsTaken(day));
        ShowSign(Row.Reward);
        ShowButtons();
    }

    private void ShowSign(int count)
    {
        GetItem(Panel + "/Image/ndCookToday")!.SetActive(State == BonusState.CanClaim);
        GetItem(Panel + "/Image/ndCookTomorrow")!.SetActive(State == BonusState.NextDayCanClaim);
        // NotCanClaim gets the colour of today as well, though both captions are hidden then.
        GetItem<Image>(Panel + "/Image/BG2")!.Color = State == BonusState.NextDayCanClaim ? Tomorrow : Today;
        GetItem<Image>(Panel + "/Image/sprIcon")!.Sprite = DayItem.PictureOf(Row);
        GetItem<Label>(Panel + "/Image/sprCount")!.Text = DayItem.AmountOf(Row, count);
    }

    private void ShowButtons()
    {
        var canClaim = State == BonusState.CanClaim;
        GetItem(ClaimButton)!.SetActive(true);
        GetItem<Label>(ClaimButton + "/ButtonText")!.Text = canClaim ? "&key.UI_button_claim_text" : "&key.UI_button_ok";
        // The video is offered beside a claimable gift only, and the show event is sent just when
        // the button really appears.
        var canDouble = canClaim && Manager<AdLogicManager>.Instance.ShouldShowRV(Position, withBI: true);
        GetItem(DoubleButton)!.SetActive(canDouble);
        if (canDouble)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, $"{Position}");
    }

    /// <summary>Soon after the start of the game there may be none yet.</summary>
    private void LookForVideo()
    {
        // The visible ClaimButton rules out a gift already taken, since Claim hides it. The hidden
        // DoubleButton rules out an offer already made, so the show event is not sent again on
        // each tick.
        var isWaiting = State == BonusState.CanClaim && GetItem(ClaimButton)!.ActiveSelf && !GetItem(DoubleButton)!.ActiveSelf;
        if (isWaiting && Manager<AdLogicManager>.Instance.ShouldShowRV(Position))
            ShowButtons();
    }

    private void OnClaim()
    {
        // One button serves both cases, matching the caption that ShowButtons gave it: claim while
        // the gift is due, otherwise OK, which closes.
        if (State == BonusState.CanClaim)
            ShowTaken(Claim(1), ratio: 1);
        else
            CloseAndGoOn();
    }

    private void CloseAndGoOn() => Leave(GetItem(Panel), closed: _onCloseOver);

    private void OnDouble()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{Position}");
        // Shared by the two callbacks: pay stores the day here and the other reads it. It stays 0
        // if nothing could be claimed, and ShowTaken then does nothing.
        var claimed = 0;
        var isShown = Manager<AdLogicManager>.Instance.TryShowRewardedVideo(
            Position,
            (isWatched, info) =>
            {
                DebugUtil.Log($"Daily bonus video watched: {isWatched} {info}");
                if (isWatched)
                    ShowTaken(claimed, ratio: 2);
                else if (!IsDestroyed)
                    ShowButtons();
            },
            pay: () => claimed = Claim(2));
        // No video started, so the offer is worked out anew and the button may disappear.
        if (!isShown)
            ShowButtons();
    }

    /// <summary>The player may have left the window while the video ran; what it has earned is theirs all the same.</summary>
    /// <returns>The day whose gift it was; 0 when there was none.</returns>
    private int Claim(int ratio)
    {
        // ClaimNextDay is tried only when the model refuses the day on show. If that fails too, 0
        // tells the callers to animate nothing.
        if (!Model.ClaimBonus(ShowDay, disEvent: false, ratio) && !ClaimNextDay(ratio))
            return 0;
        Tell();
        if (ratio > 1)
            ReportVideo(ratio * Row.Reward);
        if (!IsDestroyed)
        {
            // With both buttons gone the gift cannot be tapped again during its animation, and
            // LookForVideo stays idle.
            GetItem(ClaimButton)!.SetActive(false);
            GetItem(DoubleButton)!.SetActive(false);
        }

        return ShowDay;
    }

    private void ShowTaken(int day, int ratio)
    {
        if (day == 0 || IsDestroyed)
            return;
        _days[day - 1].Animator.Play("take");
        // The last day opens the "Won" panel with the multiplied amount, so a reward of 50 at
        // ratio 2 reads as 100; its flight waits for TakePrize.
        if (day == DailyDays)
            ShowPrize(ratio * Rows[day - 1].Reward);
        else
            Fly(_days[day - 1].Icon, Rows[day - 1]);
    }

    /// <summary>Midnight has passed since the window showed the day, and the gift is another one now.</summary>
    private bool ClaimNextDay(int ratio)
    {
        if (IsDestroyed)
            return false;
        // Refresh moves ShowDay to the day that is due now. A watched video is honoured at once
        // with that gift, while a plain claim returns false, so the player sees the new gift and
        // taps again.
        Refresh();
        return ratio > 1 && Model.ClaimBonus(ShowDay, disEvent: false, ratio);
    }

    private void Tell()
    {
        var events = Manager<EventDispatcher>.Instance;
        events.DispatchEvent(new ClaimDailyBonusEvent(ShowDay));
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_CLAIM_DAIY_BONUS, $"{ShowDay}");
        // A boost leaves the diamond balance alone, so the currency bar needs no update.
        if ((BonusType)Row.Type == BonusType.Boost)
            return;

        events.DispatchEvent(new DiamondChangedEventd(Manager<DiamondModel>.Instance.DiamondNumber, 1));
        CurrencyUtils.StaticUpdate();
    }

    private void ReportVideo(int amount) => Manager<AdLogicManager>.Instance.SendAdBI(
        MonetizationAdEventType.MONETIZATION_EVENT_REWARD_VIDEO_DID_REWARD,
        AdLogicManager.RVPos2BIPlacement(Position),
        MonetizationAdEventReason.MONETIZATION_EVENT_REASON_AD_NONE,
        (BonusType)Row.Type == BonusType.Boost ? Item.Boost : Item.Diamond,
        amount);

    private static void Fly(SceneObject from, DailyBonusConfig row) =>
        Manager<EffectManager>.Instance.FlyReward(row.Arg1, row.Reward, from.Transform.Position, FlySeconds);

    /// <summary>The gift behind the door is celebrated before it flies.</summary>
    private void ShowPrize(int count)
    {
        GetItem("Won")!.SetActive(true);
        GetItem<Image>("Won/bnous/bnousImage")!.Sprite = DayItem.PictureOf(Rows[DailyDays - 1]);
        GetItem<Label>("Won/bnous/Text")!.Text = DayItem.AmountOf(Rows[DailyDays - 1], count);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);
    }

    private void TakePrize()
    {
        GetItem("Won")!.SetActive(false);
        Fly(GetItem("Won/bnous")!, Rows[DailyDays - 1]);
    }
}
