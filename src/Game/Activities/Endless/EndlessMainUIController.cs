using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Ranks;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data;
using Quillo.Game.UI;

namespace Quillo.Game.Activities.Endless;

/// <summary>The board of the endless evening: today's lunch tins, the player's place, and the way to the doors.</summary>
public sealed class EndlessMainUIController : EventWindow
{
    private const string Button = Root + "Button/";

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    private static LocalizationManager Texts => Manager<LocalizationManager>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "HelpButton", static _ => Evening.OpenWindow("EndlessHelp"));
        BindEvent(Root + "Button", _ => Close(static () => Evening.OpenWindow("EndlessStartUI")));
        BindEvent(Root + "Place/RanksButton", _ => OpenRanks());
        BindEvent(Root + "Talk", _ => EndTalk(), playSound: false);
        for (var box = 1; box <= EndlessActivityModel.Boxes; box++)
        {
            var number = box;
            BindEvent($"{Root}Tins/Tin{box}/OpenButton", _ => Take(number));
        }
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        ShowTime(Root + "Timer");
        Manager<SecondClock>.Instance.Follow(Object, ShowPrice);
        Reload();
        GetItem(Root + "Talk")!.SetActive(Evening.IsTalkDue);
        Manager<RankingModel>.Instance.RequestActivityRankingListFromServer(Evening.ActivityId, _ => ShowPlace());
        if (!Evening.IsBackFromLevel)
            return;
        Evening.IsBackFromLevel = false;
        OpenRanks();
    }

    /// <summary>Comes back from the ranks or from the store.</summary>
    protected override void OnReloadWindow() => Reload();

    private void Reload()
    {
        GetItem<Label>(Root + "Today/Score")!.Text = $"{Evening.TodayScore:N0}";
        for (var box = 1; box <= EndlessActivityModel.Boxes; box++)
            ShowTin(GetItem($"{Root}Tins/Tin{box}")!, box);
        ShowPlace();
    }

    private static void ShowTin(SceneObject cell, int box)
    {
        var isTaken = Evening.IsBoxTaken(box);
        var isFull = Evening.CanClaimDailyBox(box);
        var goal = Evening.Config!.GetDailyRewardScore(box);
        cell.Find("Tin")!.Get<Image>()!.Sprite =
            Engine.Stage.Current.Assets.Sprite($"EndlessModeAtlas/tin-{box}{(isTaken ? "-open" : isFull ? "-ready" : "")}", nameof(EndlessMainUIController));
        cell.Find("Done")!.SetActive(isTaken);
        cell.Find("Enjoy")!.SetActive(isTaken);
        cell.Find("OpenButton")!.SetActive(isFull);
        cell.Find("Bar")!.SetActive(!isTaken && !isFull);
        cell.Find("Bar")!.Get<ProgressBar>()!.Value = Math.Min(1, (float)Evening.TodayScore / goal);
        cell.Find("Bar/Text")!.Get<Label>()!.Text = $"{Evening.TodayScore:N0}/{goal:N0}";
    }

    private void ShowPlace()
    {
        if (!IsDestroyed)
            GetItem<Label>(Root + "Place/Rank")!.Text = Evening.GetMyRankNum() is < 1000 and var rank ? $"{rank}" : "999+";
    }

    /// <summary>Free evenings are used first, and come back by and by.</summary>
    private void ShowPrice()
    {
        var free = EndlessActivityEnergyModel.EnergyNumber;
        GetItem(Button + "Free")!.SetActive(free > 0);
        GetItem(Button + "Paid")!.SetActive(free < 1);
        GetItem(Button + "Dot")!.SetActive(free > 0);
        GetItem<Label>(Button + "Dot/Number")!.Text = $"{free}";
        GetItem<Label>(Button + "Paid/Price")!.Text = $"{Evening.Config!.BuyDiamond}";
        GetItem(Root + "FreeAgain")!.SetActive(free < 1);
        GetItem<Label>(Root + "FreeAgain/Text")!.Text = Texts.GetLocalizedStringWithFormat(
            "&key.UI_evening_free_again", CommonUtils.FormatLongToTimeStr(EndlessActivityEnergyModel.LeftAutoAddEnergyTime));
    }

    private void Take(int box)
    {
        if (Evening.GetDailyBoxReward(box) is not { Count: > 0 } rewards)
            return;
        Evening.OpenWindow("EndlessAward", rewards, box);
        Reload();
    }

    private void OpenRanks() => RankingListController.Open(Evening);

    private void EndTalk()
    {
        Evening.EndTalk();
        GetItem(Root + "Talk")!.SetActive(false);
    }
}
