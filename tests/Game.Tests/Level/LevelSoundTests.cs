/*
 * Plays one level with its sound sent to a silent output, collects the name of each sound asked
 * for, and checks that the expected ones, from level start to last orders, are among them.
 */
using Quillo.Engine.Audio;

namespace Quillo.Game.Tests.Level;

public sealed class LevelSoundTests : PlayedLevelTest
{
    private readonly HashSet<string> _heard = [];

    public LevelSoundTests() => ((SilentOutput)Stage.Audio.Output).Asked += asked => _heard.Add(asked.Name);

    /// <summary>The first guests wait in vain; the others are served.</summary>
    [Fact]
    public void An_evening_is_heard_from_the_first_guest_to_the_last()
    {
        Play("reach 1061");
        Enter(1061);
        // The robot starts only after a guest has stormed off, since good service could keep
        // everybody content. The limit is 150 seconds of 60 steps.
        Assert.True(Host.RunUntil(() => IsHeard("sfx_guest_storm"), 60 * 150));
        Play("robot on");
        Assert.True(Host.RunUntil(static () => Game.IsPause, 60 * 200));
        string[] expected =
        [
            "sfx_level_start", "sfx_guest_arrive", "sfx_guest_angry", "sfx_guest_yum", "sfx_guest_happy", "sfx_guest_leave",
            "sfx_serve", "sfx_order_get", "sfx_last_orders",
        ];
        Assert.All(expected, sound => Assert.True(IsHeard(sound), sound));
    }

    private bool IsHeard(string sound) => _heard.Any(name => name.StartsWith(sound, StringComparison.Ordinal));
}
