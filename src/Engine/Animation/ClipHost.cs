using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation;

/// <summary>
/// Moves its object and those below it by clips, several at once on layers of their own. Where two layers move the
/// same, the higher one shows. When the object is hidden, all clips end and everything is back in place.
/// </summary>
public abstract class ClipHost : Behaviour
{
    private readonly List<ClipPlayer> _layers = [];
    private ClipRig? _rig;
    private ClipSet? _clips;

    /// <summary>What can be played. One set may serve many objects.</summary>
    public ClipSet? Clips
    {
        get => _clips;
        set
        {
            _clips = value;
            if (IsRunning)
                PlayFirst();
        }
    }

    /// <summary>How fast time passes for all clips of this object; 0 holds them.</summary>
    [Authored]
    public float Speed { get; set; } = 1;

    internal ClipRig Rig => _rig ??= new ClipRig(Object);

    /// <summary>Looks up everything that the clips move and show, which otherwise happens when each first plays.</summary>
    public void Prepare()
    {
        foreach (var clip in Clips?.All ?? [])
            Rig.Find(clip);
    }

    internal virtual void Advance()
    {
        var seconds = Stage.Time.Delta * Speed;
        for (var i = 0; i < _layers.Count && IsRunning; i++)
            _layers[i].Advance(seconds);
    }

    /// <summary>Calls the operation of a mark on every behaviour of this object that has it.</summary>
    internal void Call(ClipMark mark)
    {
        var isHeard = false;
        for (var i = 0; i < Object.Behaviours.Count; i++)
        {
            var behaviour = Object.Behaviours[i];
            if (BehaviourRegistry.Find(behaviour.GetType().Name)?.Marks.GetValueOrDefault(mark.Call) is not { } call)
                continue;
            isHeard = true;
            Stage.Guard(behaviour, target => call(target, mark.Text));
        }

        if (!isHeard)
            Stage.Log.Missing("operation for a clip", mark.Call, Object.PathInTree());
    }

    internal abstract void OnPassEnded(ClipPlayer layer, Clip clip);

    internal ClipPlayer Layer(int index)
    {
        while (_layers.Count <= index)
            _layers.Add(new ClipPlayer(this, _layers.Count));
        return _layers[index];
    }

    /// <summary>A layer no longer moves a value: the next one below that does shows, or else what the game has set.</summary>
    internal void Release(ClipChannel channel)
    {
        channel.Yield();
        for (var i = _layers.Count - 1; i >= 0; i--)
        {
            if (_layers[i].Show(channel))
                return;
        }

        channel.Release();
    }

    /// <summary>The clip of a name; null, with a line in the log, when there is none.</summary>
    internal Clip? Find(string name)
    {
        var clip = Clips?.Find(name);
        if (clip is null)
            Stage.Log.Missing("clip", $"{Object.Name}: {name}", Object.PathInTree());
        return clip;
    }

    /// <summary>Goes on to the clip that follows one that has ended, unless another was started meanwhile.</summary>
    internal void PlayNext(ClipPlayer layer, Clip ended)
    {
        if (layer.Clip == ended && !layer.IsPlaying && ended.Next is { } name && Find(name) is { } next)
            layer.Start(next, next.Loops);
    }

    protected void StopAll()
    {
        foreach (var layer in _layers)
            layer.Stop();
    }

    protected override void OnEnabled()
    {
        Stage.Clips.Add(this);
        PlayFirst();
    }

    /// <summary>Switched off by itself, the behaviour holds the picture; it lets go when its object is hidden.</summary>
    protected override void OnDisabled()
    {
        Stage.Clips.Remove(this);
        if (Object.ActiveInTree)
            return;
        _rig?.ForgetSwitch();
        StopAll();
    }

    private void PlayFirst()
    {
        for (var i = 0; i < _clips?.First.Count; i++)
        {
            if (Layer(i).Clip is null)
                Layer(i).Start(_clips.First[i], _clips.First[i].Loops);
        }
    }
}
