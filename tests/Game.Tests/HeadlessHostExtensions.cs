using System.Diagnostics;
using Quillo.Engine.Hosting;

namespace Quillo.Game.Tests;

public static class HeadlessHostExtensions
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    /// <summary>The game gives a server some seconds of its frames. They must not fly by before a busy machine has answered.</summary>
    private static readonly TimeSpan Breath = TimeSpan.FromMilliseconds(10);

    /// <summary>
    /// Steps until something is true that a server or another thread brings about: on a busy machine, these need longer than
    /// very many frames.
    /// </summary>
    /// <param name="host">The game.</param>
    /// <param name="test">Whether it has come to that.</param>
    /// <param name="isAsking">While this is true, no frame comes, and the game does without no answer.</param>
    public static void Await(this HeadlessHost host, Func<bool> test, Func<bool>? isAsking = null)
    {
        const int atOnce = 20;
        var began = Stopwatch.GetTimestamp();
        for (var frame = 1; !host.RunUntil(test, frames: 1); frame++)
        {
            Assert.True(Stopwatch.GetElapsedTime(began) < Patience, "It never came to that.");
            if (frame % atOnce == 0)
                Thread.Sleep(Breath);
            while (isAsking?.Invoke() == true && Stopwatch.GetElapsedTime(began) < Patience)
                Thread.Sleep(1);
        }
    }
}
