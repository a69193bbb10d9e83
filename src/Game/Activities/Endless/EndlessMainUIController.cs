/*
 * Draws the board of the day: the score, the lunch tins with their progress, the player's rank and
 * the price of the next evening. Opening draws it at once, requests fresh ranks and, after a short
 * delay, runs Welcome, which deals with claimable tins before it comes to the ranks. Meanwhile the
 * clock calls OnSecond, which keeps the price current and redraws the rest when the day number
 * changes. ShowRanks has to be set before Welcome runs, which uses it up.
 */
using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Popups.Settings;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Social;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Endless;

/// <summary>
/// The board of the endless evening: today's lunch tins, the player's place, and the way to the doors. It is opened with
/// whether the player wants to see the ranks.
/// </summary>
public sealed class EndlessMainUIController : EventWindow
{
    private const string Button = Root + "Button/";
    private const float SecondsBeforeTins = 0.4f;
    private const float MoonClimbs = 64;
    private const float MoonSeconds = 1.2f;

    /// <summary>
    /// The day number the board was last drawn for. OnSecond compares it with the current one to
    /// notice a new day, so it is set before the clock is followed.
    /// </summary>
    private int _day;

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    /// <summary>The player wants to see how they have done.</summary>
    public bool ShowRanks { get; set; }

    /// <summary>Behind it there is only the street: the player is asked whether to leave the game.</summary>
    public override bool OnBack() => false;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close(EndlessActivityModel.GoHome));
        BindEvent("SetButton", static _ => SetController.Open());
        BindEvent(Root + "HelpButton", static _ => Evening.OpenWindow("EndlessHelp"));
        // The start window is handed to Close instead of being opened beside the board. When that
        // window closes it opens the board again, so the two take turns.
        BindEvent(Root + "Button", _ => Open(() => Close(static () => Evening.OpenWindow("EndlessStartUI"))));
        BindEvent(Root + "Place/RanksButton", static _ => Open(static () => RankingListController.Open(Evening, isAuto: false)));
        for (var box = 1; box <= EndlessActivityModel.Boxes; box++)
        {
            // The closures of a for loop share its variable. Without this copy, a tap on whichever
            // tin would ask for box Boxes + 1, the value left when the loop ends.
            var number = box;
            BindEvent($"{Root}Tins/Tin{box}/Look", tin => ShowContent(number, tin));
        }
    }

    protected override void OnOpenWindow()
    {
        ShowTime(Root + "Timer");
        Manager<FacebookPicMgr>.Instance.ShowOwn(GetItem(Root + "Place/Head")!);
        _day = Evening.GetDayNum();
        Manager<SecondClock>.Instance.Follow(Object, OnSecond);
        Reload();
        // The board already shows the rank known so far. The answer only draws the place again,
        // whether the request went well or not.
        Evening.RequestRanks(_ => ShowPlace());
        Object.After(SecondsBeforeTins, Welcome);
    }

    /// <summary>Comes back from the ranks or from the store.</summary>
    protected override void OnReloadWindow() => Reload();

    protected override void OnEventEnded() => TellEnd(EndlessActivityModel.GoHome);

    /// <summary>The tins that the day has filled spring open. Then the ranks tell where the evening has led.</summary>
    private void Welcome()
    {
        // OpenTins comes before the look at ShowRanks, so rewards go first. If it opens a window,
        // Welcome returns here and is called again when that window closes; ShowRanks is still set
        // then, so the ranks are only put off.
        if (IsDestroyed || OpenTins() || !ShowRanks)
            return;
        // Cleared before the list opens, so that a later Welcome doesn't open it again.
        ShowRanks = false;
        RankingListController.Open(Evening, isAuto: true);
    }

    /// <summary>
    /// Tells whether a reward window has opened. False covers both no claimable tin and a window
    /// that could not open, and in either case Welcome goes on to the ranks.
    /// </summary>
    private bool OpenTins()
    {
        var boxes = Enumerable.Range(1, EndlessActivityModel.Boxes).Where(Evening.CanClaimDailyBox).ToList();
        if (boxes.Count == 0)
            return false;
        // Rewards of several tins are added up by id: (5, 2) and (7, 1) from one tin with (5, 3)
        // from another become (5, 5) and (7, 1).
        IReadOnlyList<(int Id, int Count)> rewards =
        [
            .. boxes.SelectMany(Evening.GetDailyBoxReward).GroupBy(static reward => reward.Id, static reward => reward.Count).Select(static same => (same.Key, same.Sum())),
        ];
        foreach (var box in boxes)
            Evening.Report(OpsEventAction.PopReward, $"{box}", isAuto: true);
        if (EndlessDailyBoxController.Open(rewards, boxes) is not { } window)
            return false;
        Reload();
        // Closing the rewards looks for claimable tins once more. The chain ends when OpenTins
        // returns false.
        window.Closed = Welcome;
        return true;
    }

    /// <summary>With a new day, the tins are empty again.</summary>
    private void OnSecond()
    {
        // Kept apart from Reload, because free evenings and their countdown change with time,
        // while Reload would also set the moon moving again.
        ShowPrice();
        if (_day == Evening.GetDayNum())
            return;
        _day = Evening.GetDayNum();
        Reload();
    }

    private void Reload()
    {
        GetItem<Label>(Root + "Today/Score")!.Text = Utils.FormatNumber(Evening.TodayScore);
        // The moon rises with the share of DailyReward3Score that is reached, at most the whole
        // way. With a goal of 2000, a score of 500 lifts it to 16 of 64, and 3000 leaves it at 64.
        var height = MoonClimbs * Math.Min(1, (float)Evening.TodayScore / Evening.Config!.DailyReward3Score);
        GetItem(Root + "Moon/Rise")!.Transform.MoveAnchoredTo(new Vector2(0, height), MoonSeconds);
        for (var box = 1; box <= EndlessActivityModel.Boxes; box++)
            ShowTin(GetItem($"{Root}Tins/Tin{box}")!, box);
        ShowPlace();
    }

    private static void ShowTin(SceneObject cell, int box)
    {
        // A tin is taken, full or still filling. Taken wins over full in the choice of the
        // picture, and the bar shows only when neither holds.
        var isTaken = Evening.IsBoxTaken(box);
        var isFull = Evening.CanClaimDailyBox(box);
        var goal = Evening.Config!.GetDailyRewardScore(box);
        cell.Find("Look/Tin")!.Get<Image>()!.Sprite =
            Engine.Stage.Current.Assets.Sprite($"EndlessModeAtlas/tin-{box}{(isTaken ? "-open" : isFull ? "-ready" : "")}", nameof(EndlessMainUIController));
        cell.Find("Done")!.SetActive(isTaken);
        cell.Find("Enjoy")!.SetActive(isTaken);
        cell.Find("Bar")!.SetActive(!isTaken && !isFull);
        cell.Find("Bar")!.Get<ProgressBar>()!.Value = Math.Min(1, (float)Evening.TodayScore / goal);
        cell.Find("Bar/Text")!.Get<Label>()!.Text = $"{Utils.FormatNumber(Evening.TodayScore)}/{Utils.FormatNumber(goal)}";
    }

    private void ShowPlace()
    {
        // The answer to the rank request may arrive after the window is gone, hence the check.
        // Rank 999 is written out, and 1000 becomes "999+".
        if (!IsDestroyed)
            GetItem<Label>(Root + "Place/Rank")!.Text = Evening.GetMyRankNum() is < 1000 and var rank ? $"{rank}" : "999+";
    }

    /// <summary>Free evenings are used first, and come back by and by.</summary>
    private void ShowPrice()
    {
        // With 2 free evenings the free label and a dot with "2" show. With 0 the paid label shows
        // instead, and the countdown too while the event is open.
        GetItem(Root + "Button")!.SetActive(Evening.IsActivityOpened);
        var free = EndlessActivityEnergyModel.EnergyNumber;
        GetItem(Button + "Free")!.SetActive(free > 0);
        GetItem(Button + "Paid")!.SetActive(free < 1);
        GetItem(Button + "Dot")!.SetActive(free > 0);
        GetItem<Label>(Button + "Dot/Number")!.Text = $"{free}";
        GetItem<Label>(Button + "Paid/Price")!.Text = $"{Evening.Config!.BuyDiamond}";
        GetItem(Root + "FreeAgain")!.SetActive(free < 1 && Evening.IsActivityOpened);
        GetItem<Label>(Root + "FreeAgain/Text")!.Text = Texts.Get(
            "&key.UI_evening_free_again", CommonUtils.FormatLongToTimeStr(EndlessActivityEnergyModel.LeftAutoAddEnergyTime));
    }

    private static void ShowContent(int box, SceneObject tin)
    {
        // A taken tin brings up a notice in place of its rewards, and is not reported as viewed.
        if (Evening.IsBoxTaken(box))
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_dailytask_common_desc_refresh_text", HasCloseButton = false });
            return;
        }

        Evening.Report(OpsEventAction.ViewReward, $"{box}");
        (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) as TipRewardController)?.ShowTipMsg(Evening.Config!.GetDailyReward(box), tin);
    }

    /// <summary>
    /// Runs the next step only if TellWhenOver returns false, so the buttons for playing and for
    /// the ranks do nothing more once the event is over.
    /// </summary>
    private static void Open(Action next)
    {
        if (!Evening.TellWhenOver())
            next();
    }
}
