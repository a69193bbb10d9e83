/*
 * Finds the classes marked with the attribute, has SaveRecordCode write their code and adds each
 * result to the build as a source file.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Quillo.Generators.SaveRecords;

/// <summary>Writes the other half of every class marked with [SaveRecord].</summary>
[Generator]
public sealed class SaveRecordGenerator : IIncrementalGenerator
{
    private const string Attribute = "Quillo.Game.Sdk.Storage.Model.SaveRecordAttribute";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Only plain strings leave this step, so a class whose code comes out the same isn't added
        // again.
        var classes = context.SyntaxProvider.ForAttributeWithMetadataName(
            Attribute,
            static (node, _) => node is ClassDeclarationSyntax,
            static (found, _) => (Name: found.TargetSymbol.Name, Code: SaveRecordCode.Write(found)));
        context.RegisterSourceOutput(classes, static (output, made) => output.AddSource(made.Name + ".g.cs", made.Code));
    }
}
