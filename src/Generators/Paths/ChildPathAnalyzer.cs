/*
 * Gathers facts while the code is analysed and compares them with the XML templates at the end.
 * Start makes one CodeFacts per compilation; a symbol action adds the classes, and operations pass
 * through a CodeReader that adds the rest. The end action reads the templates and reports what
 * PathCheck finds. Without an .xml among the additional files nothing is registered.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quillo.Generators.Paths;

/// <summary>
/// Checks the paths by which code finds the children of its template, so that a child that was renamed breaks the build and
/// not the window. Where it can't tell which template that is, it says nothing.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ChildPathAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Missing = new(
        "PATH1", "A template has no such child", "{0}", "Templates", DiagnosticSeverity.Error, isEnabledByDefault: true, customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Missing];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(Start);
    }

    private static void Start(CompilationStartAnalysisContext context)
    {
        var templates = context.Options.AdditionalFiles.Where(static file => file.Path.EndsWith(".xml", System.StringComparison.Ordinal)).ToList();
        if (templates.Count == 0)
            return;
        var facts = new CodeFacts();
        var reader = new CodeReader(facts);
        context.RegisterSymbolAction(found => facts.Classes.Add((INamedTypeSymbol)found.Symbol), SymbolKind.NamedType);
        // These kinds and the cases in CodeReader.Read belong together: a case there is never
        // reached unless its kind is listed here.
        context.RegisterOperationAction(
            found => reader.Read(found.Operation, found.ContainingSymbol),
            OperationKind.Invocation,
            OperationKind.ObjectCreation,
            OperationKind.VariableDeclarator,
            OperationKind.SimpleAssignment,
            OperationKind.CoalesceAssignment,
            OperationKind.FieldInitializer,
            OperationKind.PropertyInitializer,
            OperationKind.Return,
            OperationKind.IsPattern,
            OperationKind.Loop);
        // A look-up may depend on a value that is put into a field in another file, and the
        // actions run in no fixed order, so paths can be judged only when all facts are in.
        context.RegisterCompilationEndAction(end =>
        {
            foreach (var (place, problem) in new PathCheck(facts, TemplateTrees.Read(templates, end.CancellationToken)).FindProblems())
                end.ReportDiagnostic(Diagnostic.Create(Missing, place, problem));
        });
    }
}
