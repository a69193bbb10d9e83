/*
 * Runs the daily series of reward videos, with the count and the day kept in the player's save.
 * Refresh is the centre: Analyse starts a new day if needed and picks the status, then Show draws
 * it and starts a routine that looks for changes each second. Watch stops that routine and starts
 * a video, whose pay callback raises the count before EndVideo opens a notice. The notice leads to
 * Celebrate, which refreshes the window and moves the light one step on. Since the save is shared
 * by these steps, the status must be worked out again after the count changes.
 */
using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;

namespace Quillo.Game.Ads.Windows;

/// <summary>The street TV: five videos a day, each with a prize of its own. A day ends at the player's own midnight.</summary>
public sealed class UITVRewardController : UIWindowController
{
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_TVReward;
    private const int AdCount = 5;
    /// <summary>
    /// Used both to write and to read the saved day, and IsToday compares the date part alone.
    /// After a change of format, days saved in the old one no longer parse and the count starts
    /// again at 0.
    /// </summary>
    private const string DayFormat = "yyyy-MM-dd hh:mm:ss";
    private const string WatchButton = "Root/ButtonGroup/WatchButton";
    private const string DisabledButton = "Root/ButtonGroup/DisabledButton";
    private const string Screen = "Root/TV/Screen/";
    private const float SecondsOfFlight = 1.2f;

    /// <summary>Where the light stands after that many videos.</summary>
    private static readonly float[] SliderValues = [0.09f, 0.26f, 0.46f, 0.7f, 0.91f, 1];

    /// <summary>
    /// The index is the number of videos seen before that prize, so the item at TVRewardCount is
    /// the next one to earn.
    /// </summary>
    private readonly UITVRewardItemController[] _items = new UITVRewardItemController[AdCount];
    private readonly StorageCommonData _save = Manager<StorageManager>.Instance.GetStorage<StorageMain>().CommonData;
    private ProgressBar _slider = null!;
    /// <summary>
    /// The status last drawn. WaitForChange compares it with a new result to see whether the window
    /// is out of date.
    /// </summary>
    private WatchStatus _status;
    /// <summary>
    /// The one routine that watches for changes; Show stops the old one before it starts another.
    /// </summary>
    private Routine? _poll;
    private Tween? _light;

    public enum WatchStatus
    {
        /// <summary>No video may be shown now.</summary>
        Loading = 0,
        CanWatch = 1,

        /// <summary>All of today's videos were seen.</summary>
        Full = 2,
    }

    public override bool OnBack()
    {
        Leave(GetItem("Root"));
        return true;
    }

    protected override void PrivateAwake()
    {
        _slider = GetItem<ProgressBar>("Root/RewardGroup/Slider")!;
        for (var i = 0; i < AdCount; i++)
        {
            // The nodes count from 1 and the items from 0: Reward1 holds the prize at index 0.
            _items[i] = GetItem($"Root/RewardGroup/RewardContent/Reward{i + 1}")!.Add<UITVRewardItemController>();
            _items[i].Init(i);
        }

        BindEvent("Root/close", _ => Leave(GetItem("Root")));
        var button = GetItem<Button>(WatchButton)!;
        button.Listen(Watch, SfxNameConst.button_l);
        AdRewardedVideoPlacementMonitor.Bind(button.Object, $"{Position}");
    }

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(GetItem("Root")!.Transform);
        Refresh();
    }

    /// <summary>The next video may have become ready meanwhile.</summary>
    protected override void OnReloadWindow() => Refresh();

    private void Refresh()
    {
        _status = Analyse();
        Show();
    }

    /// <summary>
    /// Not a mere query: on a new day it also resets the count and the date in the save. Code that
    /// shows the count has to run after it.
    /// </summary>
    private WatchStatus Analyse()
    {
        if (!IsToday(_save.TVRewardLastDay))
        {
            _save.TVRewardCount = 0;
            _save.TVRewardLastDay = TimeUtils.LocalNow.ToString(DayFormat, CultureInfo.InvariantCulture);
        }

        // Must come before the lookup below, where a count of 5 would lie outside the five items.
        if (_save.TVRewardCount >= AdCount)
            return WatchStatus.Full;
        // A prize missing from the tables gives Loading as well, so no video is offered that could
        // not be paid.
        return _items[_save.TVRewardCount].BonusConfig is not null && Manager<AdLogicManager>.Instance.ShouldShowRV(Position, withBI: true)
            ? WatchStatus.CanWatch
            : WatchStatus.Loading;
    }

    /// <summary>
    /// An empty or unreadable day counts as not today, which makes Analyse begin a new day.
    /// </summary>
    private static bool IsToday(string? day) =>
        DateTime.TryParseExact(day, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var last) && last.Date == TimeUtils.LocalNow.Date;

    private void Show()
    {
        ShowScreen();
        ShowTexts();
        GetItem(WatchButton)!.SetActive(_status == WatchStatus.CanWatch);
        GetItem(DisabledButton)!.SetActive(_status != WatchStatus.CanWatch);
        // Six values serve 0 to 5 videos: after 3 videos the light stands at 0.7. Min keeps a
        // larger saved count on the last value.
        _slider.Value = SliderValues[Math.Min(AdCount, _save.TVRewardCount)];
        // Turns the distance from the count into a status, relying on the numbers Off 0, Current 1
        // and On 2. With 2 videos seen, items 0 and 1 give 1 + 1 = On, item 2 gives 1 + 0 =
        // Current, and items 3 and 4 give 1 - 1 = Off.
        for (var i = 0; i < AdCount; i++)
            _items[i].Show((UITVRewardItemController.TVRewardItemStatus)(1 + Math.Sign(_save.TVRewardCount - i)));
        // This may be the very routine that called Refresh, which is why Refresh is the last thing
        // WaitForChange does.
        _poll?.Stop();
        _poll = StartRoutine(WaitForChange());
    }

    private void ShowScreen()
    {
        GetItem(Screen + "Test")!.SetActive(_status == WatchStatus.Loading);
        GetItem(Screen + "TheEnd")!.SetActive(_status == WatchStatus.Full);
        var film = GetItem(Screen + "Film")!;
        film.SetActive(_status == WatchStatus.CanWatch);
        if (_status != WatchStatus.CanWatch)
            return;
        var films = FilmScreen.Films(Stage);
        // The films repeat when there are fewer than videos: with 2 films and 3 videos seen, it is
        // the film at index 1.
        film.Get<FilmScreen>()!.Play(films[_save.TVRewardCount % films.Count], isMuted: true);
    }

    private void ShowTexts()
    {
        var (offer, text, button) = _status switch
        {
            WatchStatus.Loading => ("&key.UI_tv_loading", "&key.UI_tv_loading_text", "&key.UI_Daily_Ads_Task_Btn_Downloading"),
            WatchStatus.Full => ("&key.UI_tv_full", "&key.UI_tv_full_text", "&key.UI_Daily_Ads_Task_Btn_Finish"),
            _ => ("&key.UI_tv_offer", "&key.UI_tv_offer_text", "&key.UI_Daily_Ads_Task_Btn_Wtach"),
        };
        GetItem<Label>("Root/Offer")!.Text = offer;
        GetItem<Label>("Root/OfferText")!.Text = text;
        // Each of the two buttons has its own label, and this fills the one that Show makes
        // visible.
        GetItem<Label>((_status == WatchStatus.CanWatch ? WatchButton : DisabledButton) + "/NumberText")!.Text = button;
        GetItem("Root/Wait")!.SetActive(_status == WatchStatus.Loading);
        GetItem("Root/Timer")!.SetActive(_status == WatchStatus.Full);
        GetItem("Root/Count")!.SetActive(_status == WatchStatus.CanWatch);
        GetItem<Label>("Root/Count")!.Text =
            Texts.Get("&key.UI_tv_count", _save.TVRewardCount);
        ShowTimeLeft();
    }

    /// <summary>
    /// A full day less the time since midnight: at 22:30 that is 1.5 hours, or 5,400,000
    /// milliseconds.
    /// </summary>
    private void ShowTimeLeft() =>
        GetItem<Label>("Root/Timer/Text")!.Text = CommonUtils.FormatLongToTimeStr((long)(TimeSpan.FromDays(1) - TimeUtils.LocalNow.TimeOfDay).TotalMilliseconds);

    /// <summary>Looks once a second whether there is a video, or a new day.</summary>
    private IEnumerator<Wait?> WaitForChange()
    {
        // Ends on a new day or a new status. While a video can be watched, Analyse is not called,
        // so the offer stays until the day is over. The day is checked first, which leaves the
        // reset to Refresh.
        do
        {
            yield return Wait.Seconds(1);
            ShowTimeLeft();
        }
        while (IsToday(_save.TVRewardLastDay) && (_status == WatchStatus.CanWatch || Analyse() == _status));
        Refresh();
    }

    /// <summary>A video that goes on past midnight still counts for the day before.</summary>
    private void Watch()
    {
        // Keeps the routine from redrawing the window during the video. Refresh starts it again,
        // whether the video fails to start, ends without a reward or is celebrated.
        _poll?.Stop();
        // Taken before Pay raises the count, so the first video of a day is reported as 1.
        var number = $"{_save.TVRewardCount + 1}";
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DAILY_ADS_TASK_WATCH_BUTTON, number);
        // Shared by both callbacks: pay writes the amount and the end callback reads it when it
        // runs. It would still be 0 if the payment came later.
        var count = 0;
        if (_items[_save.TVRewardCount].BonusConfig is not { } bonus
            || !Manager<AdLogicManager>.Instance.TryShowRewardedVideo(
                Position,
                (isRewarded, _) => EndVideo(isRewarded, bonus, count),
                pay: () => count = Pay(bonus, number)))
        {
            Refresh();
        }
    }

    private int Pay(Bonus bonus, string number)
    {
        // Raised without a look at the date. If midnight has passed, the next Analyse sets it back
        // to 0.
        _save.TVRewardCount++;
        return VideoReward.Pay(bonus, Position, new ItemChangeReasonArgs(ItemChangeReason.DailyAdsTaskRewards, number));
    }

    private void EndVideo(bool isRewarded, Bonus bonus, int count)
    {
        if (!isRewarded)
        {
            // The window may have been closed during the video, and then there is nothing to
            // redraw.
            if (IsOpen)
                Refresh();
            return;
        }

        var notice = Manager<UIManager>.Instance.OpenCookingWindow("Common/Notice4", UIWindowType.PopupTip) as Notice4Controller;
        notice?.SetData(CommonUtils.GetRewardImage(bonus.Image), count, "&key.UI_take_your_reward_text", () => Celebrate(bonus, count));
    }

    private void Celebrate(Bonus bonus, int count)
    {
        // Flies even when the window is closed, as the prize was already paid and the effect does
        // not need the window.
        Manager<EffectManager>.Instance.FlyReward(bonus.Rewardid, count, Manager<UIManager>.Instance.Root.Transform.Position, SecondsOfFlight);
        if (!IsOpen)
            return;
        // Puts the light at its new place first; the tween below then replays the step towards it.
        // It may also reset the count after midnight, so the count is read afterwards.
        Refresh();
        _light?.Stop();
        // At 0 there is no earlier place to start from, and seen - 1 would fall outside the array.
        // After the first video the light moves from 0.09 to 0.26.
        if (_save.TVRewardCount is not (> 0 and var seen))
            return;
        _light = Stage.Tweens.Number(SliderValues[seen - 1], SliderValues[seen], seen == AdCount ? 0.1f : 0.5f, value => _slider.Value = value);
    }
}
