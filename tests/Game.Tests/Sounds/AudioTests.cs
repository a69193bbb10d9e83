/*
 * Plays the whole game without a player and checks its music and sounds. Each test starts on the
 * login screen with its music playing, gives orders to AudioManager or taps through windows, and
 * then looks at the tracks and the sound pool of the stage, which show what really plays. Changes
 * of music need time to fade, hence the waits before most checks of the tracks.
 */
using Quillo.Engine.Audio;
using Quillo.Engine.Driving;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Sounds;
using Quillo.Game.States;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.Sounds;

public sealed class AudioTests : WholeGameTest
{
    /// <summary>
    /// The wait lets the login music settle, since tests begin by expecting a single track.
    /// </summary>
    public AudioTests() => Play("""
        until Login/PlayButton
        wait 90
        """);

    private static AudioManager Audio => Manager<AudioManager>.Instance;

    private IReadOnlyList<MusicTrack> Tracks => Stage.Audio.Music.Tracks;

    /// <summary>
    /// The pool has no id for the click unless it has been played, so None means silence.
    /// </summary>
    private bool IsClickHeard => Stage.Audio.Sounds.FindId(SfxNameConst.button_s) != SoundPool.None;

    [Fact]
    public void The_music_of_a_place_fades_on_the_way_to_the_next()
    {
        var login = Assert.Single(Tracks).Path;
        Play("""
            tap Login/PlayButton
            until Loading/Kitchen
            wait 20
            """);
        Assert.Equal(login, Tracks[0].Path);
        // The fade has begun but is not over: the old track is neither at full volume nor silent.
        Assert.InRange(Tracks[0].Volume, 0.2f, 0.9f);

        Play("until UIDecorationMain/PlayButton\nwait 90");
        // A single track means that the login music has left the list, not just become silent.
        var home = Assert.Single(Tracks);
        Assert.NotEqual(login, home.Path);
        Assert.Equal(1, home.Volume);
    }

    [Fact]
    public void Music_that_is_off_waits_in_its_place()
    {
        // Music is switched off before the new piece is asked for. That piece still replaces the
        // old one, but stays paused, and ResumeAllMusic must not start it.
        Audio.MusicClose = true;
        Audio.PlayHomeMusic("Audios/RoomBGM/Room10001/BGM_guanqiawai");
        Audio.ResumeAllMusic();
        Host.Run(90);
        Assert.True(Assert.Single(Tracks).IsPaused);

        Audio.MusicClose = false;
        Host.Run(90);
        Assert.True(Assert.Single(Tracks).IsPlaying);
        Assert.Equal(1, Tracks[0].Volume);
    }

    [Fact]
    public void Missing_music_leaves_the_piece_that_plays()
    {
        ExpectsProblems = true;
        var playing = Assert.Single(Tracks);
        Audio.PlayMusic("nowhere");
        Host.Run(90);
        // The same track object has to remain: a path without music neither ends it nor adds a
        // second one.
        Assert.Same(playing, Assert.Single(Tracks));
    }

    [Fact]
    public void Music_that_belongs_to_its_scene_ends_with_it()
    {
        // Without persist the track goes when the scene is cleared, and its id then finds nothing.
        var id = Audio.PlayMusic(SfxNameConst.bgm_opening, persist: false);
        Host.Run(90);
        Assert.Same(Assert.Single(Tracks), Audio.GetAudio(id));
        Stage.Scene.Clear();
        Host.Step();
        Assert.Null(Audio.GetAudio(id));
        Assert.False(Audio.AnyMusicPlaying);
    }

    [Fact]
    public void All_volumes_count_together()
    {
        var sound = Audio.PlaySound(SfxNameConst.shopsale_spin, loop: true, volume: 0.5f);
        Audio.GlobalVolume = 0.5f;
        // The sound's own 0.5 times the global 0.5 gives 0.25.
        Assert.Equal(0.25f, Audio.GetAudio(sound)!.Volume);
        Audio.SetSoundEnable(false);
        // SetSoundEnable only silences: the loop keeps its id and returns to 0.25 afterwards.
        // SoundClose, by contrast, ends it.
        Assert.Equal(0, Audio.GetAudio(sound)!.Volume);
        Audio.SetSoundEnable(true);
        Audio.IgnoreDuplicateSounds = true;
        // The second call gets the id of the loop that is already running, and the volume of that
        // loop stays as it was.
        Assert.Equal(sound, Audio.PlaySound(SfxNameConst.shopsale_spin));
        Assert.Equal(0.25f, Audio.GetAudio(sound)!.Volume);
    }

    [Fact]
    public void Sounds_that_are_off_end_and_none_begin()
    {
        var loop = Audio.PlaySound(SfxNameConst.shopsale_spin, loop: true);
        Assert.True(Stage.Audio.Sounds.IsPlaying(loop));
        Audio.SoundClose = true;
        Assert.False(Stage.Audio.Sounds.IsPlaying(loop));
        Assert.Equal(SoundPool.None, Audio.PlaySound(SfxNameConst.button_s));

        // Switching sounds on again allows new ones but does not bring back the loop.
        Audio.SoundClose = false;
        Host.Step();
        Assert.False(Stage.Audio.Sounds.IsPlaying(loop));
        Assert.NotEqual(SoundPool.None, Audio.PlaySound(SfxNameConst.button_s));
    }

    [Fact]
    public void A_minimised_game_is_silent_and_goes_on_where_it_was()
    {
        var loop = Audio.PlaySound(SfxNameConst.shopsale_spin, loop: true);
        Stage.Pause(true);
        Assert.True(Assert.Single(Tracks).IsPaused);
        // The pause stops the loop without forgetting it, so the same id plays again below.
        Assert.False(Stage.Audio.Sounds.IsPlaying(loop));

        Stage.Pause(false);
        Assert.True(Assert.Single(Tracks).IsPlaying);
        Assert.True(Stage.Audio.Sounds.IsPlaying(loop));
    }

    /// <summary>What is only looked at, taken or pointed at clicks like a button.</summary>
    [Fact]
    public void Whatever_answers_a_tap_is_heard()
    {
        Play("""
            tap Login/PlayButton
            until UIDecorationMain/PlayButton
            gift
            """);
        Hear("Common/PobingPack", "tap PobingPack/SpecialOffer/reward1");
        Hear("SalePack/SpecialOffer2", "tap ExhibitionHorizontalGroup1/ExhibitionCell1");
        Hear("LuckyDraw/LuckyDrawReward", "tap LuckyDrawReward/Root");
        Hear("CollectChallenge/CollectChallengeLeaderboard", "tap CollectChallengeLeaderboard/Root/Track/Player");
        Hear("Common/Set", "key Escape");

        // A curtain follows, and the window stays until it has closed.
        Main.Game.ChangeState(StateChapterMap.Instance());
        Play("until GameLevelSelectionMain/BackButton\nwait 150\nkey Escape");
        // Checked right after the key, as the click may be over by the end of the next wait.
        Assert.True(IsClickHeard);
        Play("until UIDecorationMain/PlayButton\nwait 60");

        var button = new ObjectFinder(Stage).FindShown("UIDecorationMain/PlayButton")!;
        Manager<NewcomerSwitch>.Instance.IsOn = true;
        Assert.True(Manager<WorldGuideManager>.Instance.TryShowGuide(new WorldGuideData(GuideStepEnum.E_BoostStore, button, static () => { })));
        Host.Run(90);
        // The pointer goes down and is not released: with a guide at the button, the press alone
        // has to click.
        Stage.Pointer.Report(Stage.UiCamera.ToScreen(button.Transform.Middle), down: true);
        Host.Step();
        Assert.True(IsClickHeard);
    }

    /// <summary>
    /// Opens a window, answers it and expects a click. Silence is checked before the answer, or a
    /// click left over from earlier would pass for the new one. Closing all windows at the end
    /// gives the next call a fresh start.
    /// </summary>
    private void Hear(string window, string answer)
    {
        Play($"""
            open {window}
            wait 90
            """);
        Assert.False(IsClickHeard);
        Play(answer);
        Assert.True(IsClickHeard, $"{window}: {answer}");
        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
    }
}
