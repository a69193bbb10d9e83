/*
 * Plays pieces on a silent output and checks volumes, tracks and the log while Wait steps the
 * time. The tone lasts 2 s, which decides whether a piece must have looped or ended by a given
 * moment.
 */
using Quillo.Engine.Audio;

namespace Quillo.Engine.Tests.Audio;

public sealed class MusicPlayerTests : AudioFixture
{
    private MusicPlayer Music => Audio.Music;

    [Fact]
    public void One_piece_fades_into_the_next()
    {
        var first = Music.Play("Files/tone")!;
        // Stopping comes before the second Play, so just the first piece fades out. At 0.5 s one
        // is at half of 1 and the other at half of 0.8.
        Music.StopAll(fadeSeconds: 1);
        var second = Music.Play("Files/tone", volume: 0.8f, fadeSeconds: 1)!;

        Wait(0.5f);
        Assert.Equal(0.5f, first.Volume, 0.01f);
        Assert.Equal(0.4f, second.Volume, 0.01f);
        Assert.Equal([first, second], Music.Tracks);

        Wait(0.6f);
        Assert.False(first.IsPlaying);
        Assert.Equal([second], Music.Tracks);
        Wait(60);
        Assert.True(second.IsPlaying);
        Assert.Equal(0.8f, second.Volume);
    }

    [Fact]
    public void A_fade_in_ends_a_fade_out()
    {
        var track = Music.Play("Files/tone")!;
        track.Stop(fadeSeconds: 1);
        Wait(0.5f);
        // Without this fade the track would end half a second later; the new fade must cancel that
        // stop for good.
        track.FadeTo(1, 0.5f);
        Wait(5);
        Assert.True(track.IsPlaying);
        Assert.Equal(1f, track.Volume);
    }

    [Fact]
    public void Paused_music_waits_and_a_piece_without_loop_leaves()
    {
        var track = Music.Play("Files/tone", loop: false)!;
        Wait(1.5f);
        Music.PauseAll();
        Wait(10);
        Assert.True(track.IsPaused);
        Assert.Equal([track], Music.Tracks);

        // The pause of 10 s does not count: 1.5 and 0.4 make 1.9 s, still within the tone, and
        // another 0.2 s passes its end.
        Music.ResumeAll();
        Wait(0.4f);
        Assert.True(track.IsPlaying);
        Wait(0.2f);
        Assert.False(track.IsPlaying);
        Assert.Empty(Music.Tracks);
    }

    [Fact]
    public void A_piece_goes_on_where_it_stopped()
    {
        Play();
        Wait(2);
        Music.StopAll(fadeSeconds: 1);
        Wait(0.5f);
        // Called during the fade-out, Play takes the piece up at its present half volume rather
        // than from silence.
        Assert.Equal(0.5f, Play().Volume, 0.01f);

        Wait(2);
        Music.StopAll(fadeSeconds: 1);
        Wait(5);
        Assert.Empty(Music.Tracks);
        var again = Play();
        Wait(2);
        Assert.Equal([again], Music.Tracks);
        Assert.Equal((true, 1f), (again.IsPlaying, again.Volume));
        // Three calls of Play asked the output for a sound just once, so the piece was continued
        // and not started anew, even after it had left the list.
        Assert.Single(Asked);

        MusicTrack Play() => Music.Play("Files/tone", fadeSeconds: 1, goesOn: true)!;
    }

    [Fact]
    public void Music_is_silent_for_a_sound_that_wants_to_be_alone()
    {
        Music.Play("Files/tone");
        Audio.PlayAlone("tone");
        Wait(1);
        Assert.Equal(0, Music.Loudness);
        Wait(4);
        Assert.Equal(1, Music.Loudness);

        // What takes over from both is heard from its first note.
        Audio.PlayAlone("tone");
        Wait(1);
        // With the music paused, its loudness must be full again within 0.1 s of the lone sound
        // ending.
        Music.PauseAll();
        Audio.StopAlone();
        Wait(0.1f);
        Assert.Equal(1, Music.Loudness);
    }

    [Theory]
    [InlineData("Files/nowhere")]
    [InlineData("Files/broken")]
    public void A_missing_or_broken_piece_leaves_the_rest_alone(string path)
    {
        var playing = Music.Play("Files/tone")!;
        Assert.Null(Music.Play(path));
        // The second try fails in the same way but must not add another log entry.
        Assert.Null(Music.Play(path));

        Assert.Contains(path, Assert.Single(Log));
        Assert.True(playing.IsPlaying);
    }
}
