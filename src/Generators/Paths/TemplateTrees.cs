/*
 * Turns the XML templates of a build into trees of objects and indexes them by path, by name and
 * by the behaviours they carry. Read is the only way in: under one lock it refreshes the static
 * cache, reads the kit again if a piece has changed, expands each template and hands the results
 * to a new instance. The instance's lookups are filled once and then only read, but the trees in
 * them are shared with the cache, so nobody may change them.
 */
using System.Collections.Immutable;
using System.Xml;
using Microsoft.CodeAnalysis;
using Quillo.Engine.Templates;
using Quillo.Generators.Views;

namespace Quillo.Generators.Paths;

/// <summary>The objects of all templates. What was read for one build serves the next as long as no text has changed.</summary>
internal sealed class TemplateTrees
{
    private static readonly object _lock = new();
    /// <summary>
    /// Touched only under the lock. A null tree means that the text is new or changed and hasn't
    /// been expanded since.
    /// </summary>
    private static readonly Dictionary<string, (ImmutableArray<byte> Text, TemplateFile File, ViewNode? Tree)> _known = [];
    private static IReadOnlyDictionary<string, KitPiece> _kit = new Dictionary<string, KitPiece>();

    private readonly Dictionary<string, TemplatePlace> _byPath;
    private readonly ILookup<string, TemplatePlace> _byName;
    private readonly ILookup<string, TemplatePlace> _byBehaviour;

    private TemplateTrees(IReadOnlyList<TemplatePlace> templates)
    {
        // Paths that differ only in case count as one here, and two such templates would make this
        // throw.
        _byPath = templates.ToDictionary(static top => top.Template.Path, System.StringComparer.OrdinalIgnoreCase);
        _byName = templates.ToLookup(static top => top.Template.Name);
        _byBehaviour = templates.SelectMany(All)
            .SelectMany(static place => place.Node.Behaviours.Select(name => (name, place)))
            .ToLookup(static found => found.name, static found => found.place);
    }

    public static TemplateTrees Read(IEnumerable<AdditionalText> files, CancellationToken cancel)
    {
        lock (_lock)
        {
            var isKitNew = false;
            foreach (var file in files)
            {
                if (file.GetText(cancel) is not { } text || (_known.TryGetValue(file.Path, out var known) && known.Text.SequenceEqual(text.GetChecksum())))
                    continue;
                if (ViewGenerator.Read(file, cancel) is not { } template)
                    continue;
                _known[file.Path] = (text.GetChecksum(), template, null);
                isKitNew |= ViewGenerator.IsKit(template);
            }

            if (isKitNew)
                _kit = ViewGenerator.ReadKit(_known.Values.Select(static one => one.File).Where(ViewGenerator.IsKit));
            return new TemplateTrees([.. files.Select(file => Expand(file.Path, isKitNew)).OfType<TemplatePlace>()]);
        }
    }

    public TemplatePlace? Find(string path) => _byPath.TryGetValue(path, out var top) ? top : null;

    public IEnumerable<TemplatePlace> Named(string name) => _byName[name];

    public IEnumerable<TemplatePlace> With(string behaviour) => _byBehaviour[behaviour];

    private static TemplatePlace? Expand(string path, bool isKitNew)
    {
        if (!_known.TryGetValue(path, out var known) || ViewGenerator.IsKit(known.File))
            return null;
        // Trees have the kit pieces worked into them, so a changed piece makes them stale even
        // where the template's own text is the same.
        if (known.Tree is null || isKitNew)
        {
            try
            {
                known.Tree = new ViewTree(_kit).Read(known.File);
                // The tuple is a copy, so the new tree is kept only if it is put back.
                _known[path] = known;
            }
            catch (Exception mistake) when (mistake is XmlException or TemplateException)
            {
                // The views tell of it.
                return null;
            }
        }

        return new TemplatePlace(known.File, known.Tree);
    }

    private static IEnumerable<TemplatePlace> All(TemplatePlace place) => place.Children.SelectMany(All).Prepend(place);
}
