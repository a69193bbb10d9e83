/*
 * Turns one FilmActor into Track elements, each of which names an object below the actor's path
 * and the property that it moves. Hops move the actor's own object, swaying moves go to Sway, the
 * keys to Way, and the other swaying and the pictures to Body. The wing beats beside Body, so it
 * follows the way but not what Body does.
 */
using System.Xml.Linq;
using static Quillo.ContentBuild.Films.ClipText;

namespace Quillo.ContentBuild.Films;

/// <summary>
/// The motion of an actor in the words of the engine's clips, whose y points upwards. Each kind moves an object of its
/// own, one inside the other, so that it adds up: arcs, swaying, the way from key to key, and the picture itself.
/// </summary>
internal sealed class ActorTracks(string path, FilmActor actor, Func<string, string> findSprite)
{
    public const string Sway = "Sway";
    public const string Way = "Way";
    public const string Body = "Body";
    public const string Wing = "Wing";

    private const string WayPath = $"/{Sway}/{Way}";
    private const string BodyPath = $"{WayPath}/{Body}";

    /// <summary>
    /// Film keys count y downwards, so y and turn change their sign: a key at y 5 is written as -5.
    /// </summary>
    public IEnumerable<XElement> Make() =>
    [
        .. Track("", "move", Hops()),
        .. actor.Sway.Where(Swinging.IsMove).GroupBy(Swinging.PropertyOf).SelectMany(sways => Track("/" + Sway, sways.Key, Swings(sways))),
        .. Keys("move", static key => Pair(key.X, -key.Y), usual: "0,0"),
        .. Keys("scale", static key => Pair(key.Size.X, key.Size.Y), usual: "1,1"),
        .. Keys("rotate", static key => Number(-key.Turn), usual: "0"),
        .. Keys("alpha", static key => Number(key.Alpha), usual: "1"),
        .. actor.Sway.Where(static sway => !Swinging.IsMove(sway)).GroupBy(Swinging.PropertyOf).SelectMany(sways => Track(BodyPath, sways.Key, Swings(sways))),
        .. Track(BodyPath, "sprite", Pictures()),
        .. Beats(),
    ];

    /// <summary>
    /// Sways of one property share a track, so they are put in order of time first.
    /// </summary>
    private static IEnumerable<string> Swings(IEnumerable<FilmSway> sways) =>
        sways.OrderBy(static sway => sway.From).SelectMany(Swinging.KeysOf);

    /// <summary>
    /// Without keys there is no element at all.
    /// </summary>
    private IEnumerable<XElement> Track(string child, string property, IEnumerable<string> keys)
    {
        var text = string.Join(' ', keys);
        if (text.Length > 0)
            yield return new XElement("Track", new XAttribute("of", path + child), new XAttribute(property, text));
    }

    /// <summary>
    /// Values are compared as written text, so "usual" must look just as Pair or Number writes it.
    /// A property that keeps its usual value at every key gets no track, nor does an actor without
    /// keys.
    /// </summary>
    private IEnumerable<XElement> Keys(string property, Func<FilmKey, string> valueOf, string usual) =>
        actor.Keys.All(key => valueOf(key) == usual)
            ? []
            : Track(WayPath, property, actor.Keys.Select(key => Key(key.At, valueOf(key), key.EaseName)));

    /// <summary>
    /// The hop belongs to the key where it lands; one on the first key has no effect. From a key at
    /// 1 to one at 3 with Hop 40, the height is 0 at 1, 40 at 2 and 0 at 3.
    /// </summary>
    private IEnumerable<string> Hops()
    {
        foreach (var (from, to) in actor.Keys.Zip(actor.Keys.Skip(1)).Where(static keys => keys.Second.Hop > 0))
        {
            yield return Key(from.At, "0,0", "hold");
            yield return Key((from.At + to.At) / 2, Pair(0, to.Hop), "out-quad");
            yield return Key(to.At, "0,0", "in-quad");
        }
    }

    /// <summary>
    /// The actor's own sprite is put in at 0, so that the track also covers the time before the
    /// first swap.
    /// </summary>
    private IEnumerable<string> Pictures() => actor.Swap.Count == 0
        ? []
        : actor.Swap.Prepend(new FilmSwap(0, actor.Sprite)).Select(swap => $"{Number(swap.At)}:{findSprite(swap.Sprite)}");

    /// <summary>Whoever changes into another picture has folded the wing.</summary>
    private IEnumerable<XElement> Beats()
    {
        if (actor.Wing is not { } wing)
            yield break;
        if (actor.Swap.Count > 0)
            yield return new XElement("Track", new XAttribute("of", $"{path}{WayPath}/{Wing}"), new XAttribute("active", $"0:true {Number(actor.Swap[0].At)}:false"));
        // The beat starts and ends at the same angle, so that it repeats without a jump: By 20 and
        // Period 4 give -20 at 0, 20 at 2 and -20 at 4.
        var (up, down) = (Number(wing.By), Number(-wing.By));
        yield return new XElement(
            "Track",
            new XAttribute("of", $"{path}{WayPath}/{Wing}"),
            new XAttribute("every", Number(wing.Period)),
            new XAttribute("rotate", $"0:{down} {Number(wing.Period / 2)}:{up} {Number(wing.Period)}:{down}"));
    }
}
