using Quillo.Engine.Routines;

namespace Quillo.Engine.Objects;

/// <summary>
/// What an object does. Moments come in this order: created, enabled, first frame, then every frame for
/// those that are <see cref="IUpdate"/>; disabled and destroyed at the end.
/// </summary>
public abstract class Behaviour
{
    private SceneObject? _object;
    private bool _created;
    private bool _firstFrameDone;
    private bool _enabled = true;

    public SceneObject Object => _object ?? throw new InvalidOperationException($"{GetType().Name} is not attached.");

    public Transform Transform => Object.Transform;

    public Stage Stage => Object.Stage;

    public string Name => Object.Name;

    public bool IsDestroyed { get; private set; }

    /// <summary>On, and its object active in the tree.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Nothing keeps it from running, which it does from the end of its first call on.</summary>
    internal bool MayRun => _enabled && !IsDestroyed && Object.ActiveInTree;

    /// <summary>The behaviour's own switch.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            if (_object is not null)
                Refresh();
        }
    }

    /// <summary>Lower numbers are called earlier in a frame.</summary>
    public virtual int UpdateOrder => 0;

    /// <summary>Starts a routine that ends when this behaviour's object is hidden or destroyed.</summary>
    public Routine StartRoutine(IEnumerator<Wait?> steps) => Stage.Routines.Start(steps, this);

    public void StopRoutines() => Stage.Routines.StopAll(this);

    /// <summary>Takes the behaviour off its object.</summary>
    public void Remove()
    {
        if (IsDestroyed)
            return;
        _enabled = false;
        Refresh();
        Die();
        Object.Detach(this);
    }

    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Comes once, after whoever made the object has set it up.</summary>
    protected virtual void OnFirstFrame()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    internal void AttachTo(SceneObject sceneObject)
    {
        if (_object is not null)
            throw new InvalidOperationException($"{GetType().Name} is attached already.");
        if (this is Drawing.Graphic graphic)
        {
            sceneObject.Graphic = sceneObject.Graphic is null
                ? graphic
                : throw new InvalidOperationException($"'{sceneObject.PathInTree()}' has a picture already, its {sceneObject.Graphic.GetType().Name}.");
        }

        _object = sceneObject;
        if (this is Layout.ILayoutGroup group)
            sceneObject.LayoutGroup = group;
        if (this is IApplicationListener listener)
            Stage.Scene.Listeners.Add(listener);
    }

    internal void Refresh()
    {
        if (!MayRun)
        {
            Halt();
            return;
        }

        if (!_created)
        {
            _created = true;
            Stage.Guard(this, static behaviour => behaviour.OnCreated());
        }

        // The first call may have hidden the object, or hidden it and shown it again.
        if (MayRun && !IsRunning)
            Run();
    }

    internal void RunFirstFrame()
    {
        if (_firstFrameDone || !IsRunning)
            return;
        _firstFrameDone = true;
        Stage.Guard(this, static behaviour => behaviour.OnFirstFrame());
    }

    internal void Die()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        if (this is IApplicationListener listener)
            Stage.Scene.Listeners.Remove(listener);
        if (Object.Graphic == this)
            Object.Graphic = null;
        if (Object.LayoutGroup == this)
            Object.LayoutGroup = null;
        if (_created)
            Stage.Guard(this, static behaviour => behaviour.OnDestroyed());
    }

    private void Run()
    {
        IsRunning = true;
        Stage.Scene.Add(this, awaitsFirstFrame: !_firstFrameDone);
        Stage.Guard(this, static behaviour => behaviour.OnEnabled());
    }

    private void Halt()
    {
        StopRoutines();
        if (!IsRunning)
            return;
        IsRunning = false;
        Stage.Scene.Remove(this);
        Stage.Guard(this, static behaviour => behaviour.OnDisabled());
    }
}
