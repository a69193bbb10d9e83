using Quillo.Engine.Objects;
using Quillo.Engine.Routines;

namespace Quillo.Engine.Animation.Tweens;

/// <summary>
/// Something that glides to its end. It starts in the frame in which it is made, so a routine that waits as long as
/// a tween takes finds it done. It dies with its object, and then does not tell that it ended.
/// </summary>
public abstract class Tween
{
    public const int Forever = int.MaxValue;

    /// <summary>Frame times are rounded; an end that is this near has come.</summary>
    private const double Tolerance = 1e-5;

    private double _time = -1;
    private float _delay;
    private int _passes = 1;
    private int _pass;
    private bool _turnsBack;
    private bool _hasBegun;
    private Action? _ended;

    /// <param name="owner">The object whose end is the tween's end too.</param>
    /// <param name="length">Seconds.</param>
    /// <param name="ease">How the way spreads over the time.</param>
    protected Tween(SceneObject? owner, float length, Ease ease)
    {
        Owner = owner;
        Length = length;
        Ease = ease;
    }

    public SceneObject? Owner { get; protected set; }

    /// <summary>It has ended, was stopped, or lost its object.</summary>
    public bool IsDone { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>For a routine: until the tween is over in any way.</summary>
    public Wait Done => Wait.Until(() => IsDone);

    /// <summary>Seconds of one pass.</summary>
    internal double Length { get; set; }

    /// <summary>Seconds of all passes with the delay.</summary>
    internal double TotalLength => _passes == Forever ? double.PositiveInfinity : _delay + (Length * _passes);

    internal bool UsesRealTime { get; private set; }

    /// <summary>A sequence moves this one.</summary>
    internal bool IsMember { get; set; }

    protected Ease Ease { get; }

    /// <summary>Waits before it starts.</summary>
    public Tween After(float seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <summary>Starts anew after each pass.</summary>
    public Tween Repeat(int times = Forever)
    {
        _passes = times;
        return this;
    }

    /// <summary>Goes to the end and back; each way counts as one pass.</summary>
    public Tween BackAndForth(int passes = Forever)
    {
        _turnsBack = true;
        return Repeat(passes);
    }

    /// <summary>Runs on whatever the time scale is.</summary>
    public Tween InRealTime()
    {
        UsesRealTime = true;
        return this;
    }

    /// <summary>Adds what happens at the end, also when the tween is made to jump there.</summary>
    public Tween Then(Action action)
    {
        _ended += action;
        return this;
    }

    public void Pause() => IsPaused = true;

    public void Play() => IsPaused = false;

    /// <summary>Ends the tween where it is, without a word.</summary>
    public void Stop() => IsDone = true;

    /// <summary>Jumps to the end. One that runs forever has none and stops where it is.</summary>
    public void Finish()
    {
        if (IsDone)
            return;
        IsDone = true;
        if (_passes != Forever)
            Seek(TotalLength);
    }

    internal void Advance(float seconds)
    {
        if (Owner is { IsDestroyed: true })
        {
            IsDone = true;
            return;
        }

        var time = Math.Max(_time, 0) + seconds;
        if (time >= TotalLength - Tolerance)
            Finish();
        else
            Seek(time);
    }

    /// <summary>Brings everything into the state of a moment, before or after the present one.</summary>
    internal void Seek(double time)
    {
        var before = _time;
        _time = time;
        if (Owner is { IsDestroyed: true } || (time < _delay && !_hasBegun))
            return;
        if (!_hasBegun)
        {
            _hasBegun = true;
            Begin();
        }

        var passes = Length > 0 ? Math.Clamp((time - _delay) / Length, 0, _passes) : _pass + 1;
        var pass = Math.Min((int)passes, _passes - 1);
        for (; _pass < pass; _pass++)
            EndPass();
        _pass = pass;
        Apply(Ease.Apply(Way(passes - pass)));
        if (before < TotalLength && time >= TotalLength)
            _ended?.Invoke();
    }

    /// <summary>The tween starts now: what it changes has its first value.</summary>
    protected abstract void Begin();

    /// <param name="way">The part of the way that is done: 0 to 1, and a little beyond for eases that overshoot.</param>
    protected abstract void Apply(float way);

    /// <summary>Back to the start for the next pass.</summary>
    protected virtual void Rewind()
    {
    }

    private void EndPass()
    {
        Apply(Ease.Apply(Way(1)));
        if (!_turnsBack)
            Rewind();
    }

    private float Way(double time) => (float)(_turnsBack && _pass % 2 == 1 ? 1 - time : time);
}
