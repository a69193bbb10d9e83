using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Objects;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Drawing.Rendering;

/// <summary>
/// Everything that is seen, in the order in which it is drawn. Quads keep their place in one vertex array from
/// frame to frame: what moves is written again in place, and only a new order, a larger picture or a graphic that
/// leaves the room kept for it makes a new plan. Pictures that do not overlap change places where that saves a
/// change of texture.
/// </summary>
public sealed class DrawList
{
    private const int SearchDepth = 24;
    private const int UsualTouched = 1024;

    /// <summary>Of 255: what is paler than this is not seen.</summary>
    private const float LeastAlpha = 20;

    private readonly Stage _stage;
    private readonly List<Graphic> _items = [];
    private readonly List<Graphic> _touched = [];
    private readonly List<Canvas> _canvases = [];
    private readonly List<DrawBatch> _spareBatches = [];
    private readonly List<DrawBatch> _batches = [];
    private VertexPositionColorTexture[] _vertices = new VertexPositionColorTexture[4096];
    private int _mostTouched = UsualTouched;
    private bool _orderIsStale = true;
    private bool _planIsStale = true;

    internal DrawList(Stage stage) => _stage = stage;

    public IReadOnlyList<DrawBatch> Batches => _batches;

    internal ScreenInfo Screen => _stage.Screen;

    /// <summary>All corners, four a quad, in the cameras' world units.</summary>
    public VertexPositionColorTexture[] Vertices => _vertices;

    public int QuadCount { get; private set; }

    /// <summary>Grows whenever a vertex changed, so that an unchanged picture is not sent again.</summary>
    public long Version { get; private set; }

    /// <summary>All shown graphics, from the back to the front.</summary>
    public IReadOnlyList<Graphic> Items
    {
        get
        {
            if (_orderIsStale)
                Sort();
            return _items;
        }
    }

    public void InvalidateOrder() => _orderIsStale = true;

    /// <summary>Brings the vertices up to date with the scene.</summary>
    public void Prepare()
    {
        if (_orderIsStale)
            Sort();

        // Building a mesh may touch others, such as a label that grows its bubble.
        for (var i = 0; i < _touched.Count; i++)
            Update(_touched[i]);

        if (_planIsStale)
            Plan();
        else
            WriteTouched();

        foreach (var graphic in _touched)
            graphic.Slot.IsTouched = false;
        _touched.Clear();
    }

    /// <summary>The frontmost picture under a point of the screen that catches taps.</summary>
    public Graphic? Hit(Vector2 screenPoint)
    {
        var items = Items;
        for (var i = items.Count - 1; i >= 0; i--)
        {
            if (IsHit(items[i], screenPoint))
                return items[i];
        }

        return null;
    }

    /// <summary>Adds all pictures under a point that catch taps to a list, the frontmost first.</summary>
    public void HitAll(Vector2 screenPoint, List<Graphic> into)
    {
        var items = Items;
        for (var i = items.Count - 1; i >= 0; i--)
        {
            if (IsHit(items[i], screenPoint))
                into.Add(items[i]);
        }
    }

    /// <summary>The frontmost picture that is seen at a point, whether it catches taps or not. Mere light hides nothing.</summary>
    public Graphic? See(Vector2 screenPoint)
    {
        var items = Items;
        for (var i = items.Count - 1; i >= 0; i--)
        {
            if (IsSeen(items[i], screenPoint))
                return items[i];
        }

        return null;
    }

    internal void Touch(Graphic graphic)
    {
        var slot = graphic.Slot;
        if (slot.IsTouched)
            return;
        slot.IsTouched = true;
        _touched.Add(graphic);
    }

    /// <summary>Without this, a game that nobody looks at would keep all that it ever showed.</summary>
    internal void ForgetDestroyed()
    {
        if (_touched.Count < _mostTouched)
            return;
        _touched.RemoveAll(static graphic => graphic.IsDestroyed);
        _mostTouched = Math.Max(UsualTouched, _touched.Count * 2);
    }

    private static bool IsHit(Graphic graphic, Vector2 screenPoint)
    {
        if (!graphic.Touch)
            return false;
        var world = graphic.Slot.Camera.ToWorld(screenPoint);
        return graphic.Catches(world) && graphic.Slot.Clip?.LetsTouch(world) != false;
    }

    private static bool IsSeen(Graphic graphic, Vector2 screenPoint)
    {
        if (graphic.Glows || graphic.Transform.WorldAlpha * graphic.Tint.A < LeastAlpha)
            return false;
        var world = graphic.Slot.Camera.ToWorld(screenPoint);
        return graphic.Covers(world) && graphic.Slot.Clip?.WorldRect.Contains(world) != false;
    }

    private void Sort()
    {
        _orderIsStale = false;
        _planIsStale = true;
        foreach (var graphic in _items)
            graphic.Slot.IsListed = false;
        _items.Clear();
        _canvases.Clear();

        foreach (var root in _stage.Scene.Roots)
            CollectCanvases(root);
        SortCanvases();
        foreach (var canvas in _canvases)
            Collect(canvas.Object, canvas, canvas.Camera ?? _stage.UiCamera, canvas.Object.Parent?.GetAbove<ClipArea>());
    }

    private void CollectCanvases(SceneObject sceneObject)
    {
        if (!sceneObject.ActiveInTree)
            return;
        if (sceneObject.Get<Canvas>() is { IsRunning: true } canvas)
            _canvases.Add(canvas);
        foreach (var child in sceneObject.ChildList)
            CollectCanvases(child);
    }

    /// <summary>A stable insertion sort: there are few canvases, mostly in order, and it allocates nothing.</summary>
    private void SortCanvases()
    {
        for (var i = 1; i < _canvases.Count; i++)
        {
            var canvas = _canvases[i];
            var at = i;
            for (; at > 0 && IsAbove(_canvases[at - 1], canvas); at--)
                _canvases[at] = _canvases[at - 1];
            _canvases[at] = canvas;
        }
    }

    private bool IsAbove(Canvas one, Canvas other)
    {
        var order = (one.Camera ?? _stage.UiCamera).Order.CompareTo((other.Camera ?? _stage.UiCamera).Order);
        return order > 0 || (order == 0 && one.Order > other.Order);
    }

    private void Collect(SceneObject sceneObject, Canvas canvas, Camera camera, ClipArea? clip)
    {
        if (!sceneObject.ActiveInTree)
            return;
        if (sceneObject.Get<Canvas>() is { IsRunning: true } own && own != canvas)
            return;
        if (sceneObject.Get<ClipArea>() is { IsRunning: true } area)
        {
            area.Outer = clip;
            clip = area;
        }

        if (sceneObject.Graphic is { IsRunning: true } graphic)
        {
            var slot = graphic.Slot;
            slot.IsListed = true;
            slot.Camera = camera;
            slot.Clip = clip;
            _items.Add(graphic);

            // What was hidden while the screen changed learns its size only now, and may need other quads for it.
            sceneObject.Transform.Settle();
            if (slot.NeedsMesh)
                Touch(graphic);
        }

        foreach (var child in sceneObject.ChildList)
            Collect(child, canvas, camera, clip);
    }

    private void Update(Graphic graphic)
    {
        var slot = graphic.Slot;
        if (!slot.IsListed || !graphic.IsRunning)
            return;
        graphic.Transform.Settle();
        if (slot.NeedsMesh)
            _stage.Guard(graphic, static target => target.Rebuild());
        if (_planIsStale)
            return;

        if (!Fits(graphic))
        {
            _planIsStale = true;
            return;
        }

        var bounds = Bounds(graphic);
        if (slot.Reserved.Contains(bounds))
            return;
        slot.Margin = Math.Max(slot.Margin * 2, bounds.Size.Length() * 0.2f);
        _planIsStale = true;
    }

    private static bool Fits(Graphic graphic)
    {
        var runs = graphic.Mesh.Runs;
        var slots = graphic.Slot.Runs;
        if (runs.Length != slots.Count)
            return false;
        for (var i = 0; i < runs.Length; i++)
        {
            if (runs[i].Count > slots[i].Capacity || runs[i].Page != graphic.Slot.Pages[i])
                return false;
        }

        return true;
    }

    private static Rect Bounds(Graphic graphic)
    {
        var bounds = Rect.Nothing;
        ref readonly var world = ref graphic.Transform.World;
        foreach (ref readonly var vertex in graphic.Mesh.Vertices)
            bounds = bounds.With(Vector2.Transform(vertex.Place, world));
        return bounds;
    }

    private void Plan()
    {
        _planIsStale = false;

        // A spare batch must not keep what is gone.
        foreach (var batch in _batches)
            batch.Members.Clear();
        _spareBatches.AddRange(_batches);
        _batches.Clear();
        foreach (var graphic in _items)
            PlanGraphic(graphic);

        QuadCount = 0;
        foreach (var batch in _batches)
        {
            batch.First = QuadCount;
            foreach (var member in batch.Members)
            {
                var slots = member.Graphic.Slot.Runs;
                slots[member.Run] = slots[member.Run] with { First = QuadCount };
                QuadCount += slots[member.Run].Capacity;
            }

            batch.Count = QuadCount - batch.First;
        }

        if (_vertices.Length < QuadCount * 4)
            _vertices = new VertexPositionColorTexture[Math.Max(QuadCount * 4, _vertices.Length * 2)];
        foreach (var graphic in _items)
            Write(graphic);
        Version++;
    }

    private void PlanGraphic(Graphic graphic)
    {
        var slot = graphic.Slot;
        slot.Runs.Clear();
        slot.Pages.Clear();
        if (graphic.Mesh.QuadCount == 0)
            return;

        slot.Reserved = Bounds(graphic).Grown(slot.Margin);
        var runs = graphic.Mesh.Runs;
        for (var i = 0; i < runs.Length; i++)
        {
            slot.Pages.Add(runs[i].Page);
            slot.Runs.Add(new SlotRun(0, Capacity(runs[i].Count, slot.Clip is not null)));
            BatchFor(runs[i].Page, slot.Camera, slot.Reserved).Add(graphic, i, slot.Reserved);
        }
    }

    /// <summary>Numbers that roll change their length by a digit or two; a clipped turned quad becomes two.</summary>
    private static int Capacity(int quads, bool clipped) =>
        clipped ? quads * 3 : quads <= 1 ? quads : (quads + 7) & ~7;

    private DrawBatch BatchFor(TexturePage page, Camera camera, in Rect place)
    {
        var last = Math.Max(0, _batches.Count - SearchDepth);
        for (var i = _batches.Count - 1; i >= last; i--)
        {
            var batch = _batches[i];
            if (batch.Camera != camera)
                break;
            if (batch.Page == page)
                return batch;
            if (batch.Covers(place))
                break;
        }

        var added = _spareBatches.Count > 0 ? _spareBatches[^1] : new DrawBatch();
        if (_spareBatches.Count > 0)
            _spareBatches.RemoveAt(_spareBatches.Count - 1);
        added.Reset(page, camera);
        _batches.Add(added);
        return added;
    }

    private void WriteTouched()
    {
        var wrote = false;
        foreach (var graphic in _touched)
        {
            if (!graphic.Slot.IsListed)
                continue;
            Write(graphic);
            wrote = true;
        }

        if (wrote)
            Version++;
    }

    private void Write(Graphic graphic)
    {
        var slot = graphic.Slot;
        var runs = graphic.Mesh.Runs;
        var alpha = graphic.Transform.WorldAlpha;
        for (var i = 0; i < runs.Length && i < slot.Runs.Count; i++)
        {
            var vertices = graphic.Mesh.Vertices.Slice(runs[i].First * 4, runs[i].Count * 4);
            var target = _vertices.AsSpan(slot.Runs[i].First * 4, slot.Runs[i].Capacity * 4);
            var written = slot.Clip is null
                ? WriteWhole(graphic, vertices, target, alpha)
                : Clipping.Write(vertices, target, graphic.Transform.World, slot.Clip.WorldRect, new Tint(graphic.Tint, alpha, graphic.Glows));
            target[written..].Clear();
        }
    }

    private static int WriteWhole(
        Graphic graphic,
        ReadOnlySpan<MeshVertex> vertices,
        Span<VertexPositionColorTexture> target,
        float alpha)
    {
        ref readonly var world = ref graphic.Transform.World;
        var tint = new Tint(graphic.Tint, alpha, graphic.Glows);
        for (var i = 0; i < vertices.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            ref var written = ref target[i];
            var place = Vector2.Transform(vertex.Place, world);
            written.Position = new Microsoft.Xna.Framework.Vector3(place.X, place.Y, 0);
            written.TextureCoordinate = new Microsoft.Xna.Framework.Vector2(vertex.Texel.X, vertex.Texel.Y);
            written.Color = tint.Apply(vertex.Color);
        }

        return vertices.Length;
    }
}
