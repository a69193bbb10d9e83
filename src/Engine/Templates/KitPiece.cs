using System.Xml;
using System.Xml.Linq;

namespace Quillo.Engine.Templates;

/// <summary>
/// A template that others use as a tag. Its file's top element lists the values that a user may give, with their
/// defaults; a text such as "{label}" stands for one of them.
/// </summary>
internal sealed record KitPiece(string Name, string File, IReadOnlyDictionary<string, string> Defaults, XElement Body)
{
    /// <exception cref="TemplateException">The file is built otherwise.</exception>
    public static KitPiece Read(string name, string file, XElement root)
    {
        if (root.Name.LocalName != "Kit" || root.Elements().Count() != 1)
            throw new TemplateException(new SourcePlace(file, ((IXmlLineInfo)root).LineNumber), "A kit file has a 'Kit' element around exactly one other.");
        return new KitPiece(name, file, root.Attributes().ToDictionary(static value => value.Name.LocalName, static value => value.Value), root.Elements().Single());
    }
}
