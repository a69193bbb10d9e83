/*
 * Plays the whole game several times over one PreferenceStore, each run stopping where its script
 * ends, to check that the next run takes up what was left open. Play starts a OneRun, follows the
 * Home script to the home screen and then the commands of the step, disposes the run and returns
 * the Diamond count. The shared store carries progress from one run to the next, so the order of
 * the calls within a test matters.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Start.Privacy;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Home;

/// <summary>Whoever quits while a finished room is celebrated comes back to the same moment, and gets everything once.</summary>
public sealed class QuitInBetweenTests
{
    /// <summary>
    /// The blank last line makes the text end in a line break, so that commands can be appended
    /// directly.
    /// </summary>
    private const string Home = """
        until PlayButton
        tap PlayButton
        until UIDecorationMain

        """;

    private readonly PreferenceStore _save = new();

    [Fact]
    public void The_show_the_reward_the_photo_and_the_next_door_wait_for_the_player()
    {
        // The first run quits at the title, before the gift, with 0 gems; the second reaches it
        // and has 20. The later runs must stay at 20, as a second grant would raise it.
        Assert.Equal(0, Play("reach 1061\nset 1002 0\nroom 10001 1\nuntil RoomShow/Title\nwait 100"));
        Assert.Equal(20, Play("until RoomShow/Title\nuntil GiftGroup 900\nwait 100"));
        Assert.Equal(20, Play("until UIFinishedRoomSaveShare\nwait 100"));
        Assert.Equal(20, Play("until UIFinishedRoomSaveShare\nwait 60\ntap Top/CloseButton\nuntil GameLevelSelectionMain\nwait 100"));
        Assert.Equal(20, Play("until Room_10002\nwait 100"));
    }

    [Fact]
    public void Whoever_closes_the_game_in_the_first_level_of_all_is_led_back_to_it()
    {
        const string level = "until GameUI/TopGameUI 3000\ngone UITransitionToCar\nuntil GuideOverlay/Mask 2000";
        // This using has its own scope, so the first game is disposed before the second opens the
        // same store.
        using (var first = new OneRun(_save, isNewcomer: true))
            first.Follow("until PlayButton\nwait 60\ntap PlayButton\nuntil UICGVideo\nuntil UICGVideo/SkipButton\nkey Escape\nuntil UIStory\nwait 30\nkey Escape\n" + level);
        using var second = new OneRun(_save, isNewcomer: true);
        second.Follow("until PlayButton\nwait 60\ntap PlayButton\n" + level);
    }

    /// <summary>Starts the game, plays and quits.</summary>
    /// <returns>The player's gems.</returns>
    private int Play(string commands)
    {
        using var run = new OneRun(_save);
        return run.Follow(Home + commands);
    }

    private sealed class OneRun(PreferenceStore save, bool isNewcomer = false) : WholeGameTest
    {
        protected override bool IsNewcomer => isNewcomer;

        public int Follow(string commands)
        {
            Play(commands);
            return GlobalSystem<UserData>.Instance.GetRes((int)ResourceId.Diamond);
        }

        protected override void AddServices()
        {
            Stage.Services.Set(save);
            // Agreement is stored before play, since no script here answers a question about it.
            save.SetInt(PrivacyModel.AgreedKey, 1);
        }
    }
}
