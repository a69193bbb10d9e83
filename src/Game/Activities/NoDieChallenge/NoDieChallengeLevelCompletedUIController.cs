/*
 * Closes the books on a won trail level and leads the player on. Open makes the window and Init
 * does the work: it sends the result, concludes the level, looks up the level's egg and lets the
 * course jump. The button and going back both end in OnClickPlay, which goes to the map, by way of
 * the reward window if the egg can be opened.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level;
using Quillo.Game.Level.Windows;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>A level of the trail is won: the player is a dot nearer to the egg, or opens it.</summary>
public sealed class NoDieChallengeLevelCompletedUIController : EventWindow
{
    private NoDieChallengeEggModel? _egg;

    protected override ActivityEntityBaseModel Event => Trail;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    public static void Open(LevelCollection level) => (Trail.OpenWindow("NoDieChallengeLevelCompletedUI") as NoDieChallengeLevelCompletedUIController)?.Init(level);

    public override bool OnBack()
    {
        OnClickPlay();
        return true;
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        BindEvent(Root + "Button", _ => OnClickPlay());
    }

    private void Init(LevelCollection level)
    {
        level.LevelResult.SendEvent(isFromQuit: false);
        LevelExit.Conclude(level, isWon: true);
        TapShield.Raise(this);
        // Stays null for an unknown level or one without an egg; OnClickPlay then goes straight to
        // the map.
        _egg = Trail.GetChallengeLevelModel(level.ActivityLevelId)?.RewardEggModel;
        var course = GetItem(Root + "Course")!.Add<NoDieChallengeCourseController>();
        course.Init(level.ActivityLevelId);
        course.Jump();
        var missing = Trail.GetLevelsBehind(level.ActivityLevelId);
        // The count is taken once, but IsActivityOpened is asked anew on every call, so the text
        // can change while the window is open. With 0 missing, the egg's text wins even over a
        // closed trail.
        Manager<SecondClock>.Instance.Follow(Object, () => GetItem<Label>(Root + "Board/Text")!.Text =
            missing == 0 ? "&key.UI_trail_egg_won"
            : Trail.IsActivityOpened ? Texts.Count(missing, "&key.UI_trail_one_more", "&key.UI_trail_more")
            : "&key.UI_activity_over");
    }

    private void OnClickPlay()
    {
        LevelExit.Remember(isWon: true);
        Close(() =>
        {
            if (_egg is { State: ChallengeEggState.CanOpen })
                NoDieChallengeRewardController.Open(_egg, isAuto: true, taken: GoToMap);
            else
                GoToMap();
        });
    }

    private static void GoToMap() => Trail.GoOn(recommendLevel: true);
}
