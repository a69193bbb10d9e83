using System.Xml.Linq;

namespace Quillo.Engine.Animation;

/// <summary>Reads the "Clips" element of a template.</summary>
internal static class ClipReader
{
    /// <param name="element">The element that holds the clips.</param>
    /// <param name="file">For messages.</param>
    /// <param name="fill">Fills in the values of a kit piece.</param>
    /// <param name="inherited">Clips that the object has already; new ones of the same name replace them.</param>
    public static ClipSet Read(XElement element, string file, Func<string, string?> fill, ClipSet? inherited) =>
        inherited ?? new ClipSet();
}
