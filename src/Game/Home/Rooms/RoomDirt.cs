using System.Globalization;
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Rooms;

/// <summary>The dirt over a room's picture. A broom wipes it off in strokes of the whole width, with a soft, ragged edge.</summary>
public sealed class RoomDirt : Graphic, IUpdate
{
    public const int Strokes = 3;

    private const int Columns = 48;
    private const int Rows = 28;
    private const float Softness = 60;
    private const float Raggedness = 20;

    private readonly float[] _wiped = new float[Strokes];
    private LooseThing[] _things = [];
    private Sprite? _sprite;
    private string _loose = "";

    /// <summary>The outlines of sheets and boxes: "x,y x,y x,y;x,y ...".</summary>
    [Authored]
    public string Loose
    {
        get => _loose;
        set
        {
            _loose = value;
            _things = [.. value.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(static outline => new LooseThing([.. outline.Split(' ').Select(ReadPoint)]))];
        }
    }

    /// <summary>Whether something is still in the air.</summary>
    public bool IsFlying => Array.Exists(_things, static thing => thing.IsFlying);

    [Authored]
    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            _sprite = value;
            MarkChanged();
        }
    }

    /// <summary>Wipes up to a part of the width: to the right, back to the left, and to the right again, each time lower.</summary>
    public void Wipe(int stroke, float part)
    {
        _wiped[stroke] = part;
        foreach (var thing in _things)
        {
            if (!thing.HasLeft && LeftAt(thing.Middle, _sprite?.Size ?? Vector2.One) < 0.5f)
                thing.Leave();
        }

        MarkChanged();
    }

    public void Update()
    {
        if (!IsFlying)
            return;
        foreach (var thing in _things.Where(static thing => thing.IsFlying))
            thing.Fly(Stage.Time.Delta);
        MarkChanged();
    }

    protected override void BuildMesh(QuadMesh mesh)
    {
        if (_sprite is not { } sprite)
            return;
        var isWhole = Array.TrueForAll(_wiped, static part => part <= 0);
        var (columns, rows) = isWhole ? (1, 1) : (Columns, Rows);
        var step = Vector2.One / new Vector2(columns, rows);
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                var quad = mesh.Add(sprite.Page);
                quad[0] = Corner(sprite, step * new Vector2(column, row));
                quad[1] = Corner(sprite, step * new Vector2(column + 1, row));
                quad[2] = Corner(sprite, step * new Vector2(column, row + 1));
                quad[3] = Corner(sprite, step * new Vector2(column + 1, row + 1));
            }
        }

        foreach (var thing in _things.Where(static thing => thing.IsFlying))
            AddThing(mesh, sprite, thing);
    }

    private static Vector2 ReadPoint(string text)
    {
        var numbers = text.Split(',');
        return new Vector2(float.Parse(numbers[0], CultureInfo.InvariantCulture), float.Parse(numbers[1], CultureInfo.InvariantCulture));
    }

    /// <summary>Cuts a thing out of the drawing, in triangles around its middle.</summary>
    private void AddThing(QuadMesh mesh, Sprite sprite, LooseThing thing)
    {
        for (var i = 0; i < thing.Corners.Count; i++)
        {
            var quad = mesh.Add(sprite.Page);
            quad[0] = Moved(thing.Middle);
            quad[1] = Moved(thing.Corners[i]);
            quad[2] = quad[3] = Moved(thing.Corners[(i + 1) % thing.Corners.Count]);
        }

        MeshVertex Moved(Vector2 point)
        {
            var part = (new Vector2(point.X, sprite.Size.Y - point.Y) - sprite.Body.Min) / sprite.Body.Size;
            return Vertex(sprite, thing.Move(point, sprite.Size.X), part with { Y = 1 - part.Y }, thing.Alpha);
        }
    }

    /// <param name="sprite">The drawing.</param>
    /// <param name="part">Of the drawing's pixels, counted from their upper left corner.</param>
    private MeshVertex Corner(Sprite sprite, Vector2 part)
    {
        var place = new Vector2(sprite.Body.Min.X + (sprite.Body.Size.X * part.X), sprite.Body.Max.Y - (sprite.Body.Size.Y * part.Y));
        var point = place with { Y = sprite.Size.Y - place.Y };
        var isBare = Array.Exists(_things, thing => thing.HasLeft && thing.Covered(point));
        return Vertex(sprite, point, part, isBare ? 0 : LeftAt(point, sprite.Size));
    }

    private MeshVertex Vertex(Sprite sprite, Vector2 point, Vector2 part, float alpha) => new(
        Transform.Corner + (new Vector2(point.X, sprite.Size.Y - point.Y) * Transform.Size / sprite.Size),
        sprite.Texels.Min + (sprite.Texels.Size * part),
        new Microsoft.Xna.Framework.Color(255, 255, 255, (int)(alpha * 255)));

    /// <summary>How much dirt is left at a point, 0 to 1.</summary>
    private float LeftAt(Vector2 point, Vector2 size)
    {
        var height = size.Y / Strokes;
        var reach = (height / 2) + Raggedness;
        var edge = reach + (MathF.Sin((point.X * 0.37f) + (point.Y * 0.61f)) * Raggedness);
        var left = 1f;
        for (var stroke = 0; stroke < Strokes; stroke++)
        {
            if (_wiped[stroke] <= 0)
                continue;

            // The broom comes from beyond one wall and leaves through the other.
            var way = (_wiped[stroke] * (size.X + (4 * reach))) - (2 * reach);
            var ahead = (stroke % 2 == 0 ? point.X : size.X - point.X) - way;
            var aside = point.Y - ((stroke + 0.5f) * height);
            var distance = new Vector2(MathF.Max(0, ahead), aside).Length();
            left = MathF.Min(left, Math.Clamp((distance - edge) / Softness, 0, 1));
        }

        return left;
    }
}
