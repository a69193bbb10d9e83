/*
 * Plays short sounds by name through the fixture's SoundPool, moves time on with Wait and then
 * asks by id whether they still play. Asked lists the requests that came through and Log the
 * reports, so a test can tell a new start from a call that gave back an old id or nothing.
 */
using Quillo.Engine.Audio;

namespace Quillo.Engine.Tests.Audio;

public sealed class SoundPoolTests : AudioFixture
{
    private SoundPool Sounds => Audio.Sounds;

    [Fact]
    public void A_sound_ends_by_itself_and_a_loop_only_by_its_id()
    {
        var once = Sounds.Play("blip");
        var loop = Sounds.Play("BLIP", loop: true);
        Assert.NotEqual(once, loop);
        // Names match whatever their case, and the request for "BLIP" carries "blip".
        Assert.Equal([new SoundRequest("blip", false, 1f), new SoundRequest("blip", true, 1f)], Asked);

        Wait(0.2f);
        Assert.True(Sounds.IsPlaying(once));
        // That makes 0.3 in all, past the end of blip; at 0.2 it still played.
        Wait(0.1f);
        Assert.False(Sounds.IsPlaying(once));

        Wait(60);
        Assert.True(Sounds.IsPlaying(loop));
        Sounds.Stop(once);
        Assert.True(Sounds.IsPlaying(loop));
        Sounds.Stop(loop);
        Assert.False(Sounds.IsPlaying(loop));
    }

    [Fact]
    public void A_sound_is_not_begun_again_on_top_of_itself()
    {
        var first = Sounds.Play("blip");
        Wait(0.02f);
        // After 0.02 a second call gets the id of the first and asks for nothing; after 0.06 it
        // starts anew. With the loop that makes three requests.
        Assert.Equal(first, Sounds.Play("BLIP"));
        Assert.NotEqual(first, Sounds.Play("blip", loop: true));
        Wait(0.04f);
        Assert.NotEqual(first, Sounds.Play("blip"));
        Assert.Equal(3, Asked.Count);
    }

    [Fact]
    public void Switched_off_nothing_new_plays_and_nothing_is_made_up_for()
    {
        var loop = Sounds.Play("blip", loop: true);
        Sounds.Enabled = false;
        Assert.Equal(SoundPool.None, Sounds.Play("blip"));
        Sounds.Enabled = true;

        Assert.Single(Asked);
        Assert.True(Sounds.IsPlaying(loop));
    }

    [Theory]
    [InlineData("nowhere")]
    [InlineData("broken")]
    public void A_missing_or_broken_sound_is_silent_and_reported_once(string name)
    {
        Assert.Equal(SoundPool.None, Sounds.Play(name));
        Assert.Equal(SoundPool.None, Sounds.Play(name));

        Assert.Contains(name, Assert.Single(Log));
        Assert.Empty(Asked);
    }

    [Fact]
    public void A_paused_sound_keeps_its_rest()
    {
        var id = Sounds.Play("blip");
        Wait(0.1f);
        Sounds.PauseAll();
        Wait(10);
        Assert.False(Sounds.IsPlaying(id));

        Sounds.Play("tone");
        Sounds.ResumeAll();
        // Blip had 0.1 behind it when paused, so it plays on at 0.2 and is over at 0.3; the 10 in
        // between don't count.
        Wait(0.1f);
        Assert.True(Sounds.IsPlaying(id));
        Wait(0.1f);
        Assert.False(Sounds.IsPlaying(id));
    }
}
