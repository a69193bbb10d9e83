using System.Diagnostics;

namespace Quillo.Engine.Timing;

/// <summary>How long the frames take that somebody looks at: from the first update to the picture on the screen.</summary>
public sealed class FramePace
{
    private long _began;
    private TimeSpan _longest;

    /// <summary>The longest frame since the last call.</summary>
    public TimeSpan TakeLongest()
    {
        var longest = _longest;
        _longest = TimeSpan.Zero;
        return longest;
    }

    /// <summary>A slow machine updates several times for one picture: all of that is one frame.</summary>
    internal void Begin()
    {
        if (_began == 0)
            _began = Stopwatch.GetTimestamp();
    }

    internal void End()
    {
        if (_began == 0)
            return;
        var taken = Stopwatch.GetElapsedTime(_began);
        _began = 0;
        if (taken > _longest)
            _longest = taken;
    }
}
