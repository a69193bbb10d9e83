/*
 * Writes a project whose texts are asked for in several ways, and requires UnusedTextsCheck to
 * name only the one that nothing uses.
 */
using Quillo.ContentBuild.Checking.Texts;

namespace Quillo.ContentBuild.Tests.Checking;

public sealed class UnusedTextsCheckTests : IDisposable
{
    private readonly DirectoryInfo _project = Directory.CreateTempSubdirectory("texts");

    [Fact]
    public void A_text_that_nothing_asks_for_is_named()
    {
        Write("content/texts/shop.texts", "UI_ok | OK\nUI_tip_1 | Fry!\nUI_day_2 | Two\nFood_long-dog | Long Dog\nUI_old | Old");
        Write("content/ui/Shop.xml", "<Text term=\"&amp;key.UI_ok\"/>");
        // Neither key is written out in full: the beginnings UI_tip_ and UI_day_ are enough to
        // count UI_tip_1 and UI_day_2 as used.
        Write("src/Game/Tips.cs", "Get($\"&key.UI_tip_{number}\"); Describe(\"UI_day_\");");
        Write("artifacts/content/Configs/foods.json", "[{\"Name\":\"&key.Food_long-dog\"}]");
        Write("artifacts/content/Configs/LocaleConfig/locale_en.json", "[{\"Key\":\"UI_old\"}]");
        var problem = Assert.Single(new UnusedTextsCheck().Run(ContentFolders.Find(_project.FullName)));
        Assert.Equal(("Nothing asks for the text 'UI_old'.", 5), (problem.Reason, problem.Line));
    }

    public void Dispose() => _project.Delete(recursive: true);

    private void Write(string path, string text)
    {
        var file = Path.Combine(_project.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
