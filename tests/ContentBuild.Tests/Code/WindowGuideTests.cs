/*
 * Takes the C# examples out of the guide for windows and compiles them against the assemblies that
 * the test itself runs with. The window is a source of its own, while the other three are
 * fragments and go into the class Parts, each where its kind of code is allowed.
 */
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Quillo.ContentBuild.Tests.Code;

/// <summary>Whoever makes their first window copies it from the guide.</summary>
public sealed partial class WindowGuideTests
{
    /// <summary>
    /// Global usings in one tree hold for the whole compilation, so the examples need not repeat
    /// them.
    /// </summary>
    private const string Usings = """
        global using System;
        global using System.Collections.Generic;
        global using System.Linq;
        global using Quillo.Game.Analytics;
        global using Quillo.Game.Home.Buttons;
        global using Quillo.Game.Store.Window;
        global using Quillo.Game.Wallets;
        """;

    [Fact]
    public void Its_examples_compile()
    {
        var guide = File.ReadAllText(Path.Combine(ContentFolders.Find(AppContext.BaseDirectory).Source, "ui", "README.md"));
        // The pattern takes exactly four examples in this order. One more or one fewer throws, and
        // a changed order puts fragments in the wrong places.
        if (Examples().Matches(guide).Select(static match => match.Groups[1].Value).ToArray() is not [var window, var button, var list, var price])
            throw new InvalidOperationException("The guide has other examples than this test knows.");
        var parts = $$"""
            using Quillo.Engine.Text;
            using Quillo.Game.UI.Windows;
            namespace Quillo.Game.Social.Hello;
            abstract class Parts : UIWindowController
            {
                IList<LobbyButton> Buttons = [{{button}}];
                void Fill() { {{list}} }
                void Buy() { {{price}} }
            }
            """;

        var platform = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(static file => MetadataReference.CreateFromFile(file));
        var compilation = CSharpCompilation.Create(
            "Guide",
            new[] { Usings, window, parts }.Select(static code => CSharpSyntaxTree.ParseText(code)),
            platform,
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable));

        // Warnings fail the test as well as errors.
        Assert.Empty(compilation.GetDiagnostics().Where(static found => found.Severity > DiagnosticSeverity.Info));
    }

    /// <summary>
    /// The lazy group stops at the first closing fence. Only a bare line feed matches after the
    /// opening one, so a guide with CRLF would yield no examples.
    /// </summary>
    [GeneratedRegex("```csharp\n(.+?)```", RegexOptions.Singleline)]
    private static partial Regex Examples();
}
