using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Utilities;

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
    private SceneObject? _pinned;
    private int _pinnedIndex;
    private ScrollView _view = null!;

    /// <summary>
    /// Tells in every frame in which the list moves how near each seen cell is to the middle of the view: 1 in it, and 0.5
    /// at the length of the view away from it.
    /// </summary>
    public event Action<SceneObject, float>? DistancePercentFromViewCenter;

    [Authored]
    public SceneObject Template { get; set; } = null!;

    /// <summary>Between two cells, on both axes.</summary>
    [Authored]
    public float Gap { get; set; }

    /// <summary>Cells side by side: columns of a list that scrolls down, rows of one that scrolls sideways.</summary>
    [Authored]
    public int Columns { get; set; } = 1;

    /// <summary>Whether the list runs upwards or leftwards: its first cell is at the other end, where it also begins.</summary>
    [Authored]
    public bool Reversed { get; set; }

    /// <summary>The chosen cell, or -1.</summary>
    public int Selected { get; private set; } = -1;

    /// <summary>How many cells the whole list has.</summary>
    public int Count { get; private set; }

    /// <summary>The axis along which it scrolls, 0 sideways and 1 down.</summary>
    private int Axis => _view.Vertical ? 1 : 0;

    private float ViewLength => _view.Content.Parent!.Transform.Size[Axis];

    private int Lines => (Count + Columns - 1) / Columns;

    private Vector2 Pitch => Template.Transform.Size + new Vector2(Gap);

    /// <summary>Fills the list.</summary>
    /// <param name="count">How many cells there are.</param>
    /// <param name="fill">Makes a cell show what belongs to its place.</param>
    public void Setup(int count, Action<SceneObject, int> fill)
    {
        _fill = fill;
        Count = Math.Max(0, count);
        if (Selected >= Count)
            Selected = -1;
        var size = _view.Content.Transform.Size;
        size[Axis] = Math.Max(0, (Lines * Pitch[Axis]) - Gap);
        _view.Content.Transform.Size = size;
        foreach (var index in _shown.Keys.ToArray())
            Release(index);
        if (Reversed)
            _view.ScrollTo(_view.Range);
        ShowSeen();
    }

    /// <summary>Chooses a cell; that one and the one chosen before are filled once more.</summary>
    public void Select(int index)
    {
        var before = Selected;
        Selected = index;
        foreach (var changed in new[] { before, index }.Distinct())
        {
            if (Find(changed) is { } cell)
                _fill?.Invoke(cell, changed);
        }
    }

    /// <summary>Fills all cells that are seen once more.</summary>
    public void Reload()
    {
        foreach (var (index, cell) in _shown)
            _fill?.Invoke(cell, index);
    }

    /// <summary>
    /// Lays an object over a cell, such as the player's own row over its place in a ranking. While the cell is out of
    /// sight, the object waits at the edge of the view behind which it is.
    /// </summary>
    public void Pin(SceneObject row, int index)
    {
        (_pinned, _pinnedIndex) = (row, index);
        row.SetParent(_view.Content);
        row.Transform.CopyPositionFrom(Template.Transform);
        ShowSeen();
    }

    /// <summary>Brings a cell to the start of the view, as far as the list goes.</summary>
    public void ScrollTo(int index, float seconds = 0)
    {
        var position = Vector2.Zero;
        position[Axis] = LineOf(index) * Pitch[Axis];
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
        var end = start + ViewLength;
        var firstLine = Math.Max(0, (int)MathF.Floor(start / Pitch[Axis]));
        var lastLine = Math.Min(Lines - 1, (int)MathF.Floor(end / Pitch[Axis]));
        foreach (var index in _shown.Keys.ToArray())
        {
            if (LineOf(index) < firstLine || LineOf(index) > lastLine)
                Release(index);
        }

        for (var line = firstLine; line <= lastLine; line++)
        {
            var first = (Reversed ? Lines - 1 - line : line) * Columns;
            for (var index = first; index < Math.Min(Count, first + Columns); index++)
            {
                if (!_shown.ContainsKey(index))
                    Show(index);
            }
        }

        PlacePinned(start);
        TellDistances(start + (ViewLength / 2));
    }

    private void PlacePinned(float start)
    {
        if (!_pinned.IsAlive())
            return;
        var (length, pitch) = (Template.Transform.Size[Axis], Pitch[Axis]);
        var last = Math.Max(start, start + ViewLength - length);
        var along = Math.Max(start, LineOf(_pinnedIndex) * pitch);

        // At the far edge its rim needs room too.
        if (along > last)
            along = Math.Max(start, last - (pitch - length));
        _pinned.Transform.AnchoredPosition = Template.Transform.AnchoredPosition + (Axis == 1 ? new Vector2(0, -along) : new Vector2(along, 0));

        // Cells that were made since must not cover it.
        _pinned.SiblingIndex = int.MaxValue;
    }

    private void TellDistances(float middle)
    {
        if (DistancePercentFromViewCenter is null)
            return;
        foreach (var (index, cell) in _shown)
        {
            var away = ((LineOf(index) + 0.5f) * Pitch[Axis]) - middle;
            DistancePercentFromViewCenter(cell, 1 - (0.5f * MathF.Abs(away) / ViewLength));
        }
    }

    /// <summary>Where a cell stands, counted from the start of the content.</summary>
    private int LineOf(int index) => Reversed ? Lines - 1 - (index / Columns) : index / Columns;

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

        var (along, across) = (LineOf(index), index % Columns);
        var steps = Axis == 1 ? new Vector2(across, -along) : new Vector2(along, -across);
        cell.Transform.AnchoredPosition = Template.Transform.AnchoredPosition + (steps * Pitch);
        cell.SetActive(true);
        _fill?.Invoke(cell, index);
    }
}
