using System.Text.RegularExpressions;
using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Remote;

namespace Quillo.Game.Data.Languages;

/// <summary>
/// The texts of all languages. A language is read when its first text is asked for. The loading screen has a small
/// table of its own, since it shows texts before the others may be there.
/// </summary>
public sealed partial class LocaleConfigManager
{
    private readonly TableReader _tables = Manager<TableReader>.Instance;
    private readonly ChangeableConfig _configs = Manager<ChangeableConfig>.Instance;
    private readonly ReplaceLocalConfigManager _addedTexts = Manager<ReplaceLocalConfigManager>.Instance;
    private readonly EngineLog _log = Stage.Current.Log;
    private readonly Dictionary<string, Dictionary<string, string>> _localeConfigs = [];
    private readonly Dictionary<string, Dictionary<string, string>> _bakLocaleConfigs = [];
    private readonly Dictionary<string, PhraseModel?> _phrases = [];
    private readonly HashSet<string> _keysBeingFilled = [];
    private bool _hasMainTexts;
    private bool _hasLoadingTexts;

    /// <summary>Whether any texts may be asked for yet.</summary>
    public bool HasTexts => _hasMainTexts || _hasLoadingTexts;

    /// <summary>Makes the texts of the loading screen available.</summary>
    public void LoadBakLocale() => _hasLoadingTexts = true;

    /// <summary>Makes all texts available. Those read earlier stay; files that were missing then are looked for again.</summary>
    public void InitConfigs()
    {
        _hasMainTexts = true;
        foreach (var code in LocalizationManager.SupportedLocale)
        {
            if (_localeConfigs.GetValueOrDefault(code) is { Count: 0 })
                _localeConfigs.Remove(code);
        }
    }

    /// <summary>Other texts have come: they are read when somebody asks for the next one.</summary>
    public void Forget() => _localeConfigs.Clear();

    /// <summary>
    /// The text of a key in a language, with the texts it refers to; the key itself when there is no text, and where
    /// texts refer to each other in a circle.
    /// </summary>
    public string GetLocalString(string key, string code)
    {
        var text = Find(key, code);
        if (text is null || !text.Contains("%{", StringComparison.Ordinal))
            return text ?? key;
        if (!_keysBeingFilled.Add(key))
            return key;
        try
        {
            return References().Replace(text, match => GetLocalString(match.Groups[1].Value, code));
        }
        finally
        {
            _keysBeingFilled.Remove(key);
        }
    }

    /// <summary>Where lines may end in a language; null for one that has blanks.</summary>
    public PhraseModel? FindPhrases(string code)
    {
        if (code is not ("jp" or "zh" or "zht"))
            return null;
        if (!_phrases.TryGetValue(code, out var phrases))
        {
            var table = _tables.Read($"Configs/Cooking/LocaleConfig/phrases_{code}", PhraseJson.Default.PhraseTable);
            _phrases[code] = phrases = table is null ? null : new PhraseModel(table);
        }

        return phrases;
    }

    private string? Find(string key, string code) =>
        FindAdded(key, code)
        ?? (_hasMainTexts ? MainTexts(code).GetValueOrDefault(key) : null)
        ?? (_hasLoadingTexts ? LoadingTexts(code).GetValueOrDefault(key) : null);

    private string? FindAdded(string key, string code) =>
        _addedTexts.Find(key, code) is { } text ? FindPhrases(code)?.Mark(text) ?? text : null;

    private Dictionary<string, string> MainTexts(string code)
    {
        if (_localeConfigs.TryGetValue(code, out var texts))
            return texts;
        var rows = _tables.Read($"Configs/Cooking/LocaleConfig/locale_{code}", TableSetJson.Default.ListLocaleItemConfig);
        return _localeConfigs[code] = ByKey(rows);
    }

    private Dictionary<string, string> LoadingTexts(string code)
    {
        if (_bakLocaleConfigs.TryGetValue(code, out var texts))
            return texts;
        var rows = _configs.AddChangeableConfig(
            $"locale_{code}",
            $"Export/Configs/LocaleConfig/locale_loading_{code}",
            TableSetJson.Default.ListLocaleItemConfig);
        return _bakLocaleConfigs[code] = ByKey(rows);
    }

    private Dictionary<string, string> ByKey(List<LocaleItemConfig>? rows)
    {
        var texts = new Dictionary<string, string>(rows?.Count ?? 0);
        foreach (var row in rows ?? [])
        {
            if (row.Key.Length == 0)
                _log.Error($"key is {row.Key}  value is {row.Value}");
            else
                texts[row.Key] = row.Value;
        }
        return texts;
    }

    /// <summary>The key of another text, as in "%{UI_button_ok}".</summary>
    [GeneratedRegex("%{(.+?)}")]
    private static partial Regex References();
}
