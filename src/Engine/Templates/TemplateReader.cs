using System.Xml;
using System.Xml.Linq;
using Quillo.Engine.Animation;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Templates;

/// <summary>
/// Reads template files. A tag is a behaviour, a piece of the kit or a plain "Object"; "with" adds more behaviours,
/// and "Clips" holds the motion of the object around it.
/// </summary>
public sealed class TemplateReader(IAssetSource source)
{
    internal const string Ending = ".xml";

    private static readonly string[] KitFolders = ["UI/Kit", "UI/Figures"];

    private Dictionary<string, string>? _kitFiles;
    private readonly Dictionary<string, KitPiece> _kit = new(StringComparer.Ordinal);

    /// <summary>Reads the template at a path without ending.</summary>
    /// <exception cref="TemplateException">The file holds a mistake.</exception>
    /// <returns>The template, or null when there is no such file or it holds only clips.</returns>
    public Template? Read(string path)
    {
        var file = path + Ending;
        if (Load(file) is not { } root || root.Name.LocalName == "Clips")
            return null;
        var node = root.Name.LocalName == "Kit"
            ? Expand(new XElement(KitName(path)), NoScope(file))
            : Expand(root, NoScope(file));
        return new Template(path, node);
    }

    /// <summary>Reads a file that holds only clips, for objects that get theirs from code.</summary>
    /// <exception cref="TemplateException">The file holds a mistake.</exception>
    public ClipSet? ReadClips(string path) => new ClipReader(Load).ReadFile(path, static _ => null, inherited: null);

    private static TemplateScope NoScope(string file) => new(file, new Dictionary<string, string>(), [], outer: null);

    private static string KitName(string path) => path[(path.LastIndexOf('/') + 1)..];

    private XElement? Load(string file)
    {
        using var stream = source.Open(file);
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

    private TemplateNode Expand(XElement element, TemplateScope scope)
    {
        var tag = element.Name.LocalName;
        if (FindPiece(tag) is { } piece)
            return ExpandPiece(element, piece, scope);

        var node = new TemplateNode(tag, scope.PlaceOf(element));
        if (tag != "Object")
            AddBehaviour(node, tag, scope.PlaceOf(element));
        AddMoreBehaviours(node, element, scope);
        foreach (var attribute in element.Attributes())
            SetValue(node, attribute, scope, element);
        ExpandChildren(node, element.Elements(), scope);
        return node;
    }

    private TemplateNode ExpandPiece(XElement element, KitPiece piece, TemplateScope scope)
    {
        if (scope.IsWithin(piece.File))
            throw new TemplateException(scope.PlaceOf(element), $"'{piece.Name}' is made of itself.");

        var values = new Dictionary<string, string>(piece.Defaults);
        var others = new List<XAttribute>();
        foreach (var attribute in element.Attributes())
        {
            if (!values.ContainsKey(attribute.Name.LocalName))
                others.Add(attribute);
            else if (scope.Fill(attribute.Value) is { } value)
                values[attribute.Name.LocalName] = value;
        }

        var inner = new TemplateScope(piece.File, values, element.Elements(), scope, scope.User ?? scope.PlaceOf(element).ToString());
        var node = Expand(piece.Body, inner);
        node.Name = piece.Name;
        AddMoreBehaviours(node, element, scope);
        foreach (var attribute in others)
            SetValue(node, attribute, scope, element);
        if (!inner.ContentUsed)
            ExpandChildren(node, element.Elements(), scope);
        return node;
    }

    private void ExpandChildren(TemplateNode node, IEnumerable<XElement> elements, TemplateScope scope)
    {
        foreach (var element in elements)
        {
            if (element.Attribute("if") is { } condition && scope.Fill(condition.Value) is null or "false")
                continue;
            switch (element.Name.LocalName)
            {
                case "Slot":
                    scope.ContentUsed = true;
                    if (scope.Outer is { } outer)
                        ExpandChildren(node, scope.Content, outer);
                    break;
                case "Clips":
                    node.Clips = new ClipReader(Load).Read(element, scope, node.Clips);
                    break;
                default:
                    node.Children.Add(Expand(element, scope));
                    break;
            }
        }
    }

    private static void AddMoreBehaviours(TemplateNode node, XElement element, TemplateScope scope)
    {
        var names = scope.Fill((string?)element.Attribute("with") ?? "") ?? "";
        foreach (var name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            AddBehaviour(node, name, scope.PlaceOf(element));
    }

    private static void AddBehaviour(TemplateNode node, string name, SourcePlace place)
    {
        var type = BehaviourRegistry.Find(name)
            ?? throw new TemplateException(place, $"There is no tag or behaviour '{name}'.");
        if (IsGraphic(type) && node.Behaviours.Find(IsGraphic) is { } other)
            throw new TemplateException(place, $"An object has one picture: '{name}' can't stand beside '{other.Name}'.");
        node.Behaviours.Add(type);
    }

    private static bool IsGraphic(BehaviourType type) => type.Type.IsAssignableTo(typeof(Graphic));

    private static void SetValue(TemplateNode node, XAttribute attribute, TemplateScope scope, XElement element)
    {
        var name = attribute.Name.LocalName;
        if (name is "with" or "if" || scope.Fill(attribute.Value) is not { } text)
            return;
        if (name == "name")
        {
            node.Name = text;
            return;
        }

        if (ObjectValues.Names.Contains(name))
        {
            // A kit piece that is told to fill its parent gives up the size and place that it has by itself.
            if (name == "anchor" && text == "stretch")
                node.ObjectValues.RemoveAll(static value => value.Name is "size" or "pos");
            Put(node.ObjectValues, new TemplateValue(-1, name, text, scope.PlaceOf(element)));
            node.ObjectValues.Sort(static (one, other) => Order(one).CompareTo(Order(other)));
            return;
        }

        var dot = name.IndexOf('.');
        var plain = name[(dot + 1)..];
        var target = node.Behaviours.FindIndex(type => type.Knows(plain) && (dot < 0 || type.Name == name[..dot]));
        if (target < 0)
            throw new TemplateException(scope.PlaceOf(element), $"'{node.Name}' has no value '{name}'.");
        Put(node.BehaviourValues, new TemplateValue(target, plain, text, scope.PlaceOf(element)));
    }

    /// <summary>An anchor moves the pivot, so the values go in one fixed order, however they are written.</summary>
    private static int Order(TemplateValue value) => ObjectValues.Names.IndexOf(value.Name);

    private static void Put(List<TemplateValue> values, TemplateValue value)
    {
        values.RemoveAll(old => old.Name == value.Name && old.Target == value.Target);
        values.Add(value);
    }

    private KitPiece? FindPiece(string name)
    {
        if (_kit.TryGetValue(name, out var known))
            return known;
        _kitFiles ??= FindKitFiles();
        if (!_kitFiles.TryGetValue(name, out var file) || Load(file) is not { } root)
            return null;

        if (root.Name.LocalName != "Kit" || root.Elements().Count() != 1)
            throw new TemplateException(new SourcePlace(file, ((IXmlLineInfo)root).LineNumber), "A kit file has a 'Kit' element around exactly one other.");
        var defaults = root.Attributes().ToDictionary(value => value.Name.LocalName, value => value.Value);
        return _kit[name] = new KitPiece(name, file, defaults, root.Elements().Single());
    }

    private Dictionary<string, string> FindKitFiles()
    {
        var files = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (var file in KitFolders.SelectMany(source.List).Where(file => file.EndsWith(Ending, StringComparison.OrdinalIgnoreCase)))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (!files.TryAdd(name, file))
                throw new TemplateException(new SourcePlace(file, 1), $"There is a kit piece '{name}' already, in {files[name]}.");
        }

        return files;
    }
}
