using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Game.Level.Devices.Cookers;

namespace Quillo.Game.Level.Devices.Props;

/// <summary>A prop that goes from cooker to cooker. In a round it visits each that works once.</summary>
public abstract class VisitingAnimComponent : AnimComponent
{
    private readonly List<CookComponent> _served = [];

    protected bool IsPause { get; private set; }

    /// <summary>Where it rests.</summary>
    protected Vector2 DefaultPos { get; private set; }

    protected override void Rest() => _served.Clear();

    public override void Pause() => IsPause = true;

    public override void Resume() => IsPause = false;

    /// <summary>A cooker that starts again is visited again.</summary>
    public override void CookEndWorkEvent()
    {
        if (!Rests)
            _served.RemoveAll(static cook => cook.GetLeftWorkTime() <= 0);
    }

    protected override void OnInit() => DefaultPos = Transform.LocalPosition;

    /// <summary>Glides back to where it rests.</summary>
    protected void GoHome(float seconds)
    {
        Object.StopTweens();
        if (Transform.LocalPosition != DefaultPos)
            Transform.MoveLocalTo(DefaultPos, seconds, Ease.InOutQuad);
    }

    /// <summary>Goes to the cooker that is done first; null, and back to rest, when all that work were visited.</summary>
    protected CookComponent? TakeNext()
    {
        var next = default(CookComponent);
        foreach (var cook in Cooks)
        {
            if (cook.GetLeftWorkTime() > 0 && !_served.Contains(cook) && !(next?.GetLeftWorkTime() <= cook.GetLeftWorkTime()))
                next = cook;
        }

        if (next is null)
            Reset();
        else
            _served.Add(next);
        return next;
    }

    /// <summary>How many cookers work, and the seconds until the last of them is done.</summary>
    protected (int Count, float Longest) FindWork()
    {
        var (count, longest) = (0, 0f);
        foreach (var cook in Cooks)
        {
            var left = cook.GetLeftWorkTime();
            if (left > 0)
                count++;
            longest = MathF.Max(longest, left);
        }

        return (count, longest);
    }
}
