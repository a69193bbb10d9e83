using Microsoft.Xna.Framework;
using Quillo.Engine.Text.Fonts;

namespace Quillo.Engine.Text.Layout;

/// <summary>One character of a text, ready to be placed.</summary>
/// <param name="Code">The character.</param>
/// <param name="Glyph">What shows it.</param>
/// <param name="Advance">From its beginning to that of the next one, in text sizes.</param>
/// <param name="Color">Null where the label's own color shows.</param>
/// <param name="Link">The address that a click on it leads to, or null.</param>
internal readonly record struct Letter(int Code, FontGlyph Glyph, float Advance, Color? Color, string? Link)
{
    public bool IsSpace => Code is ' ' or '\t' or '\u3000' or LineBreaks.PhraseEnd;
}
