using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Drawing.Meshes;

/// <summary>
/// The quads of one graphic in its object's own units. It keeps its memory when it is filled again.
/// </summary>
public sealed class QuadMesh
{
    private MeshVertex[] _vertices = new MeshVertex[4];
    private readonly List<MeshRun> _runs = [];

    public int QuadCount { get; private set; }

    public ReadOnlySpan<MeshVertex> Vertices => _vertices.AsSpan(0, QuadCount * 4);

    public ReadOnlySpan<MeshRun> Runs => CollectionsMarshal.AsSpan(_runs);

    public void Clear()
    {
        QuadCount = 0;
        _runs.Clear();
    }

    public void Add(TexturePage page, in Rect place, in Rect texels, Color color) =>
        Add(page, place, texels, color, color);

    /// <summary>Adds a rectangle whose color runs from its top to its bottom.</summary>
    public void Add(TexturePage page, in Rect place, in Rect texels, Color top, Color bottom)
    {
        var quad = Add(page);
        quad[0] = new MeshVertex(new Vector2(place.Min.X, place.Max.Y), texels.Min, top);
        quad[1] = new MeshVertex(place.Max, new Vector2(texels.Max.X, texels.Min.Y), top);
        quad[2] = new MeshVertex(place.Min, new Vector2(texels.Min.X, texels.Max.Y), bottom);
        quad[3] = new MeshVertex(new Vector2(place.Max.X, place.Min.Y), texels.Max, bottom);
    }

    /// <summary>
    /// Adds four corners to fill in: upper left, upper right, lower left, lower right. Texture places run from
    /// 0 to 1, downwards.
    /// </summary>
    public Span<MeshVertex> Add(TexturePage page)
    {
        if (_runs.Count == 0 || _runs[^1].Page != page)
            _runs.Add(new MeshRun(page, QuadCount, 0));
        ref var run = ref CollectionsMarshal.AsSpan(_runs)[^1];
        run = run with { Count = run.Count + 1 };

        var first = QuadCount * 4;
        if (first == _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        QuadCount++;
        return _vertices.AsSpan(first, 4);
    }
}
