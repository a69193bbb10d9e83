using System.Xml.Linq;

namespace Quillo.Engine.Templates;

/// <summary>
/// A template that others use as a tag. Its file's top element lists the values that a user may give, with their
/// defaults; a text such as "{label}" stands for one of them.
/// </summary>
internal sealed record KitPiece(string Name, string File, IReadOnlyDictionary<string, string> Defaults, XElement Body);
