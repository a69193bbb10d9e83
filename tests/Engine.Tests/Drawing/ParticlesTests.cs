/*
 * Runs one particle source for counted frames and compares the number and places of its particles
 * with what its template promises. The frames are a sixtieth of a second, so the rate of 60 adds
 * one particle a frame and each lives for 60 frames.
 */
using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Engine.Tests.Drawing;

public sealed class ParticlesTests : StageTest
{
    private readonly Particles _sparks;

    public ParticlesTests()
    {
        // No spread and direction 0 send them all along x, and the tiny size lets a corner stand
        // for the particle's place.
        Assets["UI/Sparks.xml"] = """
            <Object with="Canvas">
              <Particles name="Sparks" sprites="white" burst="5" rate="60" seconds="0.5" life="1" speed="100" direction="0" spread="0" sizes="0.01"/>
            </Object>
            """;
        _sparks = Stage.Templates.Make("UI/Sparks")!.Find("Sparks")!.Get<Particles>()!;
    }

    [Fact]
    public void They_come_while_it_plays_and_fly_to_their_end()
    {
        Assert.Equal(5, _sparks.Count);
        Host.Run(15);
        // The burst of 5 and 15 frames make 20, and the oldest have flown 100 * 0.25 = 25.
        Assert.InRange(_sparks.Count, 19, 21);
        Assert.InRange(Quads().Max(static place => place.X), 20, 30);

        _sparks.Stop();
        Host.Run(30);
        Assert.InRange(_sparks.Count, 19, 21);
        // The youngest are now 62 frames old, past their life of 60.
        Host.Run(32);
        Assert.Equal((0, false), (_sparks.Count, _sparks.IsPlaying));

        _sparks.Play();
        // Here it ends by itself: 30 frames of playing and 60 of life are over before 100.
        Host.Run(100);
        Assert.Equal((0, false), (_sparks.Count, _sparks.IsPlaying));
    }

    [Fact]
    public void Hidden_ones_are_gone_and_begin_anew_when_they_show()
    {
        Host.Run(20);
        _sparks.Object.SetActive(false);
        Assert.Equal(0, _sparks.Count);
        _sparks.Object.SetActive(true);
        Assert.Equal(5, _sparks.Count);
    }

    private Vector2[] Quads()
    {
        Stage.Drawing.Prepare();
        return [.. Stage.Drawing.Vertices.Take(Stage.Drawing.QuadCount * 4).Select(static vertex => new Vector2(vertex.Position.X, vertex.Position.Y))];
    }
}
