using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Engine.Text.Glyphs;

/// <summary>Where a drawn glyph is on its page, and its place around the pen in pixels, y upwards.</summary>
internal readonly record struct GlyphPicture(GlyphPage? Page, Rect Texels, Vector2 Corner, Vector2 Size);
