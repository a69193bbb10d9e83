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
    private List<SceneObject> _waiting = [];
    private List<SceneObject> _running = [];

    internal LayoutQueue(Stage stage) => _stage = stage;

    /// <summary>Asks for the layout of an object and of those above that depend on its size.</summary>
    public void Request(SceneObject sceneObject)
    {
        for (var at = sceneObject; at is not null; at = at.Parent)
        {
            if (at.Get<ILayoutGroup>() is null)
            {
                if (at != sceneObject)
                    return;
                continue;
            }

            if (!_waiting.Contains(at))
                _waiting.Add(at);
        }
    }

    public void Run()
    {
        for (var round = 0; _waiting.Count > 0; round++)
        {
            if (round == MaxRounds)
            {
                _stage.Log.Warn($"The layout of '{_waiting[0].PathInTree()}' never settles.");
                _waiting.Clear();
                return;
            }

            (_waiting, _running) = (_running, _waiting);
            _running.Sort(static (one, other) => Depth(one).CompareTo(Depth(other)));
            foreach (var sceneObject in _running)
            {
                if (sceneObject.ActiveInTree && sceneObject.Get<ILayoutGroup>() is { } group)
                    _stage.Guard(group, static layout => layout.Arrange());
            }

            _running.Clear();
        }
    }

    private static int Depth(SceneObject sceneObject)
    {
        var depth = 0;
        for (var at = sceneObject.Parent; at is not null; at = at.Parent)
            depth++;
        return depth;
    }
}
