namespace Quillo.Engine.Input;

/// <summary>Tells somebody who only goes on tapping at one place from somebody who looks before they tap.</summary>
public sealed class TapRhythm
{
    /// <summary>Whoever taps on and on, to hurry something, pauses no longer.</summary>
    private const double SeriesSeconds = 0.5;

    /// <summary>Nobody looks up in less, however fast they have tapped.</summary>
    private const double ShortestPause = 1.1;

    /// <summary>Whoever waits so long has looked, however slowly they tap.</summary>
    private const double LongestPause = 1.5;

    /// <summary>A pause is so many times as long as what lay between the taps before it.</summary>
    private const double PauseToGap = 1.3;

    private double _gap = double.PositiveInfinity;

    /// <summary>When the last press began, as the clock's RealNow.</summary>
    public double PressedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>When the first of the presses began that have gone on at this place without a pause.</summary>
    public double Since { get; private set; } = double.NegativeInfinity;

    /// <summary>Whether the last press came soon after another one at the same place, whatever that one has hit.</summary>
    public bool IsInSeries { get; private set; }

    /// <summary>The number of that series of presses. A press by itself is a series, too.</summary>
    public int Series { get; private set; }

    internal void Press(double now, bool isSamePlace)
    {
        var gap = isSamePlace ? now - PressedAt : double.PositiveInfinity;
        IsInSeries = gap < SeriesSeconds;
        Series += IsInSeries ? 0 : 1;
        var isPause = gap >= Math.Clamp(_gap * PauseToGap, ShortestPause, LongestPause);
        Since = isPause ? now : Since;
        _gap = isPause ? double.PositiveInfinity : gap;
        PressedAt = now;
    }
}
