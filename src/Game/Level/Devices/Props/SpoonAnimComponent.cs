/*
 * Moves one ladle around the working cookers on two countdowns that Tick runs side by side.
 * CurrentLeftTime spans the whole visit and, once used up, lets TryStartAnim take the next cooker;
 * _stepLeft spans one step and lets GoOn lead from Ready through Fly, Drop and Work to Lift.
 * CookStartWorkEvent works out FlyTime anew whenever a cooker starts, and may shorten the visit
 * under way. The times rest on clip lengths that OnInit measures beforehand.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Devices.Props;

/// <summary>
/// A ladle that flies to a pot, dips in, works, comes out and flies on. All pots that work share the time until the
/// last is done; flying and working take equal parts of it.
/// </summary>
public sealed class SpoonAnimComponent : VisitingAnimComponent
{
    /// <summary>A ladle of the highest level is ready sooner.</summary>
    private const float FastReady = 0.75f;

    private const float HomeSeconds = 0.3f;

    private CookComponent? _cook;
    private float _readyTime;
    private float _dropTime;
    private float _liftTime;
    private float _readyLeft;
    private float _stepLeft;

    public SpoonAnimState SpoonAnimState { get; private set; }

    /// <summary>Seconds for the way to a pot, and as many for the work there.</summary>
    public float FlyTime { get; private set; }

    /// <summary>Seconds until it goes on to the next pot.</summary>
    public float CurrentLeftTime { get; private set; }

    protected override string ClipPrefix => "map";

    private bool IsAtHome => SpoonAnimState is SpoonAnimState.Idel or SpoonAnimState.Ready;

    /// <summary>
    /// Setting the state to Idel makes the next visit begin with Ready, so the full ready time is
    /// put back too.
    /// </summary>
    protected override void Rest()
    {
        base.Rest();
        CurrentLeftTime = _stepLeft = 0;
        _readyLeft = _readyTime;
        GoHome(HomeSeconds);
        SpoonAnimState = SpoonAnimState.Idel;
        Play("idle");
        foreach (var cook in Cooks)
            cook.Sound.Stop();
        _cook = null;
    }

    public override void CookStartWorkEvent()
    {
        if (Rests || FindWork() is not (var count, > 0 and var longest))
            return;
        // Getting ready delays only the first visit, so it comes off the time before the pots
        // share it; once the ladle has left home it costs nothing.
        var wait = IsAtHome ? _readyLeft : 0;
        if (CurrentLeftTime <= 0)
        {
            ShareOut(longest - wait, count);
            TryStartAnim();
            return;
        }

        var planned = FlyTime;
        ShareOut(longest - wait, count);
        var cycle = wait + FlyTime + _dropTime + FlyTime + _liftTime;
        if (CurrentLeftTime > cycle)
        {
            // With 5 seconds left and a new cycle of 3, the visit is cut to 3 and its present step
            // begins again with the shorter times.
            CurrentLeftTime = cycle;
            Begin(SpoonAnimState);
            return;
        }

        // This visit goes on as planned; the pots behind it share what is left.
        FlyTime = planned;
        if (count > 1)
            ShareOut(longest - CurrentLeftTime - wait, count - 1);
    }

    public override void Tick(float dt)
    {
        if (IsPause)
            return;
        if (CurrentLeftTime > 0)
        {
            CurrentLeftTime -= dt;
            if (CurrentLeftTime <= 0)
                TryStartAnim();
        }

        if (SpoonAnimState != SpoonAnimState.Idel && _readyLeft > 0)
            _readyLeft -= dt;
        if (_stepLeft <= 0)
            return;
        _stepLeft -= dt;
        if (_stepLeft <= 0)
            GoOn();
    }

    /// <summary>
    /// Tick stops by itself through IsPause, but tweens, the clip and the cooker's sound do not run
    /// through Tick and must be halted one by one.
    /// </summary>
    public override void Pause()
    {
        if (IsPause)
            return;
        base.Pause();
        Object.PauseTweens();
        if (Animator is not null)
            Animator.Speed = 0;
        _cook?.Sound.Pause();
    }

    public override void Resume()
    {
        if (!IsPause)
            return;
        base.Resume();
        Object.PlayTweens();
        if (Animator is not null)
            Animator.Speed = 1;
        _cook?.Sound.Resume();
    }

    protected override Animator? FindAnimator(SceneObject? look) => look?.Get<Animator>();

    protected override void OnInit()
    {
        base.OnInit();
        // Clip names need the prefix and Level that TryInit sets before this call. Without an
        // animator each length counts as 1 second.
        _dropTime = LengthOf("move2");
        _liftTime = LengthOf("move3");
        _readyTime = LengthOf("ready") * (Level == GameCommonConst.C_MaxUpgradeLevel ? FastReady : 1);
        _readyLeft = _readyTime;
    }

    private float LengthOf(string step) => Animator?.LengthOf(ClipName(step)) ?? 1;

    /// <summary>
    /// With 9 seconds, 3 pots and 0.5 each for dip and lift, a pot gets 3 seconds, so FlyTime is (3
    /// - 1) / 2 = 1. Too little time gives 0, never a negative flight.
    /// </summary>
    private void ShareOut(float seconds, int pots) =>
        FlyTime = MathF.Max(0, (seconds / pots) - _dropTime - _liftTime) / 2;

    private void TryStartAnim()
    {
        // With no cooker to take, the ladle keeps its state, and as CurrentLeftTime has run out,
        // the next CookStartWorkEvent starts a visit at once.
        if (TakeNext() is not { } cook)
            return;
        _cook?.Sound.Stop();
        _cook = cook;
        CurrentLeftTime = FlyTime + _dropTime + FlyTime + _liftTime;
        if (SpoonAnimState != SpoonAnimState.Idel)
        {
            Begin(SpoonAnimState.Fly);
            return;
        }

        _readyLeft = _readyTime;
        CurrentLeftTime += _readyTime;
        Begin(SpoonAnimState.Ready);
    }

    /// <summary>Begins a step, or begins it again with new times.</summary>
    private void Begin(SpoonAnimState step)
    {
        Object.StopTweens();
        _cook?.Sound.Stop();
        switch (step)
        {
            case SpoonAnimState.Ready:
                if (SpoonAnimState == SpoonAnimState.Idel)
                    Play("ready");
                Enter(step, _readyLeft);
                break;
            case SpoonAnimState.Fly:
                Play("move");
                Enter(step, FlyTime);
                if (_cook is not null)
                    Transform.MoveTo(_cook.GetAnimNodePos(), FlyTime, Ease.InOutQuad);
                break;
            // Drop gets here only when a shortened visit restarts in mid-dip; the rest of the dip
            // is then skipped.
            case SpoonAnimState.Drop or SpoonAnimState.Work:
                Play("work");
                Enter(SpoonAnimState.Work, FlyTime);
                _cook?.Sound.Start();
                break;
        }
    }

    private void GoOn()
    {
        switch (SpoonAnimState)
        {
            case SpoonAnimState.Ready:
                Begin(SpoonAnimState.Fly);
                break;
            case SpoonAnimState.Fly:
                Play("move2");
                Enter(SpoonAnimState.Drop, _dropTime);
                break;
            case SpoonAnimState.Drop:
                Begin(SpoonAnimState.Work);
                break;
            case SpoonAnimState.Work:
                Play("move3");
                _cook?.Sound.Stop();
                Enter(SpoonAnimState.Lift, 0);
                break;
        }
    }

    /// <summary>A step without a length is over in the next frame.</summary>
    private void Enter(SpoonAnimState step, float seconds)
    {
        SpoonAnimState = step;
        // Tick passes over a step at 0, so Lift holds until the next visit, while a flight of 0
        // seconds needs this tiny remainder to reach GoOn.
        _stepLeft = step == SpoonAnimState.Lift ? 0 : MathF.Max(seconds, float.Epsilon);
    }
}
