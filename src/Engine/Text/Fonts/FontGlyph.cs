namespace Quillo.Engine.Text.Fonts;

/// <summary>What shows a character: a picture in a font, and how far the next one stands off, in text sizes.</summary>
internal readonly record struct FontGlyph(FontFace? Face, ushort Index, float Advance);
