using Quillo.Engine.Timing;

namespace Quillo.Engine.Hosting;

/// <summary>Runs a game without window, graphics card or sound device, as fast as it can.</summary>
public sealed class HeadlessHost(StageOptions options) : IDisposable
{
    /// <summary>A part of a frame's time, which is enough for all that answers at all.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(GameClock.FrameSeconds / 4);

    public Stage Stage { get; } = new(options);

    /// <summary>Steps frames until the game asks to end.</summary>
    public void Run(int frames)
    {
        for (var i = 0; i < frames && !Stage.QuitRequested; i++)
            Step();
    }

    public void Step(float seconds = GameClock.FrameSeconds)
    {
        if (Stage.IsPaused)
            return;
        Stage.Update(seconds);
        Stage.EndFrame();

        // Frames fly by here: work in the background needs a little of their time, or the game loses its patience.
        if (Stage.Routines.Tasks.Count > 0)
            Task.WaitAny([.. Stage.Routines.Tasks], Patience);
    }

    /// <summary>Steps until a test is true, at most a number of frames.</summary>
    public bool RunUntil(Func<bool> test, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            if (test())
                return true;
            Step();
        }

        return test();
    }

    public void Dispose() => Stage.Dispose();
}
