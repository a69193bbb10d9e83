namespace Quillo.Engine.Timing;

/// <summary>
/// All time of a running game. Frames are always the same length, since rules count them; the wall clock comes
/// from one place that tests and scripts can set.
/// </summary>
public sealed class GameClock
{
    public const int FramesPerSecond = 60;

    public const float FrameSeconds = 1f / FramesPerSecond;

    private Func<DateTimeOffset> _wallClock = () => DateTimeOffset.UtcNow;

    /// <summary>Game seconds of this frame.</summary>
    public float Delta { get; private set; } = FrameSeconds;

    /// <summary>Seconds of this frame, whatever the time scale.</summary>
    public float RealDelta { get; private set; } = FrameSeconds;

    /// <summary>Game seconds since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Seconds since the start, whatever the time scale.</summary>
    public double RealNow { get; private set; }

    public long Frame { get; private set; }

    public float Scale { get; set; } = 1;

    /// <summary>What all calendars and countdowns read.</summary>
    public DateTimeOffset UtcNow => _wallClock() + Shift;

    public long UtcMilliseconds => UtcNow.ToUnixTimeMilliseconds();

    /// <summary>Where the player lives.</summary>
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;

    /// <summary>Added to the wall clock: a script jumps ahead with it.</summary>
    public TimeSpan Shift { get; set; }

    public void UseWallClock(Func<DateTimeOffset> clock) => _wallClock = clock;

    /// <summary>A wall clock that starts at a moment and moves only with the frames.</summary>
    public void StartWallClockAt(DateTimeOffset moment)
    {
        var began = RealNow;
        _wallClock = () => moment + TimeSpan.FromSeconds(RealNow - began);
    }

    internal void Advance(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        Delta = seconds * Scale;
        RealNow += RealDelta;
        Now += Delta;
    }
}
