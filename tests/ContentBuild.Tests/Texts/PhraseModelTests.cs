/*
 * Checks where the phrase model lets Japanese and Chinese texts break, with the phrase lists of
 * the game's own content. Tags and placeholders must stay whole inside a phrase.
 */
using Quillo.ContentBuild.Texts;
using Quillo.Game.Data.Languages;

namespace Quillo.ContentBuild.Tests.Texts;

public sealed class PhraseModelTests
{
    [Theory]
    [InlineData("jp", "いちばん速い店員が向かっています。", "いちばん速い|店員が|向かっています。")]
    [InlineData("jp", "{0}個の<color=#FF0000>バーガー</color>", "{0}個の|<color=#FF0000>バーガー</color>")]
    [InlineData("zh", "最快的服务员正在赶来。", "最|快|的|服务员|正在|赶来。")]
    [InlineData("jp", "笑顔%s個！おばあちゃんの家", "笑顔%s個！|おばあちゃんの|家")]
    [InlineData("jp", "パールおばあちゃん", "パール|おばあちゃん")]
    [InlineData("jp", "キャプテン・アクビ", "キャプテン・|アクビ")]
    [InlineData("zh", "第%s关就在咖啡馆", "第%s关|就|在|咖啡馆")]
    [InlineData("zh", "再赢<color=#FF0000>%s</color>关，拿到一个笑脸", "再|赢<color=#FF0000>%s</color>关，|拿到|一个|笑脸")]
    public void Words_stay_whole(string language, string text, string phrases)
    {
        var model = new PhraseModel(TextStep.ReadPhrases(Path.Combine(FindTexts(), "phrases", language))!);
        // Mark puts a zero-width space between phrases, which is shown as a bar to make the
        // expected texts readable.
        Assert.Equal(phrases, model.Mark(text).Replace('\u200B', '|'));
    }

    /// <summary>
    /// Climbs from the test's folder until one holds content/texts. Above the root the folder is
    /// null, and Path.Combine throws.
    /// </summary>
    private static string FindTexts()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content", "texts")))
            folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content", "texts");
    }
}
