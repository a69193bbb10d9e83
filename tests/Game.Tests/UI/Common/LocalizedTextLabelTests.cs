/*
 * Checks when a label takes its text from the language tables and how it fades. The first test
 * loads two languages, makes them the texts of the stage and switches between them while the label
 * is shown and hidden. The second steps frame by frame and writes down the alpha until the fade
 * reports its end.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Tests;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Tests.UI.Common;

public sealed class LocalizedTextLabelTests : StageTest
{
    [Fact]
    public void A_label_with_a_key_follows_the_language_when_it_shows_again()
    {
        Assets["Configs/Cooking/LocaleConfig/locale_en.json"] = """[{"Key":"UI_play","Value":"Play"}]""";
        Assets["Configs/Cooking/LocaleConfig/locale_de.json"] = """[{"Key":"UI_play","Value":"Spielen"}]""";
        Manager<LocaleConfigManager>.Instance.InitConfigs();
        var texts = Manager<LocalizationManager>.Instance;
        Stage.Texts = texts;
        var label = MakeLabel();
        Host.Step();

        label.SetTerm("UI_play");
        Assert.Equal("Play", label.Text);

        texts.SetCurrentLocale("de");
        // Changing the language does not touch a label that is showing; it looks its key up again
        // when it is switched on.
        Assert.Equal("Play", label.Text);
        label.Object.SetActive(false);
        label.Object.SetActive(true);
        Assert.Equal("Spielen", label.Text);

        // Without a key the label keeps its last text, so "Spielen" stays although the language is
        // English again.
        label.SetTerm(null);
        texts.SetCurrentLocale("en");
        label.Object.SetActive(false);
        label.Object.SetActive(true);
        Assert.Equal("Spielen", label.Text);

        // For a key that no table has, the label shows the key itself without the "&key." in
        // front.
        label.SetTerm("&key.UI_missing");
        Assert.Equal("UI_missing", label.Text);
    }

    [Fact]
    public void A_fade_takes_thirty_frames_a_second_and_one_more()
    {
        var label = MakeLabel();
        Host.Step();
        label.HideAlpha();
        var isDone = false;

        label.DoFade(end: 1, seconds: 0.5f, () => isDone = true);
        // The first value is read before any frame has run, so the list begins with the alpha 0
        // that HideAlpha left.
        var alphas = new List<byte> { label.Color.A };
        while (!isDone)
        {
            Host.Step();
            alphas.Add(label.Color.A);
        }

        // Half a second is 15 frames, each adding 255 / 15 = 17, so the values run 0, 17, 34 up to
        // 255. The callback comes one frame later, which adds the second 255.
        Assert.Equal([.. Enumerable.Range(0, 16).Select(i => (byte)Math.Round(i * 17d)), 255], alphas);
    }

    private static Label MakeLabel() => new SceneObject("label").Add<Label>();
}
