/*
 * Runs as a chain of incremental steps, each of which is skipped while its input stays equal. The
 * XML files are read into templates and parted into kit pieces and the rest; the pieces become one
 * dictionary, with which ViewClass describes each other template. Only when all are described can
 * Write group them by name and add one source file for each group. Read, IsKit and ReadKit keep no
 * state, and TemplateTrees calls them too, with a cache of its own.
 */
using System.Collections.Immutable;
using System.Xml;
using System.Xml.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;
using Quillo.Engine.Templates;

namespace Quillo.Generators.Views;

/// <summary>
/// Writes a view class for each window and widget template, with a property for each child whose name begins with "__".
/// The templates are the additional files of the build; those in the folders of the kit are worked into the others.
/// </summary>
[Generator]
public sealed class ViewGenerator : IIncrementalGenerator
{
    private const string Root = "/ui/";

    private static readonly DiagnosticDescriptor Mistake = new(
        "VIEW1", "A template can't have a view", "{0}", "Templates", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var files = context.AdditionalTextsProvider
            .Where(static file => file.Path.EndsWith(".xml", System.StringComparison.Ordinal))
            .Select(static (file, cancel) => Read(file, cancel))
            .Where(static file => file is not null)
            .Select(static (file, _) => file!);
        var kit = files.Where(IsKit).Collect().Select(static (pieces, _) => ReadKit(pieces));
        // This runs again whenever the code changes, but while the text it gives stays equal,
        // nothing is written anew because of it.
        var behaviours = context.CompilationProvider.Select(static (compilation, _) => BehaviourNames.Find(compilation));
        var views = files.Where(static file => !IsKit(file))
            .Combine(kit)
            .Select(static (pair, _) => ViewClass.Describe(pair.Left, pair.Right))
            .Collect()
            .Combine(behaviours);
        context.RegisterSourceOutput(views, static (output, found) => Write(output, found.Left, new BehaviourNames(found.Right)));
    }

    internal static TemplateFile? Read(AdditionalText file, CancellationToken cancel)
    {
        var path = file.Path.Replace('\\', '/');
        // The last "/ui/" counts; without one the search gives -1, start becomes 3 and the file is
        // passed over. For "/game/ui/Kit/Button.xml" start is 9 and the path "Kit/Button". The
        // ending is cut by length alone, which takes a name in .xml for granted.
        var start = path.LastIndexOf(Root, System.StringComparison.Ordinal) + Root.Length;
        return start < Root.Length || file.GetText(cancel) is not { } text
            ? null
            : new TemplateFile(path.Substring(start, path.Length - start - ".xml".Length), path, text.ToString());
    }

    internal static bool IsKit(TemplateFile file) =>
        file.Path.StartsWith("Kit/", System.StringComparison.Ordinal) || file.Path.StartsWith("Figures/", System.StringComparison.Ordinal);

    /// <summary>A piece with a mistake is left out: the content check tells of it.</summary>
    internal static IReadOnlyDictionary<string, KitPiece> ReadKit(IEnumerable<TemplateFile> files)
    {
        var kit = new Dictionary<string, KitPiece>();
        foreach (var file in files)
        {
            try
            {
                // Pieces are known by file name alone, so of two with the same name in different
                // folders the later replaces the earlier.
                kit[file.Name] = KitPiece.Read(file.Name, file.File, XDocument.Parse(file.Text).Root!);
            }
            catch (Exception mistake) when (mistake is XmlException or TemplateException)
            {
                continue;
            }
        }

        return kit;
    }

    private static void Write(SourceProductionContext output, ImmutableArray<ViewClass> views, BehaviourNames behaviours)
    {
        foreach (var variants in views.GroupBy(view => view.Name))
        {
            // The first template of a group gives the class its content; one that differs from it
            // is reported as an error in its own file.
            var view = variants.First();
            foreach (var variant in variants)
            {
                if ((variant.Problem ?? variant.DifferenceTo(view)) is { } problem)
                    output.ReportDiagnostic(Diagnostic.Create(Mistake, Location.Create(variant.File, default, default(LinePositionSpan)), problem));
            }

            output.AddSource(view.Name + "View.g.cs", view.Write(behaviours));
        }
    }
}
