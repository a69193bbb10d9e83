/*
 * Keeps members with their start times on one time line and turns its own progress into a Seek on
 * each member concerned. Adding a member stretches Length, and the next Append starts there.
 * Forward steps visit members in the order added, backward steps in reverse.
 */
using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation.Tweens;

/// <summary>Tweens, pauses and calls one after another, or side by side, that are steered as one.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(double Start, Tween Tween)> _members = [];
    /// <summary>
    /// Below zero until the first step, so that a call at time 0 still counts as ahead.
    /// </summary>
    private double _now = -1;
    private double _lastStart;

    internal Sequence(SceneObject? owner)
        : base(owner, length: 0, Ease.Linear)
    {
    }

    /// <summary>Starts when everything before it has ended.</summary>
    public Sequence Append(Tween tween) => Add(tween, Length);

    /// <summary>Starts together with the one before it.</summary>
    public Sequence Join(Tween tween) => Add(tween, _lastStart);

    public Sequence Wait(float seconds)
    {
        // The last start stays, so a Join after this starts with the tween before the pause.
        Length += seconds;
        return this;
    }

    public Sequence Call(Action action) => Append(new DelayTween(Owner, 0).Then(action));

    protected override void Begin()
    {
    }

    protected override void Apply(float way)
    {
        var before = _now;
        _now = way * Length;
        if (_now >= before)
            GoOn(before);
        else
            GoBack(before);
    }

    protected override void Rewind()
    {
        // Last to first, so that where members change the same value the earliest sets it last.
        for (var i = _members.Count - 1; i >= 0; i--)
            _members[i].Tween.Seek(-1);
        _now = -1;
    }

    private void GoOn(double before)
    {
        foreach (var (start, tween) in _members)
        {
            var end = start + tween.TotalLength;
            // A member that ended since the last step is still brought to its exact end, so a long
            // frame skips no call.
            if (start <= _now && end > before)
                tween.Seek(_now >= end ? tween.TotalLength : _now - start);
        }
    }

    private void GoBack(double before)
    {
        for (var i = _members.Count - 1; i >= 0; i--)
        {
            var (start, tween) = _members[i];
            if (start < before && start + tween.TotalLength >= _now)
                tween.Seek(_now - start);
        }
    }

    private Sequence Add(Tween tween, double start)
    {
        if (double.IsInfinity(tween.TotalLength))
            throw new ArgumentException("A tween without an end can't be part of a sequence.", nameof(tween));
        // Tweener passes over members and drops them, so only the sequence moves them.
        tween.IsMember = true;
        Owner ??= tween.Owner;
        _members.Add((start, tween));
        _lastStart = start;
        Length = Math.Max(Length, start + tween.TotalLength);
        return this;
    }
}
