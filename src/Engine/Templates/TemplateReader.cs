using System.Xml;
using System.Xml.Linq;
using Quillo.Engine.Animation;
using Quillo.Engine.Content;

namespace Quillo.Engine.Templates;

/// <summary>
/// Reads template files. A tag is a behaviour, a piece of the kit or a plain "Object"; "with" adds more behaviours,
/// and "Clips" holds the motion of the object around it.
/// </summary>
public sealed class TemplateReader
{
    internal const string Ending = ".xml";

    private static readonly string[] KitFolders = ["UI/Kit", "UI/Figures"];

    private readonly IAssetSource _source;
    private readonly TemplateNodes _nodes;
    private readonly Dictionary<string, KitPiece> _kit = new(StringComparer.Ordinal);
    private Dictionary<string, string>? _kitFiles;

    public TemplateReader(IAssetSource source)
    {
        _source = source;
        _nodes = new TemplateNodes(FindPiece, Load);
    }

    /// <summary>Reads the template at a path without ending.</summary>
    /// <exception cref="TemplateException">The file holds a mistake.</exception>
    /// <returns>The template, or null when there is no such file or it holds only clips.</returns>
    public Template? Read(string path)
    {
        var file = path + Ending;
        if (Load(file) is not { } root || root.Name.LocalName == "Clips")
            return null;
        var node = root.Name.LocalName == "Kit"
            ? _nodes.Expand(new XElement(KitName(path)), NoScope(file))
            : _nodes.Expand(root, NoScope(file));
        return new Template(path, node);
    }

    /// <summary>Reads a file that holds only clips, for objects that get theirs from code.</summary>
    /// <exception cref="TemplateException">The file holds a mistake.</exception>
    public ClipSet? ReadClips(string path) => new ClipReader(Load).ReadFile(path, static _ => null, inherited: null);

    private static TemplateScope NoScope(string file) => new(file, new Dictionary<string, string>(), [], outer: null);

    private static string KitName(string path) => path[(path.LastIndexOf('/') + 1)..];

    private XElement? Load(string file)
    {
        using var stream = _source.Open(file);
        if (stream is null)
            return null;
        try
        {
            // The reader of bytes looks for names of encodings first, which costs the game's start some milliseconds.
            using var text = new StreamReader(stream);
            return XDocument.Load(text, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException error)
        {
            throw new TemplateException(new SourcePlace(file, error.LineNumber), error.Message);
        }
    }

    private KitPiece? FindPiece(string name)
    {
        if (_kit.TryGetValue(name, out var known))
            return known;
        _kitFiles ??= FindKitFiles();
        if (!_kitFiles.TryGetValue(name, out var file) || Load(file) is not { } root)
            return null;
        return _kit[name] = KitPiece.Read(name, file, root);
    }

    private Dictionary<string, string> FindKitFiles()
    {
        var files = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (var file in KitFolders.SelectMany(_source.List).Where(file => file.EndsWith(Ending, StringComparison.OrdinalIgnoreCase)))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (!files.TryAdd(name, file))
                throw new TemplateException(new SourcePlace(file, 1), $"There is a kit piece '{name}' already, in {files[name]}.");
        }

        return files;
    }
}
