/*
 * Reports two errors about the rooms of an assembly: one for a namespace whose room is not in the
 * floors list, one for a name that leads to a type standing higher than the room using it. The
 * list is read at the start of a compilation into one Floors, which the checks share and only
 * read. Check finds a file's room from its first namespace, then sifts the names by cheap word
 * tests before it asks for a symbol.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quillo.Generators.Floors;

/// <summary>Refuses what knows a room above its own.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FloorAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Upwards = new(
        "FLOOR1",
        "A room knows one above it",
        "{0} stands below {1} and must not know {2}: move what needs it up to {1}, or let {0} own a small interface that FloorLinks answers",
        "Floors",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    private static readonly DiagnosticDescriptor Homeless = new(
        "FLOOR2", "A room has no floor", "{0} is a new room: give it a line in " + Floors.File, "Floors", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Upwards, Homeless];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(static start =>
        {
            // Floors gathers the names of the whole assembly in its constructor, so it is built
            // once per compilation and not once per file. Without the list it is null, and no
            // check is registered.
            if (Floors.Read(start.Options.AdditionalFiles, start.Compilation, start.CancellationToken) is { } floors)
                start.RegisterSemanticModelAction(model => Check(model, floors));
        });
    }

    private static void Check(SemanticModelAnalysisContext context, Floors floors)
    {
        var root = context.SemanticModel.SyntaxTree.GetRoot(context.CancellationToken);
        // In an assembly Quillo, the namespace Quillo.Shop.Parts gives the room Shop. Quillo alone
        // lacks the dot that RoomOf asks for, so such a file stands on the ground and is left
        // alone.
        if (root.ChildNodes().OfType<BaseNamespaceDeclarationSyntax>().FirstOrDefault() is not { } space
            || floors.RoomOf(space.Name.ToString()) is not { } room)
            return;
        // This has to come before the names: MayStandAbove and StandsAbove index the heights by
        // this room and would throw for one without a line.
        if (!floors.Knows(room))
        {
            context.ReportDiagnostic(Diagnostic.Create(Homeless, space.Name.GetLocation(), room));
            return;
        }

        // To ask what a name means takes most of a build, so only those are looked up that can mean something above.
        var opensRoomAbove = ((CompilationUnitSyntax)root).Usings.Any(opened => floors.RoomOf(opened.NamespaceOrType.ToString()) is { } other && floors.StandsAbove(other, room));
        // A type is reported once per file, at its first use.
        var told = new HashSet<string>();
        foreach (var name in space.DescendantNodes().OfType<SimpleNameSyntax>())
        {
            // The tests run from cheap to dear. With Ground at 0 and Shop at 1, a word used in
            // Ground goes on only if something in a room of height 1 or more bears it; the symbol
            // then decides.
            if (!floors.MayStandAbove(room, name.Identifier.ValueText)
                || (!opensRoomAbove && !floors.MayBeginPath(FirstWordBefore(name)))
                || OwnerOf(context.SemanticModel.GetSymbolInfo(name, context.CancellationToken).Symbol) is not { } owner
                || !SymbolEqualityComparer.Default.Equals(owner.ContainingAssembly, context.SemanticModel.Compilation.Assembly)
                || floors.RoomOf(owner.ContainingNamespace.ToDisplayString()) is not { } other
                || !floors.StandsAbove(other, room))
                continue;
            if (told.Add(owner.Name))
                context.ReportDiagnostic(Diagnostic.Create(Upwards, name.GetLocation(), room, other, owner.Name));
        }
    }

    /// <summary>With which word a name begins that is written with its namespaces; null for a plain one.</summary>
    private static string? FirstWordBefore(SimpleNameSyntax name)
    {
        // For C in A.B.C the walk starts at A.B and ends at A. The leftmost word has nothing
        // before it and gives null.
        SyntaxNode? at = name.Parent switch
        {
            QualifiedNameSyntax path when path.Right == name => path.Left,
            MemberAccessExpressionSyntax path when path.Name == name => path.Expression,
            _ => null,
        };
        while (true)
        {
            switch (at)
            {
                case QualifiedNameSyntax path:
                    at = path.Left;
                    break;
                case MemberAccessExpressionSyntax path:
                    at = path.Expression;
                    break;
                // In global::Quillo.Shop the first word is Quillo, not global.
                case AliasQualifiedNameSyntax path:
                    return path.Name.Identifier.ValueText;
                default:
                    return (at as SimpleNameSyntax)?.Identifier.ValueText;
            }
        }
    }

    /// <summary>The class in whose file a type or member stands.</summary>
    private static INamedTypeSymbol? OwnerOf(ISymbol? symbol)
    {
        // A member leads to its type and a nested type to its outermost one; a namespace has no
        // type and gives null.
        var type = symbol as INamedTypeSymbol ?? symbol?.ContainingType;
        while (type?.ContainingType is { } outer)
            type = outer;
        return type;
    }
}
