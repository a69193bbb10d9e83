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
    public static void Await(this HeadlessHost host, Func<bool> test)
    {
        var began = Stopwatch.GetTimestamp();
        while (!host.RunUntil(test, frames: 20))
        {
            Assert.True(Stopwatch.GetElapsedTime(began) < Patience, "It never came to that.");
            Thread.Sleep(Breath);
        }
    }
}
