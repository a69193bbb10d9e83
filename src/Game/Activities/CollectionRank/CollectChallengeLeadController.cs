/*
 * Tells the player their place at the end of the race and lets them claim its chest. OnOpenWindow
 * chooses between two looks by whether the place pays: with a chest there is a button, without one
 * the window closes itself after a few seconds. The button claims through the race model, and
 * CollectChallengeFinalRewardController then follows this window.
 */
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The race is over: tells the player's place, and gives them its chest.</summary>
public sealed class CollectChallengeLeadController : EventWindow
{
    /// <summary>There is nothing to do for who gets no chest.</summary>
    private const float SecondsWithoutChest = 5;

    protected override ActivityEntityBaseModel Event => Race;

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => OnClickOpen());
    }

    protected override void OnOpenWindow()
    {
        // Ties go to the neighbours: with three of them at or above the player's score, the place
        // is 4.
        var rank = Race.GetMyRank();
        var hasChest = Race.GetRankRewardString(rank).Length > 0;
        GetItem<Label>(Root + "Bubble/Text")!.Text = hasChest
            ? Texts.Get("&key.UI_collect_challenge_reward", rank)
            : "&key.UI_collect_challenge_noreward";
        GetItem(Root + "Button")!.SetActive(hasChest);
        GetItem(Root + "Chest")!.SetActive(hasChest);
        GetItem(Root + "Empty")!.SetActive(!hasChest);
        var medal = CollectionRankActivityModel.GetRankImage(rank);
        GetItem(Root + "Chest/Medal")!.SetActive(medal is not null);
        GetItem<Image>(Root + "Chest/Medal")!.Sprite = medal;
        GetItem<Image>(Root + "Chest/Box")!.Sprite = CollectionRankActivityModel.GetRankRewardBoxImage(rank);
        if (!hasChest)
            Object.After(SecondsWithoutChest, Close);
    }

    private void OnClickOpen()
    {
        var rank = Race.GetMyRank();
        // The claim fails when the place pays nothing or its chest was already taken, so a second
        // tap pays nothing more.
        if (!Race.ClameRankReward())
        {
            Close();
            return;
        }

        // The callback is read before closing and handed on to the reward window, so that what
        // waits for it can follow the chest.
        var closed = Closed;
        Close(() =>
        {
            if (CollectChallengeFinalRewardController.Open(rank) is { } window)
                window.Closed = closed;
        });
    }
}
