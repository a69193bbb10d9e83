using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Quillo.Generators.Behaviours;

/// <summary>
/// Writes the table of all behaviour classes of an assembly: how to make each by its name, how to set the properties
/// marked as authored from the text of a template, and how to call the operations that clips call.
/// </summary>
[Generator]
public sealed class BehaviourTableGenerator : IIncrementalGenerator
{
    private const string BehaviourName = "Quillo.Engine.Objects.Behaviour";
    private const string AuthoredName = "Quillo.Engine.Objects.AuthoredAttribute";
    private const string ClipMarkName = "Quillo.Engine.Animation.ClipMarkAttribute";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var behaviours = context.SyntaxProvider
            .CreateSyntaxProvider(
                static (node, _) => node is ClassDeclarationSyntax { BaseList: not null },
                static (syntax, cancel) => Describe(syntax.SemanticModel.GetDeclaredSymbol(syntax.Node, cancel) as INamedTypeSymbol))
            .Where(static behaviour => behaviour is not null)
            .Collect();
        context.RegisterSourceOutput(behaviours, static (output, found) => Write(output, found!));
    }

    private static BehaviourEntry? Describe(INamedTypeSymbol? type)
    {
        if (type is null || type.IsAbstract || type.IsGenericType || !IsBehaviour(type) || !HasPlainConstructor(type))
            return null;
        if (!IsReachable(type))
            return null;

        var values = new List<AuthoredValue>();
        var marks = new List<string>();
        for (var at = type; at is not null; at = at.BaseType)
        {
            foreach (var property in at.GetMembers().OfType<IPropertySymbol>().Where(property => Has(property, AuthoredName)))
            {
                if (values.All(value => value.Property != property.Name))
                    values.Add(new AuthoredValue(property.Name, Reader(property.Type)));
            }

            foreach (var method in at.GetMembers().OfType<IMethodSymbol>().Where(method => Has(method, ClipMarkName)))
                marks.Add(method.Name + ":" + (method.Parameters.Length == 0 ? "" : "text"));
        }

        return new BehaviourEntry(
            type.Name,
            type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat),
            string.Join("|", values.Select(value => value.Property + ":" + value.Reader)),
            string.Join("|", marks.Distinct()));
    }

    private static bool IsBehaviour(INamedTypeSymbol type)
    {
        for (var at = type.BaseType; at is not null; at = at.BaseType)
        {
            if (at.Name == "Behaviour" && at.ToDisplayString() == BehaviourName)
                return true;
        }

        return false;
    }

    private static bool HasPlainConstructor(INamedTypeSymbol type) =>
        type.InstanceConstructors.Any(constructor =>
            constructor.Parameters.Length == 0 && constructor.DeclaredAccessibility >= Accessibility.Internal);

    private static bool IsReachable(INamedTypeSymbol type)
    {
        for (var at = type; at is not null; at = at.ContainingType)
        {
            if (at.DeclaredAccessibility is Accessibility.Private or Accessibility.Protected)
                return false;
        }

        return true;
    }

    private static bool Has(ISymbol member, string attributeName) =>
        member.GetAttributes().Any(attribute => attribute.AttributeClass is { } type && attributeName.EndsWith(type.Name, System.StringComparison.Ordinal) && type.ToDisplayString() == attributeName);

    /// <summary>The call that turns a text into a value of the type.</summary>
    private static string Reader(ITypeSymbol type)
    {
        if (type.TypeKind == TypeKind.Enum)
            return "Enum<" + type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat) + ">";
        if (type is INamedTypeSymbol { OriginalDefinition.SpecialType: SpecialType.System_Nullable_T } nullable)
            return Reader(nullable.TypeArguments[0]);
        if (type is INamedTypeSymbol named && IsBehaviour(named))
            return "Behaviour<" + type.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat) + ">";
        if (type is IArrayTypeSymbol list)
            return list.ElementType.Name == "Sprite" ? "Sprites" : "Floats";
        return type.Name switch
        {
            "String" => "Text",
            "Boolean" => "Bool",
            "Int32" => "Int",
            "Single" => "Float",
            "SceneObject" => "Object",
            var name => name,
        };
    }

    private static void Write(SourceProductionContext output, ImmutableArray<BehaviourEntry> found)
    {
        var entries = found.Distinct().OrderBy(entry => entry.FullName, System.StringComparer.Ordinal).ToList();
        if (entries.Count == 0)
            return;

        var text = new StringBuilder()
            .AppendLine("// <auto-generated/>")
            .AppendLine("#nullable enable")
            .AppendLine("namespace Quillo.Generated;")
            .AppendLine("file static class BehaviourTable")
            .AppendLine("{")
            .AppendLine("    [global::System.Runtime.CompilerServices.ModuleInitializer]")
            .AppendLine("    internal static void Register()")
            .AppendLine("    {");
        foreach (var entry in entries)
            WriteRegistration(text, entry);
        text.AppendLine("    }");
        foreach (var entry in entries)
            WriteDescription(text, entry);
        text.AppendLine("}");
        output.AddSource("BehaviourTable.g.cs", text.ToString());
    }

    private static void WriteRegistration(StringBuilder text, BehaviourEntry entry)
    {
        var marks = string.Concat(Pairs(entry.Marks).Select(mark => $", \"{mark[0]}\""));
        text.AppendLine($"        global::Quillo.Engine.Objects.BehaviourRegistry.Add(\"{entry.Name}\", Describe{entry.Name}{marks});");
    }

    private static void WriteDescription(StringBuilder text, BehaviourEntry entry)
    {
        var values = Pairs(entry.Values);
        var names = string.Join(", ", values.Select(value => "\"" + Camel(value[0]) + "\""));
        text.AppendLine($"    private static global::Quillo.Engine.Objects.BehaviourType Describe{entry.Name}() => new(");
        text.AppendLine($"            \"{entry.Name}\", typeof({entry.FullName}), static () => new {entry.FullName}(), new string[] {{ {names} }},");
        text.AppendLine("            static (behaviour, name, value, read) =>");
        text.AppendLine("            {");
        if (values.Count > 0)
        {
            text.AppendLine($"                var target = ({entry.FullName})behaviour;");
            text.AppendLine("                switch (name)");
            text.AppendLine("                {");
            foreach (var value in values)
                text.AppendLine($"                    case \"{Camel(value[0])}\": target.{value[0]} = read.{value[1]}(value); return;");
            text.AppendLine("                }");
        }

        text.AppendLine($"                throw read.Error(\"{entry.Name} has no value '\" + name + \"'.\");");
        text.AppendLine("            })");
        text.AppendLine("        {");
        WriteTable(text, "Numbers", values.Where(value => value[1] == "Float").Select(value =>
            $"[\"{Camel(value[0])}\"] = new(static behaviour => (({entry.FullName})behaviour).{value[0]}, "
            + $"static (behaviour, value) => (({entry.FullName})behaviour).{value[0]} = value)"));
        WriteTable(text, "Marks", Pairs(entry.Marks).Select(mark =>
            $"[\"{mark[0]}\"] = static (behaviour, text) => (({entry.FullName})behaviour).{mark[0]}({mark[1]})"));
        text.AppendLine("        };");
    }

    private static void WriteTable(StringBuilder text, string name, IEnumerable<string> lines)
    {
        var written = string.Join(", ", lines);
        if (written.Length > 0)
            text.AppendLine($"            {name} = new() {{ {written} }},");
    }

    private static List<string[]> Pairs(string joined) =>
        joined.Split(new[] { '|' }, System.StringSplitOptions.RemoveEmptyEntries)
            .Select(pair => pair.Split(new[] { ':' }, 2))
            .ToList();

    private static string Camel(string name) => char.ToLowerInvariant(name[0]) + name.Substring(1);
}
