/*
 * Turns one property of a save record into the snippets of C# that declare, construct, reset,
 * write and read it. The constructor takes what it needs from syntax and symbol, and the
 * properties build their text from that on demand. Two questions choose the form: whether there is
 * a setter, so that the value is replaced, and whether the type is generic, so that it is handled
 * as a container. What has no setter is constructed once and then cleared or filled in place.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Quillo.Generators.SaveRecords;

/// <summary>One declared line of a record, and each piece of code made from it.</summary>
internal sealed class SaveField
{
    private readonly IPropertySymbol _property;
    private readonly string _type;
    private readonly string _comment;
    private readonly bool _forcesSave;
    private readonly bool _forcesUpload;

    public SaveField(PropertyDeclarationSyntax syntax, IPropertySymbol property)
    {
        _property = property;
        // Full names let the generated code do without using directives, and the nullable mark
        // keeps both halves of the partial property alike.
        _type = property.Type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat
            .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier));
        _comment = syntax.GetTrailingTrivia()
            .Where(trivia => trivia.IsKind(SyntaxKind.SingleLineCommentTrivia))
            .Select(trivia => trivia.ToString().TrimStart('/', ' '))
            .FirstOrDefault() ?? "";
        _forcesSave = Attribute("ForcesSaveAttribute") is not null;
        _forcesUpload = Attribute("ForcesUploadAttribute") is not null;
        // Without the attribute CoinCount is saved as coinCount, so renaming a property changes
        // the save's text unless SavedAs keeps the old name.
        SavedName = Attribute("SavedAsAttribute")?.ConstructorArguments[0].Value as string
            ?? char.ToLowerInvariant(property.Name[0]) + property.Name.Substring(1);
    }

    /// <summary>The name in the save's text.</summary>
    public string SavedName { get; }

    public string Property => Documentation + (IsValue
        ? $"public partial {_type} {_property.Name} {{ get; set => Set(ref field, value, forcesSave: {Flag(_forcesSave)}); }}"
        : $"public partial {_type} {_property.Name} {{ get => field; }}");

    public string? Construction
    {
        get
        {
            if (IsValue)
                return null;
            // A container gets both flags, save before upload; any other object is made without
            // arguments.
            var flags = IsContainer ? $"{Flag(_forcesSave)}, {Flag(_forcesUpload)}" : "";
            return $"{_property.Name} = Hold(new {_type}({flags}));";
        }
    }

    // Bytes are sets of flags, which a reset has always left alone.
    public string? Reset => _property.Type.SpecialType switch
    {
        SpecialType.System_Byte => null,
        SpecialType.System_String => $"{_property.Name} = \"\";",
        _ => IsValue ? $"{_property.Name} = default;" : $"{_property.Name}.Clear();",
    };

    public string Writing => IsContainer
        ? $"writer.Name(\"{SavedName}\"u8).Value({_property.Name}, static (writer, value) => writer.Value(value));"
        : $"writer.Member(\"{SavedName}\"u8, {_property.Name});";

    public string Reading
    {
        get
        {
            if (IsContainer)
                return $"{_property.Name}.Read(ref reader, static (ref reader) => {ReadValue(ElementType)});";
            return IsValue ? $"{_property.Name} = {ReadValue(_property.Type)};" : $"reader.Fill({_property.Name});";
        }
    }

    private bool IsValue => _property.SetMethod is not null;

    private bool IsContainer => _property.Type is INamedTypeSymbol { IsGenericType: true };

    /// <summary>
    /// With two type arguments the second is the one read. The cast holds only where IsContainer
    /// does.
    /// </summary>
    private ITypeSymbol ElementType => ((INamedTypeSymbol)_property.Type).TypeArguments.Last();

    /// <summary>
    /// The ampersand is replaced first, or those that the second replacement brings in would be
    /// escaped again. A trailing comment "coins left" becomes the summary "Coins left."
    /// </summary>
    private string Documentation => _comment.Length == 0
        ? ""
        : $"/// <summary>{char.ToUpperInvariant(_comment[0])}{_comment.Substring(1).Replace("&", "&amp;").Replace("<", "&lt;")}.</summary>\n    ";

    private AttributeData? Attribute(string name) =>
        _property.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.Name == name);

    private static string Flag(bool value) => value ? "true" : "false";

    /// <summary>
    /// Built-in types go by their runtime name, so an int is read with GetInt32 and a bool with
    /// GetBoolean.
    /// </summary>
    private static string ReadValue(ITypeSymbol type) => type.SpecialType switch
    {
        SpecialType.None => $"reader.Fill(new {type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)}())",
        SpecialType.System_String => "reader.GetString()!",
        _ => $"reader.Get{type.Name}()",
    };
}
