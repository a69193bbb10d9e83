/*
 * Reads the source texts and lists the translations of button labels that are too wide, by an
 * estimate from the number of letters and not by measuring a font.
 */
using Quillo.ContentBuild.Texts;

namespace Quillo.ContentBuild.Tests.Texts;

public sealed class ButtonTextsTests
{
    /// <summary>
    /// In the units of Width: ten East Asian letters make 17.5 and fit, eleven make 19.25 and do
    /// not.
    /// </summary>
    private const int WidestButton = 18;

    [Fact]
    public void Labels_fit_their_buttons_in_every_language()
    {
        var folders = ContentFolders.Find(AppContext.BaseDirectory);
        var tooWide =
            from file in Directory.EnumerateFiles(Path.Combine(folders.Source, "texts"), "*.texts")
            from entry in TextFile.Read(file)
            where entry.Key.Contains("button", StringComparison.OrdinalIgnoreCase)
            from text in entry.Languages
            where Width(text.Value) > WidestButton
            select $"{entry.Key} ({text.Key}): {text.Value}";

        Assert.Empty(tooWide);
    }

    /// <summary>In letters of the Latin alphabet; those of East Asia are almost twice as wide.</summary>
    private static double Width(string text) => text.Sum(letter => letter > '\u2E00' ? 1.75 : 1);
}
