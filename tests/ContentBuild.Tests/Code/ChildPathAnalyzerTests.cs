/*
 * Compiles small pieces of game code together with a stub engine, runs ChildPathAnalyzer over them
 * with three templates as additional files, and looks at the messages. Check is the way all tests
 * take: it joins Engine and the code, insists that the result compiles, and returns what the
 * analyzer reports. Names tie the code to the templates: NoticeController belongs to Notice.xml,
 * and CellController to the element that carries it in its with attribute.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Quillo.Generators.Paths;

namespace Quillo.ContentBuild.Tests.Code;

public sealed class ChildPathAnalyzerTests
{
    /// <summary>As much of the engine as the paths need.</summary>
    private const string Engine = """
        #nullable enable
        using System;
        using System.Collections.Generic;
        class SceneObject
        {
            public SceneObject(string name) { }
            public string Name = "";
            public IReadOnlyList<SceneObject> Children = [];
            public SceneObject? Find(string path) => null;
            public T Add<T>() where T : Behaviour, new() => new();
            public T? Get<T>() where T : class => null;
        }
        class TemplateLibrary { public SceneObject? Make(string path, SceneObject? parent = null) => null; }
        abstract class Behaviour { public SceneObject Object { get; } = null!; public TemplateLibrary Templates = null!; }
        abstract class UIWindow : Behaviour
        {
            protected SceneObject? FindObj(string path, SceneObject? parent = null) => null;
            protected SceneObject? GetItem(string path, SceneObject? parent = null) => null;
        }
        """;

    /// <summary>
    /// Retry in Notice.xml gets its child Text from GoButton.xml, where the label defaults to that
    /// name, and its Icon goes where the Slot stands. Star has no template here, so nothing can be
    /// said about what lies below one.
    /// </summary>
    private static readonly AdditionalText[] Templates =
    [
        new TextOfTemplate("/content/ui/Kit/Buttons/GoButton.xml", """<Kit label="Text"><Image><Label name="{label}"/><Slot/></Image></Kit>"""),
        new TextOfTemplate("/content/ui/Cooking/Common/Notice.xml", """
            <Window><Panel name="Root"><GoButton name="Retry"><Icon/></GoButton><Row><Star name="Star1"/><Star name="Star2"/></Row></Panel></Window>
            """),
        new TextOfTemplate("/content/ui/Cooking/Common/Other.xml", """<Window><Panel name="Root"><Cell name="Cell" with="CellController"><Mark/></Cell></Panel></Window>"""),
    ];

    /// <summary>
    /// The nearest path is spelled from where the search starts: below row, Star3 gives Star1 and
    /// not Root/Row/Star1. Constants and arguments are followed, so Part("Retyr") is compared as
    /// Root/Retyr. No problem is expected where the path or the template cannot be worked out from
    /// the code, nor for a name that the code itself gives to a new object.
    /// </summary>
    [Theory]
    [InlineData("""GetItem("Root/Retry/Text");""", null)]
    [InlineData("""GetItem("Root/Retry/Icon");""", null)]
    [InlineData("""GetItem("Root/Retri/Text");""", "Root/Retry/Text")]
    [InlineData("""GetItem(Root + "/Rety");""", "Root/Retry")]
    [InlineData("""Object.Find("Root")!.Find("Row")!.Children[0].Find("x")!.Name = "";""", null)] // nothing is known below a star
    [InlineData("""var row = GetItem("Root/Row"); GetItem("Star3", row);""", "Star1")]
    [InlineData("""if (Object.Find("Extra") is { } extra) extra.Name = "";""", "Root")]
    [InlineData("""Object.Find(DateTime.Now.ToString());""", null)]
    [InlineData("""new SceneObject("Cover"); GetItem("Cover");""", null)]
    [InlineData("""Part("Retry");""", null)]
    [InlineData("""Part("Retyr");""", "Root/Retry")]
    [InlineData("""Templates.Make("UI/Cooking/Common/Other")!.Find("Rot")!.Name = "";""", "Root")]
    [InlineData("""Templates.Make("UI/Cooking/Common/" + Object.Name)!.Find("Rot")!.Name = "";""", null)]
    public async Task A_path_is_compared_with_the_template_of_its_class(string code, string? nearest)
    {
        var problems = await Check($$"""
            class NoticeController : UIWindow
            {
                private const string Root = "Root";
                private SceneObject Part(string name) => GetItem("Root/" + name)!;
                void Fill() { {{code}} }
            }
            """);
        if (nearest is null)
            Assert.Empty(problems);
        else
            Assert.EndsWith($"the nearest is '{nearest}'", Assert.Single(problems).GetMessage());
    }

    [Fact]
    public async Task A_widget_is_known_by_the_object_that_it_lies_on()
    {
        // Paths start at the Cell of Other.xml, which has a Mark but no Mork, and not at the root
        // of that window.
        var problems = await Check("""
            class CellController : Behaviour
            {
                void Show() { Object.Find("Mark")!.Name = ""; Object.Find("Mork")!.Name = ""; }
            }
            """);
        Assert.Contains("'Mork'", Assert.Single(problems).GetMessage());
    }

    /// <summary>Each window of a kind has what all of them ask for, but not what some may do without.</summary>
    [Fact]
    public async Task A_base_class_is_compared_with_all_its_windows()
    {
        // Both windows have Root. Root/Retry is only in Notice.xml and is asked for
        // unconditionally, so Other.xml is reported. Root/Cell is missing from Notice.xml, but the
        // if around it makes that acceptable.
        var problems = await Check("""
            abstract class PairController : UIWindow
            {
                void Fill() { GetItem("Root"); GetItem("Root/Retry"); if (Object.Name == "") GetItem("Root/Cell"); }
            }
            class NoticeController : PairController { }
            class OtherController : PairController { }
            """);
        Assert.Contains("Other.xml has no child 'Root/Retry'", Assert.Single(problems).GetMessage());
    }

    private static async Task<ImmutableArray<Diagnostic>> Check(string code)
    {
        // The runtime lists the paths of its assemblies here. The filter keeps
        // System.Private.CoreLib too, without which not even object would resolve.
        var platform = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(static file => Path.GetFileName(file).StartsWith("System.", StringComparison.Ordinal))
            .Select(static file => MetadataReference.CreateFromFile(file));
        // Engine must come first, because its using directives have to stand before any type. For
        // the same reason the code passed in cannot bring its own.
        var compilation = CSharpCompilation.Create(
            "Game", [CSharpSyntaxTree.ParseText(Engine + code)], platform, new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        // Code that does not compile would leave symbols unresolved, and a case that expects no
        // problem could then pass for the wrong reason.
        Assert.Empty(compilation.GetDiagnostics().Where(static problem => problem.Severity == DiagnosticSeverity.Error));
        return await compilation
            .WithAnalyzers([new ChildPathAnalyzer()], new AnalyzerOptions([.. Templates]))
            .GetAnalyzerDiagnosticsAsync();
    }
}
