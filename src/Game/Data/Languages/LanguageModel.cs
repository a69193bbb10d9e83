/*
 * Lists the languages from a fixed table and keeps the player's choice in the save, where
 * LocalizationManager.MatchLanguage picks it up.
 */
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Data.Languages;

/// <summary>The languages of the game, and the one that the player has chosen.</summary>
public sealed class LanguageModel
{
    private const string FirstLanguage = "en";

    private static readonly (string Code, string Name)[] Names =
    [
        ("en", "English"), ("fr", "Français"), ("de", "Deutsch"), ("pt", "Português"), ("es", "Español"), ("it", "Italiano"),
        ("id", "Bahasa Indonesia"), ("ru", "Русский"), ("vi", "Tiếng Việt"), ("tr", "Türkçe"), ("th", "ภาษาไทย"), ("jp", "日本語"),
        ("kr", "한국어"), ("zh", "简体中文"), ("zht", "繁體中文"), ("hi", "हिन्दी"),
    ];

    private readonly StorageCommon _save = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();

    /// <summary>
    /// A language outside SupportedLocale is still listed, but not enabled: "fr" gives true, "hi"
    /// false.
    /// </summary>
    public IReadOnlyList<Language> GetCfg() =>
        [.. Names.Select(static name => new Language(name.Code, name.Name, LocalizationManager.SupportedLocale.Contains(name.Code)))];

    public string GetLocale()
    {
        // An empty choice overwrites the original language too, even one already set.
        if (string.IsNullOrEmpty(_save.Locale))
            _save.Locale = _save.OrigLocale = FirstLanguage;
        return _save.Locale;
    }

    public string GetOrigLLocale()
    {
        if (string.IsNullOrEmpty(_save.OrigLocale))
            _save.OrigLocale = FirstLanguage;
        return _save.OrigLocale;
    }

    /// <summary>
    /// Changes only the save; the texts shown switch through LocalizationManager.SetCurrentLocale,
    /// which refuses unsupported codes.
    /// </summary>
    public void SetLocale(string code) => _save.Locale = code;
}
