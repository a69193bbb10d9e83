/*
 * Fills the shared TextStyles table with named looks, sets its default style and its link color.
 * The runtime calls Register by itself when the assembly is first used, so no startup code has to.
 * Buttons go through AddButton, which fixes everything but name and outline, while the other looks
 * are spelled out in full.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework;
using Quillo.Engine.Text.Styles;

namespace Quillo.Game.UI.Common;

/// <summary>All kinds of text that the game has, by the names that templates use.</summary>
internal static class TextLooks
{
    /// <summary>
    /// Runs before other code of this assembly, so it must stay static, without parameters, and
    /// must not need a running game or its managers.
    /// </summary>
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Tools and tests make templates without starting the game.")]
    internal static void Register()
    {
        TextStyles.Add("title", new TextStyle
        {
            Weight = 700, Size = 46, Color = Palette.White, LowerColor = new Color(0xFF, 0xF0, 0xCC), Outline = Palette.CherryInk,
        });
        TextStyles.Add("heading", new TextStyle { Weight = 700, Size = 30, Color = Palette.Plum });
        TextStyles.Add("label", new TextStyle { Weight = 600, Size = 22, Color = Palette.Plum });
        // The inner assignment makes one object both "body" and the default, so editing this look
        // changes both.
        TextStyles.Add("body", TextStyles.Default = new TextStyle { Weight = 500, Size = 22, Color = Palette.SoftPlum });
        TextStyles.Add("caption", new TextStyle { Weight = 500, Size = 17, Color = Palette.Plum });
        TextStyles.Add("number", new TextStyle { Weight = 600, Size = 24, Color = Palette.Plum });
        TextStyles.Add("light", new TextStyle { Weight = 600, Size = 18, Color = new Color(0xFF, 0xF4, 0xDC) });
        TextStyles.Add("badge", new TextStyle { Weight = 700, Size = 19, Color = Palette.White });
        TextStyles.Add("praise", new TextStyle
        {
            Weight = 700, Size = 48, Color = new Color(0xFF, 0xF6, 0xB0), LowerColor = new Color(0xFF, 0xC9, 0x3A), Outline = Palette.OrangeInk,
        });
        AddButton("button-green", Palette.GreenInk);
        AddButton("button-orange", Palette.OrangeInk);
        AddButton("button-cherry", Palette.CherryInk);
        AddButton("button-sky", Palette.SkyInk);
        AddButton("button-grape", Palette.GrapeInk);
        AddButton("button-teal", Palette.TealInk);
        AddButton("button-off", Palette.PaleInk);
        TextStyles.LinkColor = new Color(0x2C, 0x6D, 0xCB);
    }

    /// <summary>
    /// Buttons differ only by outline; even "button-off" keeps white letters, and a new size or
    /// width here reaches all seven.
    /// </summary>
    private static void AddButton(string name, Color outline) =>
        TextStyles.Add(name, new TextStyle { Weight = 700, Size = 27, Color = Palette.White, Outline = outline, OutlineWidth = 0.09f });
}
