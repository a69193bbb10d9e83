/*
 * Compiles one snippet together with the types of House and runs FloorAnalyzer over it, with
 * floors.txt as its additional file. A room may use what lies on its own floor or below, and the
 * rows try this with fields, constructors and extension members. A row without a problem expects
 * silence; the others expect exactly one diagnostic that starts with the given words.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Quillo.Generators.Floors;

namespace Quillo.ContentBuild.Tests.Code;

public sealed class FloorAnalyzerTests
{
    /// <summary>
    /// The order of the lines is the rule: Data is lowest and Lobby highest, so Home may know Table
    /// but not Button.
    /// </summary>
    private static readonly AdditionalText Floors = new TextOfTemplate("/src/Game/floors.txt", """
        # from the ground up
        Data   tables
        Home   rooms
        Lobby  the window
        """);

    /// <summary>
    /// Ground lies directly in Game and is open to Home. Ways adds Leave to Table, so a call reads
    /// as Table.Leave() although the member belongs to Lobby.
    /// </summary>
    private static readonly string[] House =
    [
        "namespace Game; public static class Ground;",
        "namespace Game.Data; public class Table { public int Rows; }",
        "namespace Game.Lobby.Buttons; public class Button; public static class Ways { extension(Game.Data.Table) { public static void Leave() { } } }",
    ];

    /// <summary>
    /// Deeper namespaces count with their room: Game.Home.Rooms is Home. A using directive brings
    /// no second problem, and a field that is merely called Button brings none at all.
    /// </summary>
    [Theory]
    [InlineData("namespace Game.Home; class Room { Game.Data.Table? table; int Rows => table!.Rows; object o = typeof(Ground); }", null)]
    [InlineData("namespace Game.Lobby; class Window { Buttons.Button? button; }", null)]
    [InlineData("namespace Game.Home; class Room { Lobby.Buttons.Button? button; }", "Home stands below Lobby and must not know Button")]
    [InlineData("using Game.Lobby.Buttons; namespace Game.Home.Rooms; class Room { object o = new Button(); }", "Home stands below Lobby and must not know Button")]
    [InlineData("using Game.Lobby.Buttons; namespace Game.Home; class Room { void Go() => Game.Data.Table.Leave(); }", "Home stands below Lobby and must not know Ways")]
    [InlineData("namespace Game.Home; class Room { int Button; int Twice => Button * 2; }", null)]
    [InlineData("namespace Game.Cellar; class Wine;", "Cellar is a new room")]
    public async Task No_room_knows_one_above_it(string code, string? problem)
    {
        var platform = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(static file => Path.GetFileName(file).StartsWith("System.", StringComparison.Ordinal))
            .Select(static file => MetadataReference.CreateFromFile(file));
        // Older language versions reject the extension block in Ways. All trees get the same
        // options, because a compilation refuses trees of different language versions.
        var language = CSharpParseOptions.Default.WithLanguageVersion(LanguageVersion.Preview);
        var compilation = CSharpCompilation.Create(
            "Game",
            House.Append(code).Select(text => CSharpSyntaxTree.ParseText("#nullable enable\n" + text, language)),
            platform,
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        Assert.Empty(compilation.GetDiagnostics().Where(static found => found.Severity == DiagnosticSeverity.Error));

        var problems = await compilation
            .WithAnalyzers([new FloorAnalyzer()], new AnalyzerOptions([Floors]))
            .GetAnalyzerDiagnosticsAsync();
        if (problem is null)
            Assert.Empty(problems);
        else
            Assert.StartsWith(problem, Assert.Single(problems).GetMessage());
    }
}
