/*
 * Builds the XML tree of one film: the ground, signs and actors of the story, then the end and the
 * verdict, which stay hidden until the story is over, and last the clip that moves it all. Make
 * puts the parts together, and every sprite name passes through findSprite on its way into the
 * tree. The clip finds its targets by the names given to the objects, so both sides have to agree
 * on them.
 */
using System.Xml.Linq;
using static Quillo.ContentBuild.Films.ClipText;

namespace Quillo.ContentBuild.Films;

/// <summary>Makes the template of a film. It plays when it is shown.</summary>
/// <param name="name">By which its texts are found.</param>
/// <param name="findSprite">Gives a sprite its atlas.</param>
internal sealed class FilmTemplate(string name, Func<string, string> findSprite)
{
    private const string Size = "1334 750";

    /// <summary>Seconds of the story, and of the whole film.</summary>
    private const float StoryEnds = 11.6f;
    private const float Length = 15;

    /// <summary>
    /// XElement unfolds the sequences in place, so signs come before actors, and actors keep the
    /// film's order from back to front.
    /// </summary>
    public XElement Make(Film film) => new(
        "Object",
        new XAttribute("name", name),
        new XAttribute("size", Size),
        new XAttribute("with", "SoundCue"),
        Image("Back", "back"),
        film.Signs.Select(MakeSign),
        film.Actors.Select(MakeActor),
        MakeEnd(film),
        MakeVerdict(film.End),
        new XElement("Clips", new XAttribute("play", "story"), MakeStory(film)));

    /// <summary>
    /// The box is 1.4 times as high as the letters: size 50 gives a height of 70.
    /// </summary>
    private static XElement MakeSign(FilmSign sign, int index) => new(
        "Heading",
        new XAttribute("name", $"Sign{index}"),
        new XAttribute("text", sign.Text),
        new XAttribute("size", $"{Number(sign.Width)} {Number(sign.Size * 1.4f)}"),
        new XAttribute("fontSize", Number(sign.Size)),
        new XAttribute("color", sign.Color),
        Place(sign.X, sign.Y));

    private static XAttribute Place(float x, float y) => new("place", $"{Number(x)} {Number(y)}");

    private static XElement Chain(string child, XElement inner) => new("Object", new XAttribute("name", child), inner);

    /// <summary>
    /// MakeActor names the object with this and MakeStory its tracks. Both count along film.Actors,
    /// so the numbers match.
    /// </summary>
    private static string NameOf(int actor) => $"Actor{actor}";

    private XElement Image(string child, string sprite) =>
        new("Image", new XAttribute("name", child), new XAttribute("sprite", findSprite(sprite)));

    /// <summary>
    /// Films measure y downwards and turn clockwise, and both signs flip here: a thing at 10, 20
    /// with a turn of 15 gets pos "10 -20" and rotate "-15". Mirroring negates only the horizontal
    /// scale.
    /// </summary>
    private XElement Image(string child, FilmThing thing)
    {
        var image = Image(child, thing.Sprite);
        image.Add(
            new XAttribute("pos", $"{Number(thing.X)} {Number(-thing.Y)}"),
            new XAttribute("scale", $"{Number(thing.Mirror ? -thing.Scale : thing.Scale)} {Number(thing.Scale)}"),
            new XAttribute("rotate", Number(-thing.Turn)));
        return image;
    }

    private IEnumerable<XElement> Images(string child, IEnumerable<FilmThing> things) =>
        things.Select((thing, index) => Image($"{child}{index}", thing));

    /// <summary>
    /// Nests the actor from the outside in: ActorN, the sway, the way, and in that the body and
    /// perhaps a wing behind it in the list. Sway and way are separate objects, so each can have
    /// its own motion and the two add up.
    /// </summary>
    private XElement MakeActor(FilmActor actor, int index)
    {
        var way = Chain(ActorTracks.Way, Image(ActorTracks.Body, actor.Sprite));
        if (actor.Wing is { } wing)
            way.Add(Image(ActorTracks.Wing, new FilmThing("pigeon-wing", wing.X, wing.Y)));
        var chain = Chain(NameOf(index), Chain(ActorTracks.Sway, way));
        chain.Add(Place(0, 0));
        return chain;
    }

    /// <summary>
    /// Starts inactive, and the story clip switches it on. The color is cherry unless the ground is
    /// "last-cherry", which gets grape, so that the two differ.
    /// </summary>
    private XElement MakeEnd(Film film) => new(
        "FilmEnd",
        new XAttribute("name", "End"),
        new XAttribute("active", "false"),
        new XAttribute("ground", findSprite(film.Last)),
        new XAttribute("color", film.Last == "last-cherry" ? "grape" : "cherry"),
        new XAttribute("title", $"&key.Film_{name}"),
        new XAttribute("line", $"&key.Film_{name}_line"),
        Images("Thing", film.End.Product));

    /// <summary>
    /// Without anything to wear the three attributes are left out, as XElement skips null. The rows
    /// are shifted from the film's coordinates: a thing at 136, 0 lands at "0 -62" in the first and
    /// at "0 -150" in the second.
    /// </summary>
    private XElement MakeVerdict(FilmEnd end) => new(
        "FilmVerdict",
        new XAttribute("name", "Verdict"),
        new XAttribute("active", "false"),
        new XAttribute("cat", findSprite(end.Cat.Sprite)),
        new XAttribute("turn", Number(-end.Cat.Turn)),
        end.Wears is { } wears
            ? new[]
            {
                new XAttribute("wears", findSprite(wears.Sprite)),
                new XAttribute("wearsAt", $"0 {Number(-wears.Y)}"),
                new XAttribute("wearsScale", Number(wears.Scale)),
            }
            : null,
        Images("First", end.First.Select(static thing => thing with { X = thing.X - 136, Y = thing.Y + 62 })),
        Images("Second", end.Second.Select(static thing => thing with { X = thing.X - 136, Y = thing.Y + 150 })));

    /// <summary>
    /// The End and Verdict tracks read "0:false 11.6:true", which leaves both on screen for the
    /// last 3.4 of the 15 seconds. The part names must equal those that MakeEnd and MakeVerdict
    /// give.
    /// </summary>
    private XElement MakeStory(Film film) => new(
        "Clip",
        new XAttribute("name", "story"),
        new XAttribute("length", Number(Length)),
        film.Actors.SelectMany((actor, index) => new ActorTracks(NameOf(index), actor, findSprite).Make()),
        new[] { "End", "Verdict" }.Select(static part => new XElement(
            "Track", new XAttribute("of", part), new XAttribute("active", $"0:false {Number(StoryEnds)}:true"))),
        film.Sounds.Select(static sound => new XElement(
            "Mark", new XAttribute("at", Number(sound.At)), new XAttribute("call", "PlaySound"), new XAttribute("text", sound.Name))));
}
