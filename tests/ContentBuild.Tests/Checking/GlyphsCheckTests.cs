/*
 * Runs GlyphsCheck on a temporary project with one Latin font and one texts file, and expects a
 * single problem for the one character that the font lacks.
 */
using Quillo.ContentBuild.Checking.Texts;
using Quillo.Engine.Tests;
using SkiaSharp;

namespace Quillo.ContentBuild.Tests.Checking;

public sealed class GlyphsCheckTests : IDisposable
{
    private readonly DirectoryInfo _project = Directory.CreateTempSubdirectory("glyphs");

    [Fact]
    public void A_character_that_no_font_has_is_named_with_its_text()
    {
        var texts = _project.CreateSubdirectory("content/texts").FullName;
        var fonts = _project.CreateSubdirectory("artifacts/content/Fonts").FullName;
        File.WriteAllBytes(Path.Combine(fonts, "Fredoka-500.ttf"), TestFont.Latin);
        File.WriteAllText(Path.Combine(texts, "shop.texts"), "UI_shop\n  en  Shop\n  fr  Boutique\nUI_food\n  en  Food\n  jp  骨\n");

        var problem = Assert.Single(new GlyphsCheck().Run(ContentFolders.Find(_project.FullName)));

        Assert.Equal("Missing glyph '骨 (U+9AA8)'.", problem.Reason);
        Assert.Equal(("shop.texts", 4), (Path.GetFileName(problem.File), problem.Line));
    }

    public void Dispose()
    {
        // It maps the font, and Windows does not delete what is mapped.
        SKGraphics.PurgeFontCache();
        _project.Delete(recursive: true);
    }
}
