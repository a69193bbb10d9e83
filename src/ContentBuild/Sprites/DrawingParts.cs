/*
 * Replaces each image element that links to an .svg file by a group with the contents of that
 * drawing, right in the given document. The linked file is read with Drawing.Load, which calls
 * TakeIn again, so deeper links are resolved before the outer group is made. Each link gets its
 * own prefix for ids and for the references to them, or gradients of the same name would clash.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quillo.ContentBuild.Sprites;

/// <summary>
/// Puts other drawings into one that names them: &lt;image href="../Dishes/dish-burger-2.svg" transform="scale(3)"/&gt;.
/// </summary>
internal static partial class DrawingParts
{
    /// <summary>
    /// These placed or named the image and are not passed on; others, such as transform, move to
    /// the group.
    /// </summary>
    private static readonly string[] Replaced = ["href", "x", "y", "width", "height"];

    /// <returns>The paths of what was taken in.</returns>
    public static IReadOnlyCollection<string> TakeIn(XDocument svg, string file)
    {
        var parts = new HashSet<string>();
        // The array is needed because replacing elements would disturb a search that is still
        // running.
        var links = svg.Descendants()
            .Where(static element => element.Name.LocalName == "image" && IsDrawing(Drawing.LinkOf(element)?.Value))
            .ToArray();
        // Prefixes pile up with depth: an id "a" that became "part1-a" inside a part is
        // "part0-part1-a" in the outer drawing.
        for (var i = 0; i < links.Length; i++)
            links[i].ReplaceWith(MakeGroup(links[i], file, $"part{i}-", parts));
        return parts;
    }

    private static bool IsDrawing(string? link) => link?.EndsWith(".svg", StringComparison.Ordinal) == true;

    private static XElement MakeGroup(XElement image, string file, string prefix, HashSet<string> parts)
    {
        // Links count from the folder of the drawing that holds them, not from the working
        // directory.
        var path = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, Drawing.LinkOf(image)!.Value));
        if (!File.Exists(path))
            throw new ContentException($"There is no drawing \"{path}\" to take in.", file, (image as System.Xml.IXmlLineInfo).LineNumber);
        var drawing = Drawing.Load(path);
        parts.Add(path);
        parts.UnionWith(drawing.Parts);
        var part = new XElement(drawing.Svg.Root!);
        // Descendants leaves out the root, whose attributes are lost anyway: only its child nodes
        // go into the group.
        foreach (var attribute in part.Descendants().Attributes())
            attribute.Value = Rename(attribute, prefix);
        return new XElement(
            image.Name.Namespace + "g",
            image.Attributes().Where(static attribute => !Replaced.Contains(attribute.Name.LocalName)),
            part.Nodes());
    }

    /// <summary>Drawings call their gradients alike.</summary>
    private static string Rename(XAttribute attribute, string prefix) => attribute.Name.LocalName switch
    {
        "id" => prefix + attribute.Value,
        "href" when attribute.Value.StartsWith('#') => "#" + prefix + attribute.Value[1..],
        _ => Reference().Replace(attribute.Value, $"url(#{prefix}"),
    };

    /// <summary>
    /// Matches just the opening, so the replacement slips the prefix in before the id: url(#a)
    /// becomes url(#part0-a).
    /// </summary>
    [GeneratedRegex(@"url\(#")]
    private static partial Regex Reference();
}
