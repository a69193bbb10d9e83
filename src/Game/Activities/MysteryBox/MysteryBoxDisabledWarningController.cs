/*
 * Shows a streak that has not opened the box yet: the box and its latches are drawn from the wins
 * so far, and the text from those still missing.
 */
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>Another win would bring the box closer to opening.</summary>
public sealed class MysteryBoxDisabledWarningController : EventWarningWindow
{
    private const int MostWins = 3;

    protected override ActivityEntityBaseModel Event => Box;

    private static MysteryBoxActivityModel Box => Manager<MysteryBoxActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var wins = Box.WinLevelContinuousAmount;
        GetItem(Root + "Box")!.Add<MysteryBoxView>().Show(wins);
        for (var win = 1; win <= MostWins; win++)
        {
            // With 1 win, the first latch is open and the other two are closed.
            GetItem($"{Root}Wins/Win{win}/Closed")!.SetActive(wins < win);
            GetItem($"{Root}Wins/Win{win}/Open")!.SetActive(wins >= win);
        }

        // With 3 wins needed and 1 won, the count is 2.
        ShowLosses(Texts.Count(Box.MinWinLevelAmount - wins, "&key.UI_mysterybox_one", "&key.UI_mysterybox_more"));
    }
}
