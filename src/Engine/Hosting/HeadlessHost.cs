using Quillo.Engine.Timing;

namespace Quillo.Engine.Hosting;

/// <summary>Runs a game without window, graphics card or sound device, as fast as it can.</summary>
public sealed class HeadlessHost(StageOptions options) : IDisposable
{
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
