using Quillo.Engine.Text.Fonts;

namespace Quillo.Engine.Text.Glyphs;

/// <summary>What tells one drawn glyph from another.</summary>
/// <param name="Face">The font.</param>
/// <param name="Glyph">Its number there.</param>
/// <param name="Size">The text size in pixels.</param>
/// <param name="Outline">How many pixels it is fattened all around; 0 for the letter itself.</param>
/// <param name="Shift">The part of a pixel by which it stands right of the pen.</param>
internal readonly record struct GlyphKey(FontFace Face, ushort Glyph, float Size, float Outline, float Shift);
