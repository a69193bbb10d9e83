using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Sprites;

namespace Quillo.ContentBuild.Rooms;

/// <summary>Writes the templates of a room: its two backgrounds, each piece of furniture, and who lives there.</summary>
internal sealed class RoomTemplates(RoomSource source, JobOutput output)
{
    private const string Size = "1625 966";

    /// <summary>Above all furniture and those who live with it.</summary>
    private const int FrontQueue = 89;

    /// <summary>Seconds by which a guest waves later than the one before.</summary>
    private const float SecondsBetweenGuests = 1.3f;

    /// <summary>What moves by itself in a figure, in the order in which it is drawn, and how.</summary>
    private static readonly (string Name, string Motion)[] Limbs = [("eyes", "blink"), ("arm-far", "wave-far"), ("arm", "wave")];

    private int _guests;

    public void Write()
    {
        Write("Background", Frame([.. Wings("background"), Image("background", "0 0", new Vector2(0.5f), "background")]));
        if (File.Exists(Path.Combine(source.Folder, "dirty.svg")))
            Write("Dirt", Frame([.. Wings("dirty").Select(Wiped), WithLoose(Wiped(Image("dirty", "0 0", new Vector2(0.5f), "dirty"))), .. Shades()]));
        Write("Living", Frame([.. source.Room.Living.Select(Dweller), .. Shades().Select(InFront)]));

        for (var place = 0; place < source.Room.Places.Count; place++)
        {
            var styles = source.Room.Places[place].Styles;
            for (var style = 0; style <= styles.Count; style++)
                Write(source.ItemId(place, style), Piece(source.Room.Places[place], style));
        }
    }

    private void Write(string name, XElement template)
    {
        using var file = output.Create($"{source.Target}/{name}.xml");
        template.Save(file);
    }

    /// <summary>
    /// Mirror images of what is as wide as the room continue it in wider windows. They reach a little into it, so that no seam
    /// shows.
    /// </summary>
    /// <param name="drawing">The wide drawing.</param>
    /// <param name="left">Where it begins in the room.</param>
    private IEnumerable<XElement> Wings(string drawing, float left = 0)
    {
        var size = Load(drawing).Size;
        return size.X < RoomFile.Width ? [] : new[] { 0.25f, RoomFile.Width - 0.25f }.Select(edge => new XElement(
            "Image",
            new XAttribute("place", Pair(new Vector2((2 * (edge - left)) - (size.X / 2), size.Y / 2))),
            new XAttribute("size", Pair(size)),
            new XAttribute("flip", "true"),
            Sprite(drawing)));
    }

    /// <summary>Beside the room it grows darker towards the window's edges: there is nothing to do there.</summary>
    private static IEnumerable<XElement> Shades() => new[] { -0.25f, 1.25f }.Select(static middle => new XElement(
        "Image",
        new XAttribute("place", Pair(new Vector2(middle * RoomFile.Width, RoomFile.Height / 2))),
        new XAttribute("size", Pair(new Vector2(RoomFile.Width / 2f, RoomFile.Height))),
        new XAttribute("flip", middle > 1),
        new XAttribute("sprite", "UICommon/side")));

    private static XElement InFront(XElement picture)
    {
        picture.Add(new XAttribute("with", "RoomDweller"), new XAttribute("queue", FrontQueue));
        return picture;
    }

    /// <summary>Lets the broom wipe a picture off.</summary>
    private static XElement Wiped(XElement picture)
    {
        picture.Name = "Object";
        picture.Add(new XAttribute("with", "RoomDirt"));
        return picture;
    }

    private XElement WithLoose(XElement dirt)
    {
        dirt.Add(new XAttribute("loose", string.Join(';', source.Room.Loose)));
        return dirt;
    }

    /// <summary>The sprite stands two levels deep, since the game hands on the sprites of such children to the next piece.</summary>
    private XElement Piece(RoomPlace place, int style)
    {
        var corner = style == 0 ? place.Old : place.Styles[style - 1].At;
        var foot = new Vector2(0.5f, 0);
        var drawing = RoomSource.DrawingName(place.Name, style);
        var part = new XElement("Object", Place(drawing, corner, foot), new XAttribute("name", "01"));
        part.Add(Wings(drawing, RoomFile.ReadPoint(corner, source.File).X));
        part.Add(new XElement("Image", new XAttribute("name", "01"), new XAttribute("margin", "0"), Sprite(drawing)));
        if (style > 0)
            part.Add(Guests(drawing, place.Styles[style - 1].Guests));
        return Frame([part], new XAttribute("with", "TapShape"), new XAttribute("corners", place.Tap));
    }

    private XElement Dweller(RoomDweller dweller)
    {
        var numbers = dweller.Pivot.Split(' ').Select(text => float.Parse(text, CultureInfo.InvariantCulture)).ToArray();
        var image = Image(dweller.Name, dweller.At, new Vector2(numbers[0], numbers[1]), dweller.Name);
        image.Add(
            new XAttribute("with", "RoomDweller"),
            new XAttribute("queue", dweller.Queue),
            TimeOf(dweller),
            dweller is { Tracks.Count: 0, Tap: null } ? null : ClipsOf(dweller),
            LimbsOf(dweller.Name),
            Guests(dweller.Name, dweller.Guests));
        return image;
    }

    private static XElement ClipsOf(RoomDweller dweller) => new(
        "Clips",
        new XAttribute("play", "live"),
        new XElement(
            "Clip",
            new XAttribute("name", "live"),
            new XAttribute("length", "60"),
            new XAttribute("loop", "true"),
            dweller.Tracks.Select(Track)),
        dweller.Tap is { } tap ? new XElement("Clip", new XAttribute("name", "answer"), new XAttribute("next", "live"), Track(tap)) : null);

    private IEnumerable<XElement> Guests(string host, IReadOnlyList<string> names)
    {
        foreach (var name in names)
        {
            var drawing = $"{host}-{name}";
            var guest = Moving(drawing, name, "breathe");
            guest.Add(LimbsOf(drawing));
            _guests++;
            yield return guest;
        }
    }

    private IEnumerable<XElement> LimbsOf(string figure) => Limbs
        .Where(limb => File.Exists(FileOf($"{figure}-{limb.Name}")))
        .Select(limb => Moving($"{figure}-{limb.Name}", limb.Name, limb.Motion));

    /// <summary>A part as large as what it belongs to, so that it lies where it was drawn; it turns about its pivot.</summary>
    private XElement Moving(string drawing, string name, string motion)
    {
        var part = Load(drawing);
        var pivot = part.Pivot is { } point ? new Vector2(point.X / part.Size.X, 1 - (point.Y / part.Size.Y)) : new Vector2(0.5f);
        var image = Image(name, "0 0", pivot, drawing);
        image.Add(new XElement(
            "Clips",
            new XAttribute("from", "Kit/MotionGuest"),
            new XAttribute("play", motion),
            new XAttribute("later", _guests * SecondsBetweenGuests)));
        return image;
    }

    private static XElement Track(RoomTrack track) => new(
        "Track",
        track.Every > 0 ? new XAttribute("every", track.Every) : null,
        Optional("move", track.Move),
        Optional("scale", track.Scale),
        Optional("rotate", track.Rotate),
        Optional("alpha", track.Alpha));

    private static XAttribute? Optional(string name, string? value) => value is null ? null : new XAttribute(name, value);

    /// <summary>The attributes that say when it is there.</summary>
    private XAttribute[] TimeOf(RoomDweller dweller) => dweller.When.Split(' ') switch
    {
        ["always"] => [new XAttribute("when", "Clean")],
        ["dirty"] => [new XAttribute("when", "Dirty")],
        ["before", var place] => [new XAttribute("when", "BeforeNode"), new XAttribute("node", source.NodeId(place))],
        [var place, var style] => [new XAttribute("when", "WithNode"), new XAttribute("node", source.NodeId(place)), new XAttribute("style", style)],
        _ => [new XAttribute("when", "WithNode"), new XAttribute("node", source.NodeId(dweller.When))],
    };

    private static XElement Frame(IEnumerable<XElement> children, params XAttribute[] attributes) =>
        new("Object", new XAttribute("size", Size), attributes, children);

    private XElement Image(string name, string corner, Vector2 pivot, string drawing) =>
        new("Image", new XAttribute("name", name), Place(drawing, corner, pivot), Sprite(drawing));

    private XAttribute Sprite(string drawing) => new("sprite", $"{source.Target}/Pictures/{drawing}");

    /// <summary>The attributes that put a drawing's corner where it was drawn, hanging on its pivot.</summary>
    private XAttribute[] Place(string drawing, string corner, Vector2 pivot)
    {
        var (x, y) = RoomFile.ReadPoint(corner, source.File);
        var size = Load(drawing).Size;
        return
        [
            new XAttribute("pivot", Pair(pivot)),
            new XAttribute("place", Pair(new Vector2(x, y) + (size * new Vector2(pivot.X, 1 - pivot.Y)))),
            new XAttribute("size", Pair(size)),
        ];
    }

    private Drawing Load(string drawing)
    {
        var file = FileOf(drawing);
        return File.Exists(file) ? Drawing.Load(file) : throw new ContentException($"The room has no drawing \"{drawing}\".", source.File);
    }

    private string FileOf(string drawing) => Path.Combine(source.Folder, drawing + ".svg");

    private static string Pair(Vector2 pair) => string.Create(CultureInfo.InvariantCulture, $"{pair.X} {pair.Y}");
}
