using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Objects;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Drawing;

/// <summary>
/// Throws up many small pictures: sparks, confetti, dust, bubbles. They come from anywhere in the object's rectangle,
/// or from its point when it has no size. Where two numbers are asked for, each picture gets its own between them.
/// </summary>
public sealed class Particles : Graphic, IUpdate
{
    private const float FadePart = 0.25f;
    private const int LeastRoom = 16;

    private readonly List<Particle> _flying = [];
    private Random _random = new(0);
    private float _playedFor;
    private float _due;
    private int _room = LeastRoom;

    /// <summary>Each is one of these, all of one atlas.</summary>
    [Authored]
    public Sprite[] Sprites { get; set; } = [];

    /// <summary>How many come at once in the beginning.</summary>
    [Authored]
    public int Burst { get; set; }

    /// <summary>How many follow in a second.</summary>
    [Authored]
    public float Rate { get; set; }

    /// <summary>Seconds until no more follow; 0 for never.</summary>
    [Authored]
    public float Seconds { get; set; }

    /// <summary>Whether they begin when the object shows, or only when they are told to.</summary>
    [Authored]
    public bool PlaysWhenShown { get; set; } = true;

    /// <summary>Seconds that each lasts.</summary>
    [Authored]
    public Vector2 Life { get; set; } = Vector2.One;

    /// <summary>Canvas units a second.</summary>
    [Authored]
    public Vector2 Speed { get; set; } = new(100);

    /// <summary>Where they fly: degrees against the clock, 0 to the right, 90 upwards.</summary>
    [Authored]
    public float Direction { get; set; } = 90;

    /// <summary>How many degrees the directions differ; 360 for all around.</summary>
    [Authored]
    public float Spread { get; set; } = 360;

    /// <summary>What pulls at them, in canvas units a second and second; downwards is negative.</summary>
    [Authored]
    public Vector2 Pull { get; set; }

    /// <summary>The part of its speed that the air takes from each in a second, 0 to 1.</summary>
    [Authored]
    public float Drag { get; set; }

    /// <summary>The size at the start, 1 for that of the sprite.</summary>
    [Authored]
    public Vector2 Sizes { get; set; } = Vector2.One;

    /// <summary>By what the size has changed at the end.</summary>
    [Authored]
    public float Grows { get; set; } = 1;

    /// <summary>Degrees that each turns in a second.</summary>
    [Authored]
    public Vector2 Spin { get; set; }

    /// <summary>Whether new ones come.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>How many are in the air.</summary>
    public int Count => _flying.Count;

    public void Play()
    {
        _random = new Random((int)Stage.Time.Frame);
        _playedFor = 0;
        _due = 0;
        IsPlaying = true;
        Throw(Burst);
    }

    /// <summary>Lets no more come; those in the air fly on to their end.</summary>
    public void Stop() => IsPlaying = false;

    public void Update()
    {
        var seconds = Stage.Time.Delta;
        if (_flying.Count > 0)
        {
            for (var i = _flying.Count - 1; i >= 0; i--)
                Move(i, seconds);
            MarkChanged();
        }

        if (!IsPlaying)
            return;
        _playedFor += seconds;
        _due += Rate * seconds;
        Throw((int)_due);
        _due -= (int)_due;
        IsPlaying = Rate > 0 && (Seconds <= 0 || _playedFor < Seconds);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysWhenShown)
            Play();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _flying.Clear();
        MarkChanged();
        IsPlaying = false;
    }

    /// <summary>The number of quads seldom changes: for another one, all that is seen must be put in order anew.</summary>
    protected internal override bool Covers(Vector2 world) => false;

    protected override void BuildMesh(QuadMesh mesh)
    {
        if (_flying.Count == 0)
            return;
        while (_room < _flying.Count)
            _room *= 2;
        foreach (var particle in _flying)
            Add(mesh.Add(particle.Sprite.Page), particle);
        var nowhere = new MeshVertex(_flying[0].Place, default, Color.Transparent);
        for (var i = _flying.Count; i < _room; i++)
            mesh.Add(_flying[0].Sprite.Page).Fill(nowhere);
    }

    private static void Add(Span<MeshVertex> quad, in Particle particle)
    {
        var sprite = particle.Sprite;
        var part = particle.Age / particle.Life;
        var color = new Color(Color.White, Math.Min(1, (1 - part) / FadePart));
        var half = sprite.Body.Size / 2 * float.Lerp(particle.Scale, particle.EndScale, part);
        var (sin, cos) = MathF.SinCos(particle.Turn * (MathF.PI / 180));
        var right = new Vector2(cos, sin) * half.X;
        var up = new Vector2(-sin, cos) * half.Y;
        var (from, to) = (sprite.Texels.Min, sprite.Texels.Max);
        quad[0] = new MeshVertex(particle.Place - right + up, from, color);
        quad[1] = new MeshVertex(particle.Place + right + up, new Vector2(to.X, from.Y), color);
        quad[2] = new MeshVertex(particle.Place - right - up, new Vector2(from.X, to.Y), color);
        quad[3] = new MeshVertex(particle.Place + right - up, to, color);
    }

    private void Throw(int count)
    {
        for (var i = 0; i < count && Sprites.Length > 0; i++)
        {
            var (sin, cos) = MathF.SinCos((Direction + (Spread * (_random.NextSingle() - 0.5f))) * (MathF.PI / 180));
            var scale = Between(Sizes);
            _flying.Add(new Particle
            {
                Sprite = Sprites[_random.Next(Sprites.Length)],
                Place = Transform.Corner + (Transform.Size * new Vector2(_random.NextSingle(), _random.NextSingle())),
                Speed = new Vector2(cos, sin) * Between(Speed),
                Life = Math.Max(0.01f, Between(Life)),
                Turn = Spin == Vector2.Zero ? 0 : 360 * _random.NextSingle(),
                Spin = Between(Spin),
                Scale = scale,
                EndScale = scale * Grows,
            });
        }
    }

    private void Move(int index, float seconds)
    {
        var particle = _flying[index];
        particle.Age += seconds;
        if (particle.Age >= particle.Life)
        {
            _flying[index] = _flying[^1];
            _flying.RemoveAt(_flying.Count - 1);
            return;
        }

        particle.Speed = (particle.Speed * MathF.Pow(1 - Drag, seconds)) + (Pull * seconds);
        particle.Place += particle.Speed * seconds;
        particle.Turn += particle.Spin * seconds;
        _flying[index] = particle;
    }

    private float Between(Vector2 ends) => float.Lerp(ends.X, ends.Y, _random.NextSingle());

    private struct Particle
    {
        public Sprite Sprite;
        public Vector2 Place;
        public Vector2 Speed;
        public float Life;
        public float Age;
        public float Turn;
        public float Spin;
        public float Scale;
        public float EndScale;
    }
}
