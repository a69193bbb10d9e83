using System.Collections.Concurrent;
using Microsoft.Xna.Framework;

namespace Quillo.Engine.Text.Styles;

/// <summary>The kinds of text that templates may name. The game says which there are as it loads.</summary>
public static class TextStyles
{
    private static readonly ConcurrentDictionary<string, TextStyle> All = new(StringComparer.Ordinal);

    public static IEnumerable<string> Names => All.Keys.Order();

    /// <summary>What a text looks like that names no style.</summary>
    public static TextStyle Default { get; set; } = new() { Weight = 500, Size = 22, Color = Color.White };

    public static Color LinkColor { get; set; } = Color.CornflowerBlue;

    public static void Add(string name, TextStyle style) => All[name] = style;

    public static TextStyle? Find(string name) => All.GetValueOrDefault(name);
}
