using Quillo.ContentBuild.Texts;

namespace Quillo.ContentBuild.Tests.Texts;

public sealed class PhraseModelTests
{
    [Theory]
    [InlineData("jp", "いちばん速い店員が向かっています。", "いちばん速い|店員が|向かっています。")]
    [InlineData("jp", "{0}個の<color=#FF0000>バーガー</color>", "{0}個の|<color=#FF0000>バーガー</color>")]
    [InlineData("zh", "最快的服务员正在赶来。", "最|快|的|服务员|正在|赶来。")]
    public void Words_stay_whole(string language, string text, string phrases)
    {
        var model = PhraseModel.Read(Path.Combine(FindTexts(), "phrases", language + ".json"))!;
        Assert.Equal(phrases, model.Mark(text).Replace('\u200B', '|'));
    }

    private static string FindTexts()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content", "texts")))
            folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content", "texts");
    }
}
