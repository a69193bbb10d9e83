/*
 * Locale files are written into the assets, loaded by LocaleConfigManager and looked up through
 * LocalizationManager. Write has to come before InitConfigs, which reads the files, and a lookup
 * without a loaded text gives back the key. Other tests cover placeholder values, the choice of
 * language from device and save, and the tips that depend on the player's progress.
 */
using Quillo.Engine.Tests;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Tests.Data;

public sealed class TextTests : StageTest
{
    private static LocalizationManager Texts => Manager<LocalizationManager>.Instance;

    private static LocaleConfigManager Tables => Manager<LocaleConfigManager>.Instance;

    [Theory]
    [InlineData("&key.UI_button_ok", "OK")]
    [InlineData("  UI_button_ok ", "OK")]
    [InlineData("&key.UI_missing", "UI_missing")]
    [InlineData("&key", "")]
    [InlineData(" ", "")]
    [InlineData("greeting", "OK, let's cook OK and nobody")]
    [InlineData("empty", "")]
    public void A_text_is_found_by_its_key(string key, string expected)
    {
        // References of the form %{key} are replaced by the text of that key, and an unknown one
        // leaves its bare name, as "nobody" shows. A key whose text is empty gives the empty text,
        // not the key.
        Write("en", ("UI_button_ok", "OK"), ("greeting", "%{UI_button_ok}, let's %{verb} %{UI_button_ok} and %{nobody}"), ("verb", "cook"), ("empty", ""));
        Tables.InitConfigs();

        Assert.Equal(expected, Texts.GetLocalizedString(key));
    }

    [Fact]
    public void Texts_that_refer_to_each_other_in_a_circle_end_with_the_key()
    {
        Write("en", ("a", "1 %{b}"), ("b", "2 %{a} %{a}"));
        Tables.InitConfigs();

        // Resolving "a" gives "1 " and then "b", which gives "2 " and refers to "a" twice. As "a"
        // is already being resolved, both become the plain key. The second call checks that the
        // first left nothing behind that changes the answer.
        Assert.Equal("1 2 a a", Texts.GetLocalizedString("a"));
        Assert.Equal("1 2 a a", Texts.GetLocalizedString("a"));
    }

    [Fact]
    public void Server_texts_win_over_packaged_ones_and_these_over_those_of_the_loading_screen()
    {
        Write("en", ("a", "main"));
        Write("de", ("a", "haupt"));
        // The member names are in mixed letter case on purpose: these rows are read all the same,
        // unlike those of the row tables.
        Assets["Export/Configs/LocaleConfig/locale_loading_en.json"] = """[{"key":"a","VALUE":"loading"},{"Key":"b","Value":"wait"}]""";
        Assert.Equal("a", Texts.GetLocalizedString("a"));

        Tables.LoadBakLocale();
        Assert.Equal("loading", Texts.GetLocalizedString("a"));

        Tables.InitConfigs();
        // The main file replaces "loading" under "a", but "b" is missing there and keeps its text
        // from the loading screen.
        Assert.Equal(("main", "wait"), (Texts.GetLocalizedString("a"), Texts.GetLocalizedString("b")));

        // The added row fills only the English text, so German still answers with the packaged
        // one.
        Manager<ReplaceLocalConfigManager>.Instance.AddedI18nConfigs([new AddedI18nConfig { Key = "a", En = "event" }]);
        Assert.Equal("event", Texts.GetLocalizedString("a"));
        Assert.Equal("haupt", Texts.GetLocalizedString("a", "de"));
    }

    [Theory]
    [InlineData(1011, "1 3 4 5 9")]
    [InlineData(1061, "1 10 11 12 2 3 4 5 6 7 8 9")]
    public void Tips_speak_of_what_the_player_knows(int lastWon, string expected)
    {
        new StorageSubSystem().Init();
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().MaxLevel = lastWon;
        // The text of a tip is its own number, so the drawn texts show which tips were allowed.
        Write("en", [.. Enumerable.Range(1, GameTextUtils.Tips).Select(static tip => ($"UI_tips_text{tip}", $"{tip}"))]);
        Tables.InitConfigs();
        // Tips are random, hence many draws. If twelve tips are equally likely, the chance that
        // 300 draws miss one is below one in a billion. Ordinal order puts "10" before "2", as in
        // the expected lists.
        Assert.Equal(expected.Split(' '), Enumerable.Range(0, 300).Select(static _ => GameTextUtils.GetRandomTip()).Distinct().Order(StringComparer.Ordinal));
    }

    /// <summary>
    /// Values are used up from left to right, with %s and %S alike. Placeholders without a value
    /// stay as they are and surplus values are ignored. A doubled percent sign protects the s
    /// behind it, so "yes" goes to the later %s.
    /// </summary>
    [Theory]
    [InlineData("%s of %S", new[] { "3", "9" }, "3 of 9")]
    [InlineData("%s of %s", new[] { "3" }, "3 of %s")]
    [InlineData("%s", new[] { "3", "9" }, "3")]
    [InlineData("100% sure, %%s, %d, %s%", new[] { "yes" }, "100% sure, %%s, %d, yes%")]
    [InlineData("%s!", new string?[] { null }, "!")]
    [InlineData("%s", new string[0], "%s")]
    [InlineData(null, new[] { "3" }, "")]
    public void Values_take_the_places_of_the_placeholders(string? text, string?[] values, string expected) =>
        Assert.Equal(expected, LocalizationManager.Format(text, values));

    /// <summary>
    /// The codes are the game's own: ko becomes kr, ja becomes jp, and Hant in the locale selects
    /// zht rather than zh. A language that isn't supported falls back to en.
    /// </summary>
    [Theory]
    [InlineData("de_DE.UTF-8", "de")]
    [InlineData("ko_KR", "kr")]
    [InlineData("ja_JP.eucJP", "jp")]
    [InlineData("zh_CN.UTF-8", "zh")]
    [InlineData("zh-Hant-TW", "zht")]
    [InlineData("pt_BR.UTF-8", "en")]
    [InlineData("C", "en")]
    [InlineData("", "en")]
    public void The_first_language_is_that_of_the_device(string locale, string code) =>
        Assert.Equal(code, DeviceLanguage.CodeOf(locale));

    [Fact]
    public void The_players_choice_outlasts_the_run()
    {
        new StorageSubSystem().Init();
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();

        // With nothing chosen yet, the device's language is written to both fields of the save.
        // From then on the saved Locale decides, and the fonts follow it.
        Texts.MatchLanguage();
        Assert.Equal((DeviceLanguage.Code, DeviceLanguage.Code), (save.Locale, save.OrigLocale));

        save.Locale = "fr";
        Texts.MatchLanguage();
        Assert.Equal(("fr", "fr"), (Texts.GetCurrentLocale(), Stage.Fonts.Language));
    }

    [Fact]
    public void The_language_changes_only_to_another_supported_one()
    {
        // The codes are tried one after another on the same manager. "en" is refused because it is
        // current already, and the second "zht" for the same reason after the first succeeded.
        Assert.Equal(
            [false, false, false, true, false],
            new[] { "en", "", "pt", "zht", "zht" }.Select(code => Texts.SetCurrentLocale(code)));
        Assert.Equal("zht", Texts.GetCurrentLocale());
    }

    /// <summary>
    /// Keys and texts go into the JSON unescaped, so they must not contain quotes or backslashes.
    /// </summary>
    private void Write(string code, params (string Key, string Text)[] texts) =>
        Assets[$"Configs/Cooking/LocaleConfig/locale_{code}.json"] =
            $"[{string.Join(',', texts.Select(text => $$"""{"Key":"{{text.Key}}","Value":"{{text.Text}}"}"""))}]";
}
