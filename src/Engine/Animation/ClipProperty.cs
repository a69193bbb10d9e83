using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Templates;
using Vector2 = System.Numerics.Vector2;
using Vector4 = System.Numerics.Vector4;

namespace Quillo.Engine.Animation;

/// <summary>
/// A kind of value that tracks can change. Place, scale, turn and alpha are added to what the game has set, so a clip
/// suits objects of any place and size. The others replace what was there, until a clip plays that leaves them alone.
/// </summary>
/// <param name="Name">The attribute of a track.</param>
/// <param name="Read">Reads a key's text; null for sprites.</param>
/// <param name="Get">Reads the present value.</param>
/// <param name="Set">Changes it.</param>
internal sealed record ClipProperty(
    string Name,
    Func<PlainValues, string, Vector4>? Read,
    Func<ClipChannel, ClipValue> Get,
    Action<ClipChannel, ClipValue> Set)
{
    private static readonly Dictionary<string, ClipProperty> Known = new ClipProperty[]
    {
        Added("move", ReadPair, Vector4.Zero, static (transform, value) => transform.ClipOffset = new Vector2(value.X, value.Y)),
        Added("scale", ReadPair, Vector4.One, static (transform, value) => transform.ClipScale = new Vector2(value.X, value.Y)),
        Added("rotate", ReadNumber, Vector4.Zero, static (transform, value) => transform.ClipTurn = value.X),
        Added("alpha", ReadNumber, Vector4.One, static (transform, value) => transform.ClipAlpha = value.X),
        new(
            "active",
            static (values, text) => new Vector4(values.Bool(text) ? 1 : 0),
            static channel => new ClipValue(new Vector4(channel.Target.ActiveSelf ? 1 : 0)),
            static (channel, value) => channel.Target.SetActive(value.Numbers.X > 0.5f))
        {
            Jumps = true,
        },
        new(
            "size",
            ReadPair,
            static channel => new ClipValue(new Vector4(channel.Target.Transform.SizeDelta, 0, 0)),
            static (channel, value) => channel.Target.Transform.SizeDelta = new Vector2(value.Numbers.X, value.Numbers.Y)),
        new(
            "color",
            static (values, text) => values.Color(text).ToVector4().ToNumerics(),
            static channel => new ClipValue(((Graphic)channel.Behaviour!).Color.ToVector4().ToNumerics()),
            static (channel, value) => ((Graphic)channel.Behaviour!).Color = new Color(value.Numbers))
        {
            Needs = static type => type.Type.IsAssignableTo(typeof(Graphic)),
        },
        new(
            "sprite",
            Read: null,
            static channel => new ClipValue(default, ((Image)channel.Behaviour!).Sprite),
            static (channel, value) => ((Image)channel.Behaviour!).Sprite = value.Sprite)
        {
            Needs = static type => type.Type == typeof(Image),
            Jumps = true,
        },
    }.ToDictionary(property => property.Name);

    /// <summary>Its value goes straight from key to key.</summary>
    public bool Jumps { get; init; }

    /// <summary>What adds nothing, when the value is added to what the game has set.</summary>
    public ClipValue? Neutral { get; init; }

    /// <summary>Finds the behaviour that has the value; null when the object itself has it.</summary>
    public Func<BehaviourType, bool>? Needs { get; init; }

    /// <summary>The property of a name; any other name stands for an authored number of a behaviour.</summary>
    public static ClipProperty Find(string name) => Known.GetValueOrDefault(name) ?? Number(name);

    private static ClipProperty Added(
        string name,
        Func<PlainValues, string, Vector4> read,
        Vector4 neutral,
        Action<Transform, Vector4> set) => new(
        name,
        read,
        _ => new ClipValue(neutral),
        (channel, value) => set(channel.Target.Transform, value.Numbers))
    {
        Neutral = new ClipValue(neutral),
    };

    private static ClipProperty Number(string name) => new(
        name,
        ReadNumber,
        channel => new ClipValue(new Vector4(channel.BehaviourType!.Numbers[name].Get(channel.Behaviour!))),
        (channel, value) => channel.BehaviourType!.Numbers[name].Set(channel.Behaviour!, value.Numbers.X))
    {
        Needs = type => type.Numbers.ContainsKey(name),
    };

    private static Vector4 ReadNumber(PlainValues values, string text) => new(values.Float(text));

    private static Vector4 ReadPair(PlainValues values, string text) => new(values.Vector2(text), 0, 0);
}
