using Quillo.Engine;
using Quillo.Engine.Diagnostics;

namespace Quillo.Game.Data.Languages;

/// <summary>Texts that activities bring along from the server. They win over the packaged ones until the game ends.</summary>
public sealed class ReplaceLocalConfigManager
{
    private readonly EngineLog _log = Stage.Current.Log;
    private readonly Dictionary<(string Code, string Key), string> _texts = [];

    public string? Find(string key, string code) => _texts.GetValueOrDefault((code, key));

    public void AddedI18nConfigs(IEnumerable<AddedI18nConfig> rows)
    {
        foreach (var row in rows)
        {
            foreach (var code in LocalizationManager.SupportedLocale)
            {
                var text = row.GetI18nString(code);
                if (text.Length == 0)
                    _log.Warn($"The server's text {row.Key} lacks the language {code}.");
                else
                    _texts[(code, row.Key)] = text;
            }
        }
    }
}
