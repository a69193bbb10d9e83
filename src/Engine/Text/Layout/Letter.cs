using Microsoft.Xna.Framework;
using Quillo.Engine.Text.Fonts;

namespace Quillo.Engine.Text.Layout;

/// <summary>One character of a text, ready to be placed. The color is null where the label's own one shows.</summary>
internal readonly record struct Letter(int Code, FontGlyph Glyph, Color? Color)
{
    public bool IsSpace => Code is ' ' or '\t' or '\u3000' or LineBreaks.Newline;
}
