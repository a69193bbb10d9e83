using System.Xml;
using System.Xml.Linq;

namespace Quillo.Engine.Templates;

/// <summary>What a kit piece was given where it is used: values, and the elements that go in its slot.</summary>
internal sealed class TemplateScope(
    string file,
    IReadOnlyDictionary<string, string> values,
    IEnumerable<XElement> content,
    TemplateScope? outer,
    string? user = null)
{
    public string File { get; } = file;

    public IEnumerable<XElement> Content { get; } = content;

    public TemplateScope? Outer { get; } = outer;

    /// <summary>Where the template uses the kit that this scope belongs to; null outside of the kit.</summary>
    public string? User { get; } = user;

    public bool ContentUsed { get; set; }

    public SourcePlace PlaceOf(XElement element) => new(File, ((IXmlLineInfo)element).LineNumber, User);

    /// <summary>Whether this is a part of a kit piece, or of one that it is made of.</summary>
    public bool IsWithin(string piece) => Outer is not null && (File == piece || Outer.IsWithin(piece));

    /// <summary>Fills in the values; null when the text was nothing but a value that was left empty.</summary>
    public string? Fill(string text) => Placeholders.Fill(text, values);
}
