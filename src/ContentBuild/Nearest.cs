using Quillo.Engine.Templates;

namespace Quillo.ContentBuild;

/// <summary>Ends a sentence about a name that does not exist with the one that was probably meant.</summary>
internal static class Nearest
{
    public static string Of(string name, IEnumerable<string> known) =>
        Spelling.FindNearest(name, known) is { } nearest ? $": the nearest is \"{nearest}\"." : ".";
}
