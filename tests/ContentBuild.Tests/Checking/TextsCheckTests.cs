/*
 * Builds a small project in a temporary folder, with a text source, a window and built JSON for
 * each supported locale, and runs TextsCheck over it. The test first requires that this sound
 * project gives no problems, then overwrites German, French and the window with mistakes and
 * compares the whole list. The second half relies on the files of the first, because the other
 * locales stay sound.
 */
using Quillo.ContentBuild.Checking.Texts;
using Quillo.Game.Data.Languages;

namespace Quillo.ContentBuild.Tests.Checking;

public sealed class TextsCheckTests : IDisposable
{
    /// <summary>
    /// Each row begins with a comma, so the twelve can follow UI_load in the same array.
    /// </summary>
    private static readonly string Tips =
        string.Concat(Enumerable.Range(1, 12).Select(number => $$""",{"Key":"UI_tips_text{{number}}","Value":"Serve!"}"""));

    private readonly DirectoryInfo _project = Directory.CreateTempSubdirectory("texts");

    [Fact]
    public void Sound_texts_pass_and_every_mistake_is_named()
    {
        Write("content/texts/shop.texts", "UI_ok\n  en  OK\nUI_gift\n  en  %s gems, %{UI_ok}\n");
        Write("content/ui/Shop.xml", "<Text term=\"&amp;key.UI_ok\"/>");
        foreach (var code in LocalizationManager.SupportedLocale)
        {
            WriteTexts("Configs/Cooking/LocaleConfig/locale_", code, """{"Key":"UI_ok","Value":"OK"},{"Key":"UI_gift","Value":"%s gems, %{UI_ok}"}""");
            WriteTexts("Export/Configs/LocaleConfig/locale_loading_", code, $$"""{"Key":"UI_load","Value":"..."}{{Tips}}""");
        }
        Assert.Empty(FindProblems());

        WriteTexts("Configs/Cooking/LocaleConfig/locale_", "de", """{"Key":"UI_gift","Value":"Edelsteine, %{UI_no}"},{"Key":"UI_gift","Value":"x"}""");
        // UI_ok leads to UI_gift and back, so both keys are reported as referring to themselves.
        WriteTexts("Configs/Cooking/LocaleConfig/locale_", "fr", """{"Key":"UI_ok","Value":"%{UI_gift}"},{"Key":"UI_gift","Value":"%s %{UI_ok}"},{"Key":"UI_new","Value":" "}""");
        Write("content/ui/Shop.xml", "<Window>\n<Text term=\"&amp;key.UI_buy\"/></Window>");

        Assert.Equal(
        [
            "Shop.xml:2 There is no text 'UI_buy'.",
            "locale_fr.json:0 UI_new, fr: English has no such text",
            "locale_fr.json:0 UI_new, fr: the text is empty",
            "shop.texts:1 UI_ok, de: the text is missing",
            "shop.texts:1 UI_ok, fr: it refers to itself",
            "shop.texts:3 UI_gift, de: it must hold as many %s as the English text",
            "shop.texts:3 UI_gift, de: it refers to 'UI_no', which is missing",
            "shop.texts:3 UI_gift, de: the key is taken twice",
            "shop.texts:3 UI_gift, fr: it refers to itself",
        ],
        FindProblems());
    }

    public void Dispose() => _project.Delete(recursive: true);

    /// <summary>
    /// Sorting makes the comparison independent of the order in which the check finds things.
    /// Ordinal order puts capitals first, so Shop.xml comes before locale_fr.json.
    /// </summary>
    private IEnumerable<string> FindProblems() =>
        new TextsCheck().Run(ContentFolders.Find(_project.FullName))
            .Select(problem => $"{Path.GetFileName(problem.File)}:{problem.Line} {problem.Reason}")
            .Order(StringComparer.Ordinal);

    private void WriteTexts(string path, string code, string rows) => Write($"artifacts/content/{path}{code}.json", $"[{rows}]");

    private void Write(string path, string text)
    {
        var file = Path.Combine(_project.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
