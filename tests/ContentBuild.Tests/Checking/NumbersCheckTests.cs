/*
 * Checks that NumbersCheck compares the numbers in the texts with those that the game counts by.
 * It writes a game table and an English locale file into a temporary project and expects two of
 * the four texts to be named.
 */
using Quillo.ContentBuild.Checking.Texts;

namespace Quillo.ContentBuild.Tests.Checking;

public sealed class NumbersCheckTests : IDisposable
{
    private readonly DirectoryInfo _project = Directory.CreateTempSubdirectory("numbers");

    [Fact]
    public void A_text_that_promises_another_number_is_named()
    {
        Write("content/texts/awards.texts", "");
        Write("artifacts/content/Configs/Cooking/CommonConfig/game.json", """{"achievement":[{"Id":2,"Type":4,"Desc":"&key.Combos","Arg1":"5"}]}""");
        // A number may stand as a digit or as a word: "5" and "Three" raise no problem. "sixteen"
        // begins with six but does not say 6, and the "four" in Combos does not say the 5 of its
        // Arg1.
        Write("artifacts/content/Configs/Cooking/LocaleConfig/locale_en.json", """
            [
                {"Key":"Combos","Value":"Make %s combos of four"},
                {"Key":"Boost_4_desc","Value":"Three more guests."},
                {"Key":"UI_cup_help1","Value":"Win 5 in a row"},
                {"Key":"UI_candy_notice","Value":"Wake the sixteen pumpkins!"}
            ]
            """);
        Assert.Equal(
            ["UI_candy_notice, en: the game counts 6, and the text does not say so", "Combos, en: the game counts 5, and the text does not say so"],
            new NumbersCheck().Run(ContentFolders.Find(_project.FullName)).Select(static problem => problem.Reason));
    }

    public void Dispose() => _project.Delete(recursive: true);

    private void Write(string path, string text)
    {
        var file = Path.Combine(_project.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
