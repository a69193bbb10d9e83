using System.Globalization;
using System.Text;
using Quillo.Engine;
using Quillo.Engine.Text;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Data.Languages;

/// <summary>The texts that the player sees, in the player's language.</summary>
public sealed class LocalizationManager : ITextSource
{
    private const string Prefix = "&key";

    /// <summary>The game's own short codes: "kr" Korean, "jp" Japanese, "zh" and "zht" the two Chinese scripts.</summary>
    public static readonly IReadOnlyList<string> SupportedLocale = ["en", "de", "fr", "kr", "jp", "zh", "zht"];

    private readonly LocaleConfigManager _locales = Manager<LocaleConfigManager>.Instance;
    private readonly Stage _stage = Stage.Current;
    private string _currentLocale = "en";
    private bool _isForceShowKey;

    /// <summary>The text of a key, which may begin with "&amp;key."; the bare key when there is none.</summary>
    public string GetLocalizedString(string key) => GetLocalizedString(key, _currentLocale);

    public string GetLocalizedString(string key, string code)
    {
        key = key.Trim();
        if (key.StartsWith(Prefix, StringComparison.Ordinal))
            key = key[Math.Min(Prefix.Length + 1, key.Length)..];
        return key.Length == 0 || _isForceShowKey ? key : _locales.GetLocalString(key, code);
    }

    /// <summary>The text of a key with a value in the place of its "%s".</summary>
    public string GetLocalizedStringWithFormat(string key, string value) => GetLocalizedStringWithFormats(key, [value]);

    /// <summary>The text of a key with values in the places of its "%s", in order.</summary>
    public string GetLocalizedStringWithFormats(string key, IReadOnlyList<object?> values)
    {
        var text = GetLocalizedString(key);
        return text == key ? text : Format(text, values);
    }

    /// <summary>
    /// Puts values in the places of "%s", in order. Places without a value stay, and so does the letter behind
    /// any other "%". Any thread may call this.
    /// </summary>
    public static string Format(string? text, IReadOnlyList<object?> values)
    {
        if (string.IsNullOrEmpty(text) || values.Count == 0)
            return text ?? "";

        var result = new StringBuilder(text.Length + 16);
        var copied = 0;
        var used = 0;
        for (var i = 0; i < text.Length - 1 && used < values.Count; i++)
        {
            if (text[i] != '%')
                continue;
            if (text[i + 1] is 's' or 'S')
            {
                result.Append(text, copied, i - copied);
                result.Append(Convert.ToString(values[used++], CultureInfo.InvariantCulture));
                copied = i + 2;
            }
            i++;
        }
        return result.Append(text, copied, text.Length - copied).ToString();
    }

    public string GetCurrentLocale() => _currentLocale;

    /// <summary>How the language writes numbers.</summary>
    public NumberFormatInfo Numbers => LanguageNumbers.Of(_currentLocale);

    /// <summary>Lets a text that came without them have marks where its lines may end, as in a letter of the server.</summary>
    public string MarkPhrases(string text) => _locales.FindPhrases(_currentLocale)?.Mark(text) ?? text;

    /// <summary>Takes the language that the player has chosen, at the first start that of the device.</summary>
    public void MatchLanguage()
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();
        if (!SupportedLocale.Contains(save.Locale))
            save.Locale = save.OrigLocale = DeviceLanguage.Code;
        SetCurrentLocale(save.Locale);
    }

    /// <summary>Switches the language. Labels follow when they are next enabled.</summary>
    /// <returns>False when the language is not supported or already in use.</returns>
    public bool SetCurrentLocale(string code)
    {
        if (code == _currentLocale || !SupportedLocale.Contains(code))
            return false;
        _currentLocale = code;
        _stage.Fonts.Language = code;
        return true;
    }

    /// <summary>Shows keys in place of texts until the program ends, so that a developer can find them.</summary>
    public void ForceShowKey() => _isForceShowKey = true;

    string? ITextSource.Find(string key) => GetLocalizedString(key);
}
