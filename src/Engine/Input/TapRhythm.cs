using System.Numerics;

namespace Quillo.Engine.Input;

/// <summary>
/// Tells somebody who only goes on tapping at a place from somebody who looks before they tap. What they tap elsewhere in between
/// does not matter.
/// </summary>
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

    /// <summary>Where the finger was not long ago, the present place last.</summary>
    private readonly List<Spot> _spots = [];
    private int _count;

    /// <summary>When the last press began, as the clock's RealNow.</summary>
    public double PressedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>When the first of the presses began that have gone on at this place without a pause.</summary>
    public double Since { get; private set; } = double.NegativeInfinity;

    /// <summary>Whether the last press came soon after another one at the same place, whatever that one has hit.</summary>
    public bool IsInSeries { get; private set; }

    /// <summary>The number of that series of presses. A press by itself is a series, too.</summary>
    public int Series { get; private set; }

    /// <param name="now">As the clock's RealNow.</param>
    /// <param name="place">On the screen.</param>
    /// <param name="reach">What is no further away is the same place.</param>
    internal void Press(double now, Vector2 place, float reach)
    {
        _spots.RemoveAll(spot => now - spot.PressedAt >= LongestPause);
        var known = _spots.FindLastIndex(spot => Vector2.Distance(spot.Place, place) < reach);
        var last = known < 0 ? new Spot(place, double.NegativeInfinity, now, double.PositiveInfinity, 0) : _spots[known];
        if (known >= 0)
            _spots.RemoveAt(known);
        var gap = now - last.PressedAt;
        IsInSeries = gap < SeriesSeconds;
        Series = IsInSeries ? last.Series : ++_count;
        var isPause = gap >= Math.Clamp(last.Gap * PauseToGap, ShortestPause, LongestPause);
        Since = isPause ? now : last.Since;
        PressedAt = now;
        _spots.Add(new Spot(place, now, Since, isPause ? double.PositiveInfinity : gap, Series));
    }

    /// <summary>The last press was no tap.</summary>
    internal void Forget() => _spots.RemoveAt(_spots.Count - 1);

    private readonly record struct Spot(Vector2 Place, double PressedAt, double Since, double Gap, int Series);
}
