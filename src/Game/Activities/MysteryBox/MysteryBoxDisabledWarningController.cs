using Quillo.Engine.Text;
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
        var missing = Box.MinWinLevelAmount - wins;
        GetItem(Root + "Box")!.Add<MysteryBoxView>().Show(wins);
        for (var win = 1; win <= MostWins; win++)
        {
            GetItem($"{Root}Wins/Win{win}/Closed")!.SetActive(wins < win);
            GetItem($"{Root}Wins/Win{win}/Open")!.SetActive(wins >= win);
        }

        GetItem<Label>(Root + "Board/Text")!.Text =
            $"{Texts.Count(wins, "&key.UI_event_streak_lost_one", "&key.UI_event_streak_lost")}\n{Texts.Count(missing, "&key.UI_mysterybox_one", "&key.UI_mysterybox_more")}";
    }
}
