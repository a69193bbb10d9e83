/*
 * Holds an SVG document together with what its root element says about the sprite: size, stretch
 * borders, inset and pivot. Load reads a file and first merges the drawings it links to; FromList
 * parses the text of a list entry. Both end in the private constructor, which reads and checks the
 * attributes, so a finished Drawing has a positive size and borders that fit into it. Errors go
 * through Broken, which adds the file and the best line it knows.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Quillo.ContentBuild.Sprites;

/// <summary>An SVG drawing that becomes one sprite.</summary>
public sealed class Drawing
{
    public const string EmojiFolder = "emoji/";

    private readonly int _listLine;

    /// <summary>
    /// The order matters: Broken needs File and _listLine, the Read methods need Svg, and the check
    /// of the borders needs Size.
    /// </summary>
    private Drawing(string name, string file, XDocument svg, IReadOnlyCollection<string> parts, int listLine = 0)
    {
        Name = name;
        File = file;
        Parts = parts;
        _listLine = listLine;
        Svg = svg;
        Size = ReadSize();
        Slice = ReadBorders("data-slice");
        Inset = ReadBorders("data-inset");
        // Without the attribute the pivot stays null, which differs from a pivot at 0 0.
        Pivot = ReadNumbers("data-pivot", 2) is [var x, var y] ? new Vector2(x, y) : null;
        // X and Z are the left and right borders, Y and W the top and bottom ones. In a drawing
        // 100 wide, 40 and 70 are refused.
        if (Slice.X + Slice.Z > Size.X || Slice.Y + Slice.W > Size.Y)
            throw Broken(svg.Root!, "data-slice leaves no middle to stretch.");
    }

    public string Name { get; }

    public string File { get; }

    public XDocument Svg { get; }

    /// <summary>The paths of all drawings that it takes in, also by way of others.</summary>
    public IReadOnlyCollection<string> Parts { get; }

    public Vector2 Size { get; }

    public Vector2? Pivot { get; }

    public Vector4 Slice { get; }

    public Vector4 Inset { get; }

    public bool HasText => Svg.Descendants().Any(element => element.Name.LocalName == "text");

    /// <summary>The links to the emoji pictures that it takes in.</summary>
    public IEnumerable<string> EmojiLinks => Svg.Descendants()
        .Where(element => element.Name.LocalName == "image")
        .Select(image => LinkOf(image)?.Value)
        .OfType<string>()
        .Where(link => link.StartsWith(EmojiFolder, StringComparison.Ordinal));

    public static Drawing Load(string file)
    {
        try
        {
            var svg = XDocument.Load(file, LoadOptions.SetLineInfo);
            // TakeIn changes svg in place and runs before the constructor, so HasText and
            // EmojiLinks also see what came from other drawings.
            return new Drawing(Path.GetFileNameWithoutExtension(file), file, svg, DrawingParts.TakeIn(svg, file));
        }
        catch (XmlException exception)
        {
            throw new ContentException($"This is no sound SVG: {exception.Message}", file, exception.LineNumber);
        }
    }

    /// <summary>A drawing that an entry of a list describes: messages name the list.</summary>
    public static Drawing FromList(string name, string svg, string listFile, int listLine) =>
        new(name, listFile, XDocument.Parse(svg), parts: [], listLine);

    /// <summary>
    /// Compares the local name, so that both href and the older xlink:href are found.
    /// </summary>
    public static XAttribute? LinkOf(XElement image) => image.Attributes().FirstOrDefault(attribute => attribute.Name.LocalName == "href");

    /// <summary>The error to throw for a part of this drawing.</summary>
    public ContentException Broken(XObject part, string reason) =>
        new(reason, File, part is IXmlLineInfo line && line.HasLineInfo() ? line.LineNumber : _listLine);

    private Vector2 ReadSize()
    {
        if (Svg.Root!.Name.LocalName != "svg")
            throw Broken(Svg.Root, "This is no SVG drawing.");
        // A missing attribute gives null and ends in the error below; one with a unit, such as
        // "100px", already fails in ReadNumbers.
        if (ReadNumbers("width", 1) is [var width] && ReadNumbers("height", 1) is [var height] && width > 0 && height > 0)
            return new Vector2(width, height);
        throw Broken(Svg.Root, "The drawing needs a width and a height.");
    }

    /// <summary>
    /// A missing attribute means four zeros, that is, no borders.
    /// </summary>
    private Vector4 ReadBorders(string attribute) =>
        ReadNumbers(attribute, 4) is [var left, var top, var right, var bottom] ? new Vector4(left, top, right, bottom) : default;

    /// <summary>
    /// Null means that the attribute is missing; one that is there but malformed throws.
    /// </summary>
    private float[]? ReadNumbers(string attribute, int count)
    {
        if (Svg.Root!.Attribute(attribute) is not { } value)
            return null;

        var words = value.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        for (var i = 0; i < count; i++)
        {
            // The count is tested first, so words[i] stays in range: "4 4 4" for four numbers
            // throws in the first round. The invariant culture keeps the point as decimal sign on
            // every machine.
            if (words.Length != count || !float.TryParse(words[i], CultureInfo.InvariantCulture, out numbers[i]))
                throw Broken(Svg.Root, $"{attribute} needs {count} numbers, not \"{value.Value}\".");
        }

        return numbers;
    }
}
