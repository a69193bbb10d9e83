namespace Quillo.Engine.Content;

/// <summary>A page that fills from the top. It remembers how far down each stretch of its width is taken.</summary>
public sealed class Skyline
{
    private readonly int _maxHeight;
    private readonly List<(int X, int Y, int Width)> _edge;

    public Skyline(int width, int maxHeight)
    {
        Width = width;
        _maxHeight = maxHeight;
        _edge = [(0, 0, width)];
    }

    public int Width { get; }

    /// <summary>How far down the page is taken.</summary>
    public int Height { get; private set; }

    /// <summary>Puts a rectangle where its lower edge ends highest, if it fits at all.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (x, y) = (0, 0);
        var best = (Start: -1, Y: int.MaxValue);
        for (var start = 0; start < _edge.Count && _edge[start].X + width <= Width; start++)
        {
            var top = FindTop(start, width);
            if (top < best.Y)
                best = (start, top);
        }

        if (best.Start < 0 || best.Y + height > _maxHeight)
            return false;

        (x, y) = (_edge[best.Start].X, best.Y);
        Cover(best.Start, x, y + height, width);
        Height = Math.Max(Height, y + height);
        return true;
    }

    private int FindTop(int start, int width)
    {
        var top = 0;
        for (var i = start; width > 0; i++)
        {
            top = Math.Max(top, _edge[i].Y);
            width -= _edge[i].Width;
        }

        return top;
    }

    private void Cover(int start, int x, int y, int width)
    {
        var end = x + width;
        while (start < _edge.Count && _edge[start].X + _edge[start].Width <= end)
            _edge.RemoveAt(start);
        if (start < _edge.Count && _edge[start].X < end)
        {
            var rest = _edge[start];
            _edge[start] = (end, rest.Y, rest.X + rest.Width - end);
        }

        _edge.Insert(start, (x, y, width));
    }
}
