using System.Collections.Concurrent;
using Microsoft.Xna.Framework;

namespace Quillo.Engine.Templates;

/// <summary>The colors that templates may name. The game says which there are as it loads.</summary>
public static class ColorNames
{
    private static readonly ConcurrentDictionary<string, Color> Colors = new(StringComparer.Ordinal);

    public static void Add(string name, Color color) => Colors[name] = color;

    internal static bool TryFind(string name, out Color color) => Colors.TryGetValue(name, out color);

    internal static string? FindNearest(string name) => Spelling.FindNearest(name, Colors.Keys);
}
