using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;

namespace Quillo.Game.UI.Lists;

/// <summary>
/// A list of any length that has only as many objects as are seen. One that leaves the view comes back at the other end
/// and is filled anew. It stands on a scroll view whose content holds the hidden template of a cell and no layout.
/// </summary>
public sealed class ReuseScrollView : Behaviour
{
    private readonly Dictionary<int, SceneObject> _shown = [];
    private readonly Stack<SceneObject> _spare = [];
    private Action<SceneObject, int>? _fill;
    private ScrollView _view = null!;

    [Authored]
    public SceneObject Template { get; set; } = null!;

    /// <summary>Between two cells, on both axes.</summary>
    [Authored]
    public float Gap { get; set; }

    /// <summary>Cells side by side: columns of a list that scrolls down, rows of one that scrolls sideways.</summary>
    [Authored]
    public int Columns { get; set; } = 1;

    /// <summary>How many cells the whole list has.</summary>
    public int Count { get; private set; }

    /// <summary>The axis along which it scrolls, 0 sideways and 1 down.</summary>
    private int Axis => _view.Vertical ? 1 : 0;

    private Vector2 Pitch => Template.Transform.Size + new Vector2(Gap);

    /// <summary>Fills the list.</summary>
    /// <param name="count">How many cells there are.</param>
    /// <param name="fill">Makes a cell show what belongs to its place.</param>
    public void Setup(int count, Action<SceneObject, int> fill)
    {
        _fill = fill;
        Count = Math.Max(0, count);
        var lines = (Count + Columns - 1) / Columns;
        var size = _view.Content.Transform.Size;
        size[Axis] = Math.Max(0, (lines * Pitch[Axis]) - Gap);
        _view.Content.Transform.Size = size;
        foreach (var index in _shown.Keys.ToArray())
            Release(index);
        ShowSeen();
    }

    /// <summary>Fills all cells that are seen once more.</summary>
    public void Reload()
    {
        foreach (var (index, cell) in _shown)
            _fill?.Invoke(cell, index);
    }

    /// <summary>Brings a cell to the start of the view, as far as the list goes.</summary>
    public void ScrollTo(int index, float seconds = 0)
    {
        var position = Vector2.Zero;
        position[Axis] = index / Columns * Pitch[Axis];
        _view.ScrollTo(position, seconds);
        if (seconds == 0)
            ShowSeen();
    }

    /// <summary>The object that shows a cell; null while it is not seen.</summary>
    public SceneObject? Find(int index) => _shown.GetValueOrDefault(index);

    protected override void OnCreated()
    {
        _view = Object.Get<ScrollView>() ?? throw new InvalidOperationException($"'{Object.PathInTree()}' has no scroll view.");
        _view.Scrolled += ShowSeen;
        Template.SetActive(false);
    }

    private void ShowSeen()
    {
        var start = _view.Position[Axis];
        var end = start + _view.Content.Parent!.Transform.Size[Axis];
        var first = Math.Max(0, (int)MathF.Floor(start / Pitch[Axis])) * Columns;
        var last = Math.Min(Count, ((int)MathF.Floor(end / Pitch[Axis]) + 1) * Columns) - 1;
        foreach (var index in _shown.Keys.ToArray())
        {
            if (index < first || index > last)
                Release(index);
        }

        for (var index = first; index <= last; index++)
        {
            if (!_shown.ContainsKey(index))
                Show(index);
        }
    }

    private void Release(int index)
    {
        _shown.Remove(index, out var cell);
        cell!.SetActive(false);
        _spare.Push(cell);
    }

    private void Show(int index)
    {
        var cell = _spare.Count > 0 ? _spare.Pop() : Template.Clone();
        cell.Name = $"item_{index}";
        _shown.Add(index, cell);

        var (along, across) = (index / Columns, index % Columns);
        var steps = Axis == 1 ? new Vector2(across, -along) : new Vector2(along, -across);
        cell.Transform.AnchoredPosition = Template.Transform.AnchoredPosition + (steps * Pitch);
        cell.SetActive(true);
        _fill?.Invoke(cell, index);
    }
}
