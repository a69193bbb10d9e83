namespace Quillo.Engine.Text.Fonts;

/// <summary>What shows a character. Lengths are in text sizes.</summary>
/// <param name="Face">The font that has it; null for a blank.</param>
/// <param name="Index">Its number there.</param>
/// <param name="Advance">From its beginning to that of the next one.</param>
/// <param name="Blank">How much of that is empty at its end: half of a full-width comma.</param>
/// <param name="Thickening">How much is added around it, where the font has no bold letters.</param>
internal readonly record struct FontGlyph(FontFace? Face, ushort Index, float Advance, float Blank, float Thickening = 0);
