using Quillo.Engine.Objects;

namespace Quillo.Engine.Layout;

/// <summary>
/// The layouts that must place their children again. They run once a frame before drawing, the outer ones first,
/// or at once when somebody needs the result.
/// </summary>
public sealed class LayoutQueue
{
    private const int MaxRounds = 10;

    private readonly Stage _stage;
    private readonly List<Transform> _moved = [];
    private List<SceneObject> _waiting = [];
    private List<SceneObject> _running = [];
    private SceneObject? _arranged;

    internal LayoutQueue(Stage stage) => _stage = stage;

    /// <summary>Asks for the layout of an object and of those above that depend on its size.</summary>
    public void Request(SceneObject sceneObject)
    {
        for (var at = sceneObject; at is not null; at = at.Parent)
        {
            if (at.LayoutGroup is null)
            {
                if (at != sceneObject)
                    return;
                continue;
            }

            // A layout knows the sizes that it gives its own children.
            if (at == _arranged)
            {
                if (at != sceneObject)
                    return;
                continue;
            }

            if (!_waiting.Contains(at))
                _waiting.Add(at);
        }
    }

    /// <summary>Places all that lies below an object now, for code that needs sizes and places in this frame.</summary>
    public void RebuildNow(SceneObject sceneObject)
    {
        RequestBelow(sceneObject);
        Run();
    }

    public void Run()
    {
        for (var round = 0; HasWork(); round++)
        {
            if (round == MaxRounds)
            {
                _stage.Log.Broken($"The layout of '{_waiting[0].PathInTree()}' never settles.");
                _waiting.Clear();
                return;
            }

            (_waiting, _running) = (_running, _waiting);
            _running.Sort(static (one, other) => Depth(one).CompareTo(Depth(other)));
            foreach (var sceneObject in _running)
                Arrange(sceneObject);
            _running.Clear();
        }
    }

    /// <summary>Something above a layout changed; whether its size did is looked up before the next run.</summary>
    internal void Watch(Transform transform) => _moved.Add(transform);

    private bool HasWork()
    {
        // Reading a size brings it up to date, which asks for a layout where it changed.
        for (var i = 0; i < _moved.Count; i++)
            _ = _moved[i].Size;
        _moved.Clear();
        return _waiting.Count > 0;
    }

    private void Arrange(SceneObject sceneObject)
    {
        if (!sceneObject.ActiveInTree || sceneObject.LayoutGroup is not { } group)
            return;
        _arranged = sceneObject;
        _stage.Guard(group, static layout => layout.Arrange());
        _arranged = null;
    }

    private void RequestBelow(SceneObject sceneObject)
    {
        Request(sceneObject);
        foreach (var child in sceneObject.Children)
            RequestBelow(child);
    }

    private static int Depth(SceneObject sceneObject)
    {
        var depth = 0;
        for (var at = sceneObject.Parent; at is not null; at = at.Parent)
            depth++;
        return depth;
    }
}
