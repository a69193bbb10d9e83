/*
 * Fixed opaque colors, each made once when the class is first used and read-only after that; a
 * text and a shadow with the same prefix form a pair, so change them together.
 */
using Microsoft.Xna.Framework;

namespace Quillo.Game.UI.Common;

/// <summary>Colors of texts in the level's windows.</summary>
public static class EColor
{
    /// <summary>A price that the player cannot pay.</summary>
    public static Color NOT_HAS_COINS { get; } = new(255, 0, 0);

    public static Color TABVIEW_CLOSE_TEXT { get; } = new(255, 255, 255);

    /// <summary>
    /// Dark behind white letters, while the open tab has darker letters on a light shadow.
    /// </summary>
    public static Color TABVIEW_CLOSE_SHADOW { get; } = new(123, 72, 39);

    public static Color TABVIEW_OPEN_TEXT { get; } = new(166, 80, 26);

    public static Color TABVIEW_OPEN_SHADOW { get; } = new(255, 191, 40);

    public static Color BUTTON_GREEN_TEXT { get; } = new(40, 68, 22);

    public static Color BUTTON_GREEN_SHADOW { get; } = new(151, 212, 74);

    public static Color BUTTON_GRAY_TEXT { get; } = new(38, 59, 83);

    public static Color BUTTON_GRAY_SHADOW { get; } = new(162, 183, 207);
}
