namespace Quillo.Engine.Objects;

/// <summary>The tree of all objects, and the calls that they get in a frame.</summary>
public sealed class Scene
{
    private readonly Stage _stage;
    private readonly List<Behaviour?> _updates = [];
    private readonly List<Behaviour> _newUpdates = [];
    private readonly List<SceneObject> _dying = [];
    private List<Behaviour> _awaitingFirstFrame = [];
    private List<Behaviour> _firstFrameBatch = [];
    private bool _updatesHaveGaps;

    internal Scene(Stage stage) => _stage = stage;

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    internal List<IApplicationListener> Listeners { get; } = [];

    /// <summary>The object at a path whose first part is a root's name.</summary>
    public SceneObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        var root = RootList.Find(candidate => candidate.Name == name);
        return slash < 0 ? root : root?.Find(path[(slash + 1)..]);
    }

    /// <summary>The first behaviour of a kind anywhere, shown or hidden.</summary>
    public T? FindFirst<T>()
        where T : class
    {
        foreach (var root in RootList)
        {
            if (root.GetInTree<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Destroys everything that does not outlive its scene, and ends its music.</summary>
    public void Clear()
    {
        _stage.Audio.Music.EndScene();
        foreach (var root in RootList.ToArray())
        {
            if (!root.IsLasting)
                root.DestroyNow();
        }
    }

    internal void Add(Behaviour behaviour, bool awaitsFirstFrame)
    {
        if (awaitsFirstFrame)
            _awaitingFirstFrame.Add(behaviour);
        if (behaviour is IUpdate)
            _newUpdates.Add(behaviour);
    }

    internal void Remove(Behaviour behaviour)
    {
        if (behaviour is not IUpdate || _newUpdates.Remove(behaviour))
            return;
        var index = _updates.IndexOf(behaviour);
        if (index < 0)
            return;
        _updates[index] = null;
        _updatesHaveGaps = true;
    }

    internal void DestroyLater(SceneObject sceneObject) => _dying.Add(sceneObject);

    internal void RunFirstFrames()
    {
        while (_awaitingFirstFrame.Count > 0)
        {
            var batch = _awaitingFirstFrame;
            (_awaitingFirstFrame, _firstFrameBatch) = (_firstFrameBatch, batch);

            // Somebody who settles the stage from a first frame gets through the rest of this batch before it goes on.
            for (var i = 0; i < batch.Count; i++)
                batch[i].RunFirstFrame();
            batch.Clear();
        }
    }

    internal void RunUpdates()
    {
        CloseGaps();
        TakeInNewUpdates();
        var count = _updates.Count;
        for (var i = 0; i < count; i++)
        {
            if (_updates[i] is { } behaviour)
                _stage.Guard(behaviour, static target => ((IUpdate)target).Update());
        }
    }

    internal void DestroyTheDying()
    {
        for (var i = 0; i < _dying.Count; i++)
            _dying[i].DestroyNow();
        _dying.Clear();
    }

    /// <summary>Who came last hears it first: what a window still changes then gets into the save, which was there before it.</summary>
    internal void Tell(Action<IApplicationListener> notice)
    {
        var listeners = Listeners.ToArray();
        for (var i = listeners.Length - 1; i >= 0; i--)
            _stage.Guard(listeners[i], notice);
    }

    private void CloseGaps()
    {
        if (!_updatesHaveGaps)
            return;
        _updates.RemoveAll(static behaviour => behaviour is null);
        _updatesHaveGaps = false;
    }

    private void TakeInNewUpdates()
    {
        foreach (var behaviour in _newUpdates)
        {
            var index = _updates.Count;
            while (index > 0 && _updates[index - 1]!.UpdateOrder > behaviour.UpdateOrder)
                index--;
            _updates.Insert(index, behaviour);
        }

        _newUpdates.Clear();
    }
}
