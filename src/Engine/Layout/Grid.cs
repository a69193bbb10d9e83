using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Layout;

/// <summary>
/// Places children in cells of one size, row by row from the top left. Children with a size of their own stand in
/// the middle of their cell, others fill it.
/// </summary>
public sealed class Grid : LayoutGroup
{
    private Vector2 _cellSize;
    private Vector2 _gap;
    private int _columns;
    private Vector2 _cell = Vector2.Zero;

    /// <summary>0 on an axis means: as large as the largest child.</summary>
    [Authored]
    public Vector2 CellSize
    {
        get => _cellSize;
        set => Change(ref _cellSize, value);
    }

    [Authored]
    public Vector2 Gap
    {
        get => _gap;
        set => Change(ref _gap, value);
    }

    /// <summary>Cells in a row; 0 wraps where the object's width ends.</summary>
    [Authored]
    public int Columns
    {
        get => _columns;
        set => Change(ref _columns, value);
    }

    protected override float ContentSize(int axis)
    {
        _cell[axis] = _cellSize[axis];
        foreach (var size in Wanted)
        {
            if (_cellSize[axis] == 0)
                _cell[axis] = MathF.Max(_cell[axis], size);
        }

        if (Shown.Count == 0)
            return 0;
        var columns = Math.Min(CountColumns(), Shown.Count);
        var count = axis == 0 ? columns : (Shown.Count + columns - 1) / columns;
        return (count * _cell[axis]) + ((count - 1) * _gap[axis]);
    }

    protected override void ResizeChildren(int axis)
    {
        _ = ContentSize(axis);
        foreach (var child in Shown)
        {
            if (!child.Transform.HasOwnSize(axis) && child.Get<ILayoutItem>() is not null)
                Resize(child, axis, _cell[axis]);
        }
    }

    protected override void PlaceChildren()
    {
        var columns = CountColumns();
        var pitch = _cell + _gap;
        var rows = (Shown.Count + columns - 1) / columns;
        var content = (new Vector2(Math.Min(columns, Shown.Count), rows) * pitch) - _gap;
        var corner = (InnerSize - content) * Align.ToPart();
        for (var i = 0; i < Shown.Count; i++)
        {
            var fromTopLeft = new Vector2(i % columns, i / columns) * pitch;
            var inCell = (_cell - Shown[i].Transform.Size) / 2;
            Place(Shown[i], corner + new Vector2(fromTopLeft.X, content.Y - _cell.Y - fromTopLeft.Y) + inCell);
        }
    }

    private int CountColumns()
    {
        if (_columns > 0)
            return _columns;
        var width = InnerSize.X;
        var pitch = _cell.X + _gap.X;
        return width <= 0 || pitch <= 0 || FitsContent(0)
            ? Math.Max(1, Shown.Count)
            : Math.Max(1, (int)((width + _gap.X + 0.01f) / pitch));
    }
}
