using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Quillo.Engine.Templates;

/// <summary>What a kit piece was given where it is used: values, and the elements that go in its slot.</summary>
internal sealed partial class TemplateScope(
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

    /// <summary>
    /// Fills in the values. "{grade:l=36|m=27|20}" chooses by a value; the last one is for all others. Null when the
    /// text was nothing but a value that was left empty.
    /// </summary>
    public string? Fill(string text)
    {
        if (!text.Contains('{'))
            return text;
        var filled = Placeholder().Replace(text, match =>
        {
            if (!values.TryGetValue(match.Groups[1].Value, out var value))
                return match.Value;
            return match.Groups[2].Success ? Choose(value, match.Groups[2].Value) : value;
        });
        return filled.Length == 0 ? null : filled;
    }

    private static string Choose(string value, string choices)
    {
        foreach (var choice in choices.Split('|'))
        {
            var equals = choice.IndexOf('=');
            if (equals < 0)
                return choice;
            if (choice.AsSpan(0, equals).SequenceEqual(value))
                return choice[(equals + 1)..];
        }

        return "";
    }

    [GeneratedRegex(@"\{([a-zA-Z]\w*)(?::([^}]*))?\}")]
    private static partial Regex Placeholder();
}
