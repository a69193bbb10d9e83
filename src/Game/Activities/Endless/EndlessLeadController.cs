/*
 * Tells the player the final place once the server has answered, and pays the chest for it.
 * Opening hides the button and chest and asks for the ranks; the answer then leads to a chest, to
 * a farewell without a prize, or to a notice that there is no connection. The button settles the
 * reward through the model and, if there is one, hands over to the award window and then to the
 * share window for the best three.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.Endless;

/// <summary>The event is over: tells the player's place, and gives what it has earned.</summary>
public sealed class EndlessLeadController : EventWindow
{
    private const int LastPaidRank = 100;
    private const int MaxRewardShardRankNum = 3;

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => OnClickOpen());
    }

    /// <summary>Only the server knows the final place; until it answers, nothing can be opened.</summary>
    protected override void OnOpenWindow()
    {
        GetItem(Root + "Button")!.SetActive(false);
        GetItem(Root + "Chest")!.SetActive(false);
        Say("&key.UI_evening_counting");
        Evening.Report(OpsEventAction.PopEventEnd);
        Evening.RequestRanks(OnCounted);
    }

    private void OnCounted(bool isAnswered)
    {
        // The answer can arrive after the player has closed the window, when its items must no
        // longer be touched.
        if (IsDestroyed)
            return;
        ShowPodium();
        if (!isAnswered)
        {
            Say("&key.UI_no_internet_tips");
            return;
        }

        GetItem(Root + "Button")!.SetActive(true);
        // Without a place the model returns 9999, which falls into the branch without a prize.
        // Place 100 still gets a chest, 101 does not.
        if (Evening.GetMyRankNum() is <= LastPaidRank and var rank)
            ShowChest(rank);
        else
            EndWithoutPrize();
    }

    private void Say(string words) => GetItem<Label>(Root + "Bubble/Text")!.Text = words;

    private void ShowPodium()
    {
        for (var place = 1; place <= 3; place++)
        {
            var podium = GetItem($"{Root}Podium/Place{place}")!;
            RankingListController.ShowOnPodium(podium, place);
            podium.Find("Name")!.SetActive(false);
            podium.Find("Score")!.SetActive(false);
        }

        // Where nobody stands, the moon shines for the next evening.
        GetItem(Root + "Empty")!.SetActive(GetItem(Root + "Podium")!.Children.All(static place => !place.ActiveSelf));
    }

    private void ShowChest(int rank)
    {
        Say(Texts.Get("&key.UI_endless_finish_reward", rank));
        // ShowPodium may just have switched this on for an empty podium, so it is hidden again to
        // make room for the chest.
        GetItem(Root + "Empty")!.SetActive(false);
        GetItem(Root + "Chest")!.SetActive(true);
        GetItem<Image>(Root + "Chest/Box")!.Sprite = EndlessActivityModel.ChestOf(rank);
        GetItem(Root + "Chest/Medal")!.SetActive(rank <= MaxRewardShardRankNum);
        GetItem<Image>(Root + "Chest/Medal")!.Sprite = EndlessActivityModel.MedalOf(rank);
    }

    /// <summary>There is nothing to come back for.</summary>
    private void EndWithoutPrize()
    {
        Say("&key.UI_endless_finish_noreward");
        GetItem<Label>(Root + "Button/Text")!.Text = "&key.UI_help_done";
        // Pays nothing at this rank, but marks the final reward as settled, which ends the reward
        // phase for this player. The button then gets an empty list and only closes the window.
        Evening.GetRankReward();
    }

    private void OnClickOpen()
    {
        // The first call grants the reward and marks it as taken; a second one returns an empty
        // list, so a repeated tap can't pay twice.
        var rewards = Evening.GetRankReward();
        if (rewards.Count == 0)
        {
            Close();
            return;
        }

        Evening.Report(OpsEventAction.PopFinalReward);
        // Rank and callback are read before closing, because the award and share windows that
        // follow need them. Whoever waits for this window is told after the last of them.
        var (rank, closed) = (Evening.GetMyRankNum(), Closed);
        Close(() =>
        {
            if (EndlessAwardController.Open(rewards, rank) is { } award)
                award.Closed = () => OfferShare(rank, closed);
        });
    }

    /// <summary>The best three may tell others.</summary>
    private static void OfferShare(int rank, Action? closed)
    {
        // From place 4 on, or when the share window does not open, the callback runs at once so
        // that the waiting sequence goes on.
        if (rank <= MaxRewardShardRankNum && EndlessShareController.Open(rank) is { } share)
            share.Closed = closed;
        else
            closed?.Invoke();
    }
}
