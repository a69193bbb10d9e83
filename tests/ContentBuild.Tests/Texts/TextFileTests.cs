/*
 * Writes small text files and checks what TextFile reads from them, and which line it blames for a
 * mistake.
 */
using Quillo.ContentBuild.Texts;

namespace Quillo.ContentBuild.Tests.Texts;

public sealed class TextFileTests : IDisposable
{
    private readonly string _file = Path.GetTempFileName();

    public void Dispose() => File.Delete(_file);

    [Fact]
    public void A_text_stands_in_lines_or_in_one_line_or_for_another_one()
    {
        File.WriteAllText(_file, """
            # Remark
            Goal with blank
              en   "Goal "
              de   Erste\nZweite
            Yes | Yes | Ja | Oui | 네 | はい | 是 | 是
            Sure = Yes
            """);

        var texts = TextFile.Read(_file);

        Assert.Equal(["Goal with blank", "Yes", "Sure"], texts.Select(text => text.Key));
        // Quotes keep the blank at the end, and the backslash and n in the file become a line
        // break.
        Assert.Equal("Goal ", texts[0].Languages["en"]);
        Assert.Equal("Erste\nZweite", texts[0].Languages["de"]);
        // "Sure" has no texts of its own and takes over those of "Yes".
        Assert.Equal("네", texts[2].Languages["kr"]);
    }

    /// <summary>
    /// An unknown language, a language given twice, and a reference to a text that is not there.
    /// Lines count from 1, remarks included.
    /// </summary>
    [Theory]
    [InlineData("Yes\n  xx   Ja", 2)]
    [InlineData("Yes\n  de   Ja\n  de   Jawohl", 3)]
    [InlineData("# Remark\nSure = Yes", 2)]
    public void A_mistake_is_told_with_its_line(string text, int line)
    {
        File.WriteAllText(_file, text);

        Assert.Equal(line, Assert.Throws<ContentException>(() => TextFile.Read(_file)).Problem.Line);
    }
}
