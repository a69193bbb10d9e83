using System.Xml.Linq;
using Quillo.Engine.Templates;

namespace Quillo.Generators.Views;

/// <summary>What a kit piece was given where it is used.</summary>
internal sealed class ViewScope(
    XElement piece, IReadOnlyDictionary<string, string> values, IEnumerable<XElement> content, ViewScope? outer)
{
    public IEnumerable<XElement> Content { get; } = content;

    public ViewScope? Outer { get; } = outer;

    public bool ContentUsed { get; set; }

    /// <summary>Whether this is a part of a kit piece, or of one that it is made of.</summary>
    public bool IsWithin(XElement other) => piece == other || (Outer?.IsWithin(other) ?? false);

    public string? Fill(string? text) => text is null ? null : Placeholders.Fill(text, values);
}
