using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation.Tweens;

/// <summary>Advances all tweens once a frame, in the order in which they were made.</summary>
public sealed class Tweener
{
    private readonly Stage _stage;
    private readonly List<Tween> _running = [];

    internal Tweener(Stage stage) => _stage = stage;

    public int Count => _running.Count;

    public T Start<T>(T tween)
        where T : Tween
    {
        _running.Add(tween);
        return tween;
    }

    /// <summary>Leads a number from one value to another and hands on every step.</summary>
    public Tween Number(float from, float to, float seconds, Action<float> set, Ease ease = Ease.OutQuad, SceneObject? owner = null) =>
        Start(new ValueTween<Action<float>, float>(owner, set, to, _ => from, static (set, value) => set(value), float.Lerp, seconds, ease));

    /// <summary>Calls once, later.</summary>
    public Tween Delay(float seconds, Action action, SceneObject? owner = null) =>
        Start(new DelayTween(owner, seconds)).Then(action);

    /// <summary>An empty sequence. Without an owner it belongs to the object of its first tween.</summary>
    public Sequence Sequence(SceneObject? owner = null) => Start(new Sequence(owner));

    /// <summary>Ends all tweens where they are.</summary>
    public void StopAll() => ForAll(null, static tween => tween.Stop());

    /// <summary>Brings all tweens to their ends.</summary>
    public void FinishAll() => ForAll(null, static tween => tween.Finish());

    internal void ForAll(SceneObject? owner, Action<Tween> action)
    {
        var count = _running.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = _running[i];
            if (!tween.IsDone && !tween.IsMember && (owner is null || tween.Owner == owner))
                _stage.Guard(tween, action);
        }
    }

    /// <summary>Tweens that are made meanwhile start in the next frame: they follow what ended in this one.</summary>
    internal void Advance()
    {
        var count = _running.Count;
        for (var i = 0; i < count; i++)
            Advance(_running[i]);
        _running.RemoveAll(static tween => tween.IsDone || tween.IsMember);
    }

    private void Advance(Tween tween)
    {
        if (tween.IsDone || tween.IsPaused || tween.IsMember)
            return;
        try
        {
            tween.Advance(tween.UsesRealTime ? _stage.Time.RealDelta : _stage.Time.Delta);
        }
        catch (Exception error)
        {
            tween.Stop();
            _stage.Log.Error(error, tween.Owner?.PathInTree());
        }
    }
}
