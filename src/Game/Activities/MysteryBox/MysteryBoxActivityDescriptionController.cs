/*
 * Shows how far the player has come with the box. On opening, the box and its latches are set by
 * the wins in a row, and ActivedBoost decides whether the boost that came out or the possible ones
 * are shown. Reading ActivedBoost is more than a look: once the streak is long enough, the model
 * may draw a boost and save it. The button only closes the window within a level, and elsewhere
 * leads on to play.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.States;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>The box, the wins that open it, and what may be in it or has come out of it.</summary>
public sealed class MysteryBoxActivityDescriptionController : EventWindow
{
    private const int MostWins = 3;
    private const int MostBoosts = 4;

    protected override ActivityEntityBaseModel Event => Box;

    private static MysteryBoxActivityModel Box => Manager<MysteryBoxActivityModel>.Instance;

    private static bool IsInLevel => Main.Game.IsInTinyGame();

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "HelpButton", static _ => Box.OpenHelp());
        BindEvent(Root + "Button", _ => OnClickButton());
    }

    protected override void OnOpenWindow()
    {
        var wins = Box.WinLevelContinuousAmount;
        GetItem(Root + "Box")!.Add<MysteryBoxView>().Show(wins);
        for (var win = 1; win <= MostWins; win++)
        {
            var latch = GetItem($"{Root}Wins/Win{win}")!;
            // Latches beyond the wins that the event asks for are hidden: with 2 needed and 1 won,
            // the first is open, the second closed and the third hidden.
            latch.SetActive(win <= Box.MinWinLevelAmount);
            latch.Find("Closed")!.SetActive(wins < win);
            latch.Find("Open")!.SetActive(wins >= win);
        }

        GetItem(Root + "Possible")!.SetActive(Box.ActivedBoost is null);
        GetItem(Root + "Yours")!.SetActive(Box.ActivedBoost is not null);
        if (Box.ActivedBoost is { } boost)
            ShowBoost(boost);
        else
            ShowBoosts();
        GetItem<Label>(Root + "Button/Text")!.Text = IsInLevel ? "&key.UI_help_done" : "&key.UI_button_play";
        ShowTime(Root + "Timer");
    }

    private void ShowBoost(BoostTypeEnum boost)
    {
        GetItem<Image>(Root + "Yours/Boost/Icon")!.Sprite = Stage.Assets.Sprite(MysteryBoxActivityModel.GetBoostPicture(boost), Name);
        GetItem<Label>(Root + "Yours/Name")!.Text = MysteryBoxActivityModel.GetBoostName(boost);
    }

    private void ShowBoosts()
    {
        var boosts = Box.PossibleBoosts;
        for (var place = 0; place < MostBoosts; place++)
        {
            var disc = GetItem($"{Root}Possible/Boosts/Boost{place + 1}")!;
            // Places without a boost are hidden, so an empty list hides them all; boosts after the
            // fourth are not shown.
            disc.SetActive(place < boosts.Count);
            if (place < boosts.Count)
                disc.Find("Icon")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(MysteryBoxActivityModel.GetBoostPicture((BoostTypeEnum)boosts[place]), Name);
        }
    }

    private void OnClickButton()
    {
        // Outside a level, FindLevelNewest runs in the callback given to Close, as part of the
        // report's text. Whoever removes the report removes that call too.
        if (IsInLevel)
            Close();
        else
            Close(static () => Box.Report(OpsEventAction.Play, $"{RestaurantUtils.FindLevelNewest()}"));
    }
}
