/*
 * Tells the player why a trail level was lost and sends the chick back. Init fills in the reason
 * and the rules, plays the run back and concludes the level. The fall to the checkpoint itself
 * waits for OnClickLeave, which both buttons and going back share, and which then leads on to the
 * map.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level;
using Quillo.Game.Level.Windows;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>A level of the trail is lost: the chick runs back to the flag.</summary>
public sealed class NoDieChallengeLevelFailedUIController : EventWindow
{
    private LevelCollection _level = null!;

    protected override ActivityEntityBaseModel Event => Trail;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    public static void Open(LevelCollection level) => (Trail.OpenWindow("NoDieChallengeLevelFailedUI") as NoDieChallengeLevelFailedUIController)?.Init(level);

    public override bool OnBack()
    {
        OnClickLeave();
        return true;
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        BindEvent(Root + "Close", _ => OnClickLeave());
        BindEvent(Root + "Button", _ => OnClickLeave());
    }

    private void Init(LevelCollection level)
    {
        // Has to come before the clock is given ShowWayBack, which reads the level from this
        // field.
        _level = level;
        GetItem<Label>(Root + "Title/Ribbon/Text")!.Text = NoDieChallengeStartUIController.TitleOf(level.ActivityLevelId);
        GetItem<Label>(Root + "Reason")!.Text = GoalView.ReasonOf(level.LevelResult);
        LostRules.Show(GetItem(Root + "Rules")!, level);
        Manager<SecondClock>.Instance.Follow(Object, ShowWayBack);
        var course = GetItem(Root + "Course")!.Add<NoDieChallengeCourseController>();
        course.Init(level.ActivityLevelId);
        course.RunBack();
        LevelExit.Conclude(level, isWon: false);
        TapShield.Raise(this);
    }

    /// <summary>Once the trail is closed, nobody begins anew at the flag.</summary>
    private void ShowWayBack()
    {
        // Asked on each call, since the trail may close while the window is open. The board then
        // changes from the checkpoint to the end of the event, and the button to a plain OK.
        if (Trail.IsActivityOpened)
        {
            GetItem<Label>(Root + "Board/Text")!.Text = Texts.Get("&key.UI_trail_back", $"{Trail.GetCheckPoint(_level.ActivityLevelId)}");
            return;
        }

        ShowEnd(GetItem<Label>(Root + "Board/Text")!, GetItem(Root + "Board/Cheer")!);
        GetItem<Label>(Root + "Button/Text")!.Text = "&key.UI_button_ok";
    }

    private void OnClickLeave()
    {
        // The progress is set back before GoOn is reached, so that a map opened from there
        // refreshes its dots and flag from the lower level.
        Trail.ForceBackToCheckPoint(_level.ActivityLevelId);
        Trail.Report(OpsEventAction.QuitYes, $"{_level.ActivityLevelId}");
        LevelExit.Remember(isWon: false);
        // Not a quit: the level was played until it was lost. Leaving from the pause sends true
        // instead.
        _level.LevelResult.SendEvent(isFromQuit: false);
        Close(static () => Trail.GoOn(recommendLevel: false));
    }
}
