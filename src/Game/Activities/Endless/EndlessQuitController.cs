/*
 * Warns a player who is about to leave an evening, by naming the next lunch tin and the points
 * still missing. Open prepares the window with the ways to stay and to leave, and then has Show
 * fill in the score. Leaving leads to the window of the completed level. The music stops on
 * opening and goes on when the window closes.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.Endless;

/// <summary>Shows how little is missing to the next lunch tin, before the player closes the doors.</summary>
public sealed class EndlessQuitController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    /// <param name="level">The evening.</param>
    /// <param name="stay">The player would rather go on; null when the window behind this one takes care of it.</param>
    public static void Open(LevelCollection level, Action? stay)
    {
        Evening.Report(OpsEventAction.QuitPopup, $"{level.ActivityLevelId}");
        // If no window opens, the player leaves at once, so that the wish to quit is never lost.
        if (Evening.OpenWindow<EndlessQuitController>(window => window.Prepare(stay, () => Leave(level), level, "")) is { } window)
            window.Show(level.LevelResult.CurrentScore);
        else
            Leave(level);
    }

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Manager<AudioManager>.Instance.StopAllMusic();
    }

    protected override void OnCloseWindow(bool destroy) => Manager<AudioManager>.Instance.PlayMusic(GameHelper.GetGameBgmPathByMapId(Level.MapId), goesOn: true);

    private static void Leave(LevelCollection level) => EndlessLevelCompletedUIController.Open(level);

    private void Show(int score)
    {
        // Picks the first tin that is neither taken nor reached by this score. Tins count from 1,
        // so the default 0 can mean that none is left. With goals of 100, 300 and 600 and a score
        // of 350, tin 3 is picked and 250 points are missing.
        var box = Enumerable.Range(1, EndlessActivityModel.Boxes).FirstOrDefault(box => !Evening.IsBoxTaken(box) && score < Evening.Config!.GetDailyRewardScore(box));
        GetItem(Root + "Missing")!.SetActive(box > 0);
        if (box == 0)
        {
            GetItem<Label>(Root + "Board/Text")!.Text = "&key.UI_endless_fail_tips_highrank";
            return;
        }

        var goal = Evening.Config!.GetDailyRewardScore(box);
        GetItem<Image>(Root + "Missing/Tin")!.Sprite = Stage.Assets.Sprite($"EndlessModeAtlas/tin-{box}", nameof(EndlessQuitController));
        // The tin was picked because the score is below its goal, so the share needs no upper
        // limit here.
        GetItem<ProgressBar>(Root + "Missing/Bar")!.JumpTo((float)score / goal);
        GetItem<Label>(Root + "Missing/Bar/Text")!.Text = $"{Utils.FormatNumber(score)}/{Utils.FormatNumber(goal)}";
        GetItem<Label>(Root + "Board/Text")!.Text =
            Texts.Get("&key.UI_endless_fail_tips", Utils.FormatNumber(goal - score));
    }
}
