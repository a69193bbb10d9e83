/*
 * Checks how a text is read into letters, broken into lines, cut short and evened out. Read takes
 * the text in and breaks it at a width given in characters, and Lines turns the result back into
 * strings that a test can compare. Since a character is half the text size wide, a width of n
 * characters is n / 2 at size 1 and n * 50 at size 100. The centred test goes through TextFitting
 * instead of Read.
 */
using System.Numerics;
using Quillo.Engine.Text.Layout;

namespace Quillo.Engine.Tests.Text;

/// <summary>How texts break into lines. Every character is half as wide as the text size.</summary>
public sealed class LineTests : StageTest
{
    private readonly TextLayout _layout = new();

    /// <summary>
    /// Supplies the ideographs, kana and Hangul that the tests use.
    /// </summary>
    public LineTests() => Assets.Add("Fonts/Japanese-700.ttf", TestFont.Make("国語、。「」あっー언어도 "));

    /// <summary>
    /// A space may hang over the end, so seven characters hold "one two". Closing marks don't begin
    /// a line and opening ones don't end it, so a neighbour moves along: "Restaurant!" breaks
    /// before its last t. A zero-width space marks a good place to break, unless the piece before
    /// it is itself too long. Korean breaks at its spaces, though a fourth syllable would fit.
    /// </summary>
    [Theory]
    [InlineData("one two three", 8, "one two|three")]
    [InlineData("one two three", 7, "one two|three")]
    [InlineData("one two three", 6, "one|two|three")]
    [InlineData("one  two", 4, "one|two")]
    [InlineData("one\ntwo\n\nthree", 100, "one|two||three")]
    [InlineData("Koch-Insel -5", 6, "Koch-|Insel|-5")]
    [InlineData("Restaurant", 4, "Rest|aura|nt")]
    [InlineData("国語国語", 3, "国語国|語")]
    [InlineData("国語国、語", 3, "国語|国、語")]
    [InlineData("国語「国」語", 3, "国語|「国」|語")]
    [InlineData("国語あっー", 3, "国語|あっー")]
    [InlineData("国語\u200B国語国\u200B語", 4, "国語\u200B|国語国\u200B語")]
    [InlineData("国語国語\u200B国語", 3, "国語国|語\u200B国語")]
    [InlineData("国語\u200B。国語", 2, "国|語\u200B。|国語")]
    [InlineData("国語3国語", 3, "国語|3国語")]
    [InlineData("un mot !", 7, "un|mot !")]
    [InlineData("Restaurant!", 10, "Restauran|t!")]
    [InlineData("언어도 언어도", 5, "언어도|언어도")]
    public void Lines_end_where_readers_expect(string text, int characters, string lines)
    {
        Read(text, characters, wraps: true);

        Assert.Equal(lines, string.Join('|', Lines()));
    }

    /// <summary>
    /// The points need room too: of the four characters in "Res…" they take one.
    /// </summary>
    [Theory]
    [InlineData("one two three four", 8, 2, "one two|three…")]
    [InlineData("one two", 8, 2, "one two")]
    [InlineData("one two three", 8, 1, "one two…")]
    [InlineData("Restaurant", 4, 1, "Res…")]
    public void What_goes_beyond_the_last_line_ends_in_three_points(string text, int characters, int mostLines, string lines)
    {
        Read(text, characters, wraps: true, mostLines);

        Assert.Equal(lines, string.Join('|', Lines()));
        Assert.Equal(lines.EndsWith('…'), _layout.IsCut);
        Assert.True(_layout.Width <= (characters / 2f) + 0.01f);
    }

    /// <summary>
    /// A closing tag returns to the color around it, and a stray one vanishes. Six digits mean full
    /// opacity. Unfinished or unknown tags stay as text, and null skips the colors.
    /// </summary>
    [Theory]
    [InlineData("a<color=#FF0000>b<color=#00FF0080>c</color>d</color>e", "abcde", "-,FF0000FF,00FF0080,FF0000FF,-")]
    [InlineData("<COLOR=#FF0000>a", "a", "FF0000FF")]
    [InlineData("</color>a", "a", "-")]
    [InlineData("1 < 2 <b> <color=red>", "1 < 2 <b> <color=red>", null)]
    [InlineData("<color=#FF0000", "<color=#FF0000", null)]
    public void Color_tags_color_and_all_else_is_text(string text, string shown, string? colors)
    {
        Read(text, 100, wraps: false);

        Assert.Equal(shown, Lines().Single());
        if (colors is not null)
            Assert.Equal(colors, string.Join(',', _layout.Letters.ToArray().Select(letter => Hex(letter.Color))));
    }

    /// <summary>
    /// Fourteen characters would hold "one two three" and leave "four" alone, so a centred text
    /// breaks earlier, into 7 and 10. A word that has to be split is not evened out.
    /// </summary>
    [Theory]
    [InlineData("one two three four", 14, true, "one two|three four")]
    [InlineData("one two three four", 14, false, "one two three|four")]
    [InlineData("one two\nx", 14, true, "one two|x")]
    [InlineData("国語国語国語", 5, true, "国語国|語国語")]
    [InlineData("国語国語\u200B国語", 5, true, "国語国語\u200B|国語")]
    [InlineData("Restaurant", 8, true, "Restaura|nt")]
    public void Centred_lines_are_about_as_long_as_each_other(string text, int characters, bool isCentred, string lines)
    {
        _layout.Read(text, hasTags: true, Stage.Fonts.Chain(600));
        new TextFitting(new Vector2(characters * 50, 0), 100, 0, 1, Wraps: true, MostLines: 0, isCentred).Apply(_layout, out _);

        Assert.Equal(lines, string.Join('|', Lines()));
    }

    private void Read(string text, int characters, bool wraps, int mostLines = 0)
    {
        // Breaking works on the letters read last, so Read must come first. A mostLines of 0 sets
        // no limit.
        _layout.Read(text, hasTags: true, Stage.Fonts.Chain(600));
        _layout.Break(characters / 2f, wraps, mostLines);
    }

    private IEnumerable<string> Lines()
    {
        var letters = _layout.Letters.ToArray();
        return _layout.Lines.ToArray().Select(line =>
            string.Concat(letters.Skip(line.First).Take(line.Count).Select(letter => (char)letter.Code)).TrimEnd()
            + (line.IsShortened ? "…" : ""));
    }

    private static string Hex(Microsoft.Xna.Framework.Color? color) =>
        color is { } value ? $"{value.R:X2}{value.G:X2}{value.B:X2}{value.A:X2}" : "-";
}
