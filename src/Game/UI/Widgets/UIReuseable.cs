using Quillo.Engine.Objects;
using Quillo.Game.Utilities;

namespace Quillo.Game.UI.Widgets;

/// <summary>
/// A place in a long list that has a cell only while it lies in a certain area. All places share their cells: one that
/// leaves the area gives its cell to the next that comes in.
/// </summary>
public sealed class UIReuseable : Behaviour, IUpdate
{
    private SceneObject _template = null!;
    private SceneObject _area = null!;
    private Action<SceneObject>? _initChild;
    private SceneObject? _cell;

    /// <param name="childTemplate">A cell, of which the others are copies.</param>
    /// <param name="availableRect">The area.</param>
    /// <param name="initChildCallback">Fills a cell that comes to this place.</param>
    public void Init(SceneObject childTemplate, SceneObject availableRect, Action<SceneObject> initChildCallback) =>
        (_template, _area, _initChild) = (childTemplate, availableRect, initChildCallback);

    public static void ClearPool() => Manager<Cells>.Instance.Clear();

    public void Update()
    {
        if (_initChild is null)
            return;
        var isWanted = _area.Transform.Contains(Transform.Position);
        if (isWanted && _cell is null)
        {
            _cell = GetReusedCell();
            _initChild(_cell);
        }
        else if (!isWanted && _cell is not null)
        {
            Manager<Cells>.Instance.Push(_cell);
            _cell = null;
        }
    }

    private SceneObject GetReusedCell()
    {
        SceneObject? cell;
        while (Manager<Cells>.Instance.TryPop(out cell) && !cell.IsAlive())
        {
        }

        cell ??= _template.Clone(Object);
        cell.Transform.ChangeParent(Object);
        cell.Transform.Size = Transform.Size;
        cell.SetActive(true);
        return cell;
    }

    private sealed class Cells : Stack<SceneObject>;
}
