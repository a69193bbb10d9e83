/*
 * Prepares a trail level: it shows the course, targets and boosts, then starts the level. Open
 * turns the player away with a notice if the trail is closed, otherwise Show hands the level to a
 * new window. OnOpenWindow fills it and OnReloadWindow refreshes targets and boosts. OnClickPlay
 * checks the trail and the tickets again before it starts to play.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Preparation;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>What a level of the trail asks for, and what the player takes along.</summary>
public sealed class NoDieChallengeStartUIController : EventWindow
{
    private NoDieChallengeLevelModel _level = null!;
    private LevelTargets _targets = null!;
    private LevelBoosts _boosts = null!;

    protected override ActivityEntityBaseModel Event => Trail;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    /// <summary>Once the trail is closed, the player reads that instead.</summary>
    public static void Open(NoDieChallengeLevelModel level)
    {
        if (Trail.IsActivityOpened)
            Show(level);
        else
            TellThatEventEnded();
    }

    /// <summary>
    /// Does not ask whether the trail is open; Open does that first. The level is set in the
    /// callback, as OnOpenWindow reads it.
    /// </summary>
    internal static void Show(NoDieChallengeLevelModel level) => Trail.OpenWindow<NoDieChallengeStartUIController>(window => window._level = level);

    /// <summary>Only an egg that can be opened still waits for the player.</summary>
    public static void TellThatEventEnded() => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = Trail.HasUnCollectedReward() ? "&key.UI_activity_ended_notice" : "&key.UI_activity_over",
    });

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => OnClickPlay());
        _targets = new LevelTargets(GetItem("Root")!);
        _boosts = new LevelBoosts(GetItem(Root + "Boost")!);
    }

    protected override void OnOpenWindow()
    {
        GetItem<Label>(Root + "Title/Ribbon/Text")!.Text = TitleOf(_level.LevelId);
        GetItem(Root + "Course")!.Add<NoDieChallengeCourseController>().Init(_level.LevelId);
        // The first filling takes the same path as a later reload, so both show the same things.
        OnReloadWindow();
        LeaveWithEvent();
    }

    /// <summary>The player may have bought boosts.</summary>
    protected override void OnReloadWindow()
    {
        // Without rules for this level, targets and boosts are left as they are.
        if (Trail.GetRules(_level.LevelCfg) is not { } rules)
            return;
        // Built afresh on each reload from the current rules, then shared by targets and boosts.
        var model = new LevelStartModel(new LevelModel(rules), LevelStartModelType.Challenge);
        _targets.Refresh(model);
        _boosts.Refresh(model);
    }

    internal static string TitleOf(int levelId) => Texts.Get("&key.UI_levelstart_level_empty") + levelId;

    private void OnClickPlay()
    {
        // The trail may have closed since the window was opened. This comes before the ticket
        // check, so nobody is sent to buy tickets for a closed trail.
        if (!Trail.IsActivityOpened)
        {
            Close(TellThatEventEnded);
            return;
        }

        if (Manager<NoDieChallengeEnergyModel>.Instance.IsEnergyEmpty)
        {
            // This window is not closed, so the player can press play again after buying.
            Trail.OpenWindow("NoDieChallengeBuyEnergy");
            return;
        }

        IsPlaying = true;
        // Keeps a second tap from starting the level twice while the ticket is torn.
        GetItem<Button>(Root + "Button")!.Interactable = false;
        GetItem<Animator>(Root + "Ticket")!.Play("tear");
        // The chosen boosts are gathered into a new collection, apart from the one the panel
        // holds.
        NoDieChallengeActivityModel.Play(_level.LevelCfg, [.. _boosts.SelectedBoosts]);
    }
}
