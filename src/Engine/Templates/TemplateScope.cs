using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quillo.Engine.Templates;

/// <summary>What a kit piece was given where it is used: values, and the elements that go in its slot.</summary>
internal sealed partial class TemplateScope(
    string file,
    IReadOnlyDictionary<string, string> values,
    IEnumerable<XElement> content,
    TemplateScope? outer)
{
    public string File { get; } = file;

    public IEnumerable<XElement> Content { get; } = content;

    public TemplateScope? Outer { get; } = outer;

    public bool ContentUsed { get; set; }

    /// <summary>Fills in the values. Null when the text was nothing but a value that was left empty.</summary>
    public string? Fill(string text)
    {
        if (!text.Contains('{'))
            return text;
        var filled = Placeholder().Replace(text, match => values.GetValueOrDefault(match.Groups[1].Value, match.Value));
        return filled.Length == 0 ? null : filled;
    }

    [GeneratedRegex(@"\{([a-zA-Z]\w*)\}")]
    private static partial Regex Placeholder();
}
