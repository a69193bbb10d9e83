using Quillo.Engine.Animation.Tweens;
using Quillo.Game.Level.Devices.Cookers;

namespace Quillo.Game.Level.Devices.Props;

/// <summary>A bottle that pours into one cooker after another. All that work share the time until the last is done.</summary>
public class BottleAnimComponent : VisitingAnimComponent
{
    /// <summary>Seconds in which it comes, and again in which it leaves.</summary>
    private const float MoveSeconds = 0.2f;

    private float _gap;
    private float _left;
    private float _arriving;

    /// <summary>Seconds for which it pours into each cooker.</summary>
    protected float PourSeconds => MathF.Max(MoveSeconds, _gap - (2 * MoveSeconds));

    protected override void Rest()
    {
        base.Rest();
        _left = _gap = _arriving = 0;
        GoHome(MoveSeconds);
        PlayStep("idle");
    }

    public override void CookStartWorkEvent()
    {
        if (Rests || FindWork() is not (var count, > 0 and var longest))
            return;
        _gap = longest / count;
        if (_left <= 0)
            TryStartAnim();
        else
            _left = MathF.Min(_left, _gap);
    }

    public override void Tick(float dt)
    {
        if (IsPause || _left <= 0)
            return;
        var before = _left;
        _left -= dt;
        if (_arriving > 0)
        {
            _arriving -= dt;
            if (_arriving <= 0)
                PlayStep("work");
        }

        if (before > MoveSeconds && _left <= MoveSeconds)
            PlayStep("move2");
        if (_left <= 0)
            TryStartAnim();
    }

    /// <summary>Goes to a cooker.</summary>
    protected virtual void Visit(CookComponent cook) => Transform.MoveTo(cook.GetAnimNodePos(), MoveSeconds);

    protected virtual void PlayStep(string step) => Play(step);

    private void TryStartAnim()
    {
        if (TakeNext() is not { } cook)
            return;
        Object.StopTweens();
        Visit(cook);
        _left = _gap;
        _arriving = MoveSeconds;
        PlayStep("move");
    }
}
