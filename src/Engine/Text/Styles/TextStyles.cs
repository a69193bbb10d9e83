using System.Collections.Frozen;
using Microsoft.Xna.Framework;

namespace Quillo.Engine.Text.Styles;

/// <summary>All kinds of text that the game has, by the names that templates use.</summary>
public static class TextStyles
{
    private static readonly Color Plum = new(0x54, 0x26, 0x4C);
    private static readonly Color SoftPlum = new(0x7A, 0x45, 0x65);
    private static readonly Color Cherry = new(0x86, 0x1F, 0x4B);

    private static readonly FrozenDictionary<string, TextStyle> All = new Dictionary<string, TextStyle>
    {
        ["title"] = new()
        {
            Weight = 700, Size = 46, Color = Color.White, LowerColor = new Color(0xFF, 0xF0, 0xCC), Outline = Cherry,
        },
        ["heading"] = new() { Weight = 700, Size = 30, Color = Plum },
        ["label"] = new() { Weight = 600, Size = 22, Color = Plum },
        ["body"] = new() { Weight = 500, Size = 22, Color = SoftPlum },
        ["caption"] = new() { Weight = 500, Size = 16, Color = Plum },
        ["number"] = new() { Weight = 600, Size = 24, Color = Plum },
        ["light"] = new() { Weight = 600, Size = 18, Color = new Color(0xFF, 0xF4, 0xDC) },
        ["badge"] = new() { Weight = 700, Size = 19, Color = Color.White },
        ["praise"] = new()
        {
            Weight = 700,
            Size = 48,
            Color = new Color(0xFF, 0xF6, 0xB0),
            LowerColor = new Color(0xFF, 0xC9, 0x3A),
            Outline = new Color(0x96, 0x40, 0x2F),
        },
        ["button-green"] = Button(new Color(0x2A, 0x6B, 0x3A)),
        ["button-orange"] = Button(new Color(0x96, 0x40, 0x2F)),
        ["button-cherry"] = Button(Cherry),
        ["button-sky"] = Button(new Color(0x26, 0x4C, 0x9C)),
        ["button-grape"] = Button(new Color(0x45, 0x2A, 0x86)),
        ["button-teal"] = Button(new Color(0x1A, 0x5C, 0x6C)),
        ["button-off"] = Button(new Color(0x7E, 0x67, 0x79)),
    }.ToFrozenDictionary();

    public static IEnumerable<string> Names => All.Keys.Order();

    public static TextStyle Body { get; } = All["body"];

    public static TextStyle? Find(string name) => All.GetValueOrDefault(name);

    private static TextStyle Button(Color outline) =>
        new() { Weight = 700, Size = 27, Color = Color.White, Outline = outline, OutlineWidth = 0.09f };
}
