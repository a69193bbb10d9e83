namespace Quillo.Game.Home.Guides;

/// <summary>
/// Judges taps beside what a guide means. The first ones may be slips, and one that comes with the guide was meant for what lay
/// there before; whoever goes on wants to be left alone.
/// </summary>
internal sealed class StrayTaps
{
    private const int TapsToLeave = 3;

    /// <summary>Whoever taps so soon, in seconds, can't have meant what has just appeared.</summary>
    private const double SecondsToNotice = 0.3;

    private double _shownAt;
    private int _count;

    /// <summary>Something appears where nothing was.</summary>
    /// <param name="now">In real seconds.</param>
    public void Appear(double now) => _shownAt = now;

    /// <summary>Something else is meant from now on.</summary>
    public void Forget() => _count = 0;

    public bool IsTooSoon(double now) => now - _shownAt < SecondsToNotice;

    /// <summary>Counts one more, and tells whether the player has had enough.</summary>
    public bool Add() => ++_count >= TapsToLeave;
}
