/*
 * Shows the penguin's tower and three marks for the wins in a row, and plays what has changed
 * since the player last saw them. OnOpenWindow starts ShowTower, which draws the old state, lets
 * the tower fall if the streak broke, and then drops a plate for each new win. PlateTower moves
 * the plates while ShowMarks keeps the rows and the text in step with it.
 */
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.States;
using Quillo.Game.World;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>The tower, and the wins that bring the boosts.</summary>
public sealed class WinStreakActivityDescriptionController : EventWindow
{
    private const int MostMarks = 3;
    private const float SecondsUntilChange = 0.5f;

    protected override ActivityEntityBaseModel Event => Streak;

    private static WinStreakActivityModel Streak => Manager<WinStreakActivityModel>.Instance;

    private static bool IsInLevel => Main.Game.IsInTinyGame();

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "HelpButton", static _ => Streak.OpenHelp());
        BindEvent(Root + "Button", _ => OnClickButton());
    }

    protected override void OnOpenWindow()
    {
        GetItem<Label>(Root + "Button/Text")!.Text = IsInLevel ? "&key.UI_help_done" : LevelRoad.PlayText;
        ShowTime(Root + "Timer");
        StartRoutine(ShowTower());
    }

    /// <summary>The tower is as the player knows it; then they see what has changed since.</summary>
    private IEnumerator<Wait?> ShowTower()
    {
        var (before, now) = (Streak.SeenWins, Streak.WinLevelContinuousAmount);
        // Stored before anything plays, so closing the window early does not bring the same change
        // back next time.
        Streak.SeenWins = now;
        var tower = GetItem(Root + "Tower")!.Add<PlateTower>();
        tower.Show(before);
        ShowMarks(before);
        if (before == now)
            yield break;
        yield return Wait.Seconds(SecondsUntilChange);
        if (now < before)
        {
            yield return Wait.For(StartRoutine(tower.Fall()));
            // The rebuilding starts from nothing: with 3 seen and 1 now, the tower falls and then
            // gets one plate.
            before = 0;
            ShowMarks(before);
        }

        var goal = Streak.MinWinLevelAmount;
        // Wins beyond the goal add no plate: with a goal of 5, going from 2 to 7 plays wins 3, 4
        // and 5.
        for (var wins = before + 1; wins <= Math.Min(now, goal); wins++)
        {
            yield return Wait.For(StartRoutine(tower.Drop(wins)));
            ShowMarks(wins);
        }

        // Confetti is for reaching the goal just now, not for a tower already seen complete. After
        // a fall, before is 0, so it can come again.
        if (before >= goal || now < goal)
            yield break;
        GetItem(Root + "Confetti")!.SetActive(true);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);
    }

    private void ShowMarks(int wins)
    {
        var goal = Streak.MinWinLevelAmount;
        for (var mark = 1; mark <= MostMarks; mark++)
        {
            // The last mark is that of the boosts, however many wins they take.
            var needed = mark == MostMarks ? goal : mark;
            var row = GetItem($"{Root}Marks/Level_{mark}")!;
            // With a goal of 2, rows 1 and 3 stay and row 2 hides, since the last row already asks
            // for 2.
            row.SetActive(mark == MostMarks || mark < goal);
            row.Find("LevelWinState")!.SetActive(wins >= needed);
            row.Find("LevelCurrentState")!.SetActive(wins == needed - 1);
            row.Find("Plates")!.Alpha = wins >= needed ? 1 : 0.4f;
            row.Find("Text")!.Get<Label>()!.Text = Texts.Count(needed, "&key.UI_winstreak_win", "&key.UI_winstreak_wins");
        }

        Streak.ShowBoosts(GetItem($"{Root}Marks/Level_{MostMarks}/Boosts")!);
        GetItem<Label>(Root + "Text")!.Text = wins >= goal
            ? "&key.UI_winstreak_free"
            : Texts.Count(goal - wins, "&key.UI_winstreak_one", "&key.UI_winstreak_more");
    }

    private void OnClickButton()
    {
        if (IsInLevel)
            Close();
        else
            Close(static () => CookingDataUtils.OpenCookingStart(-1));
    }
}
