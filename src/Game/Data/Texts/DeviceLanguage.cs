using Quillo.Engine.Hosting;

namespace Quillo.Game.Data;

/// <summary>The language of this machine.</summary>
public static class DeviceLanguage
{
    public static string Code => CodeOf(SystemLanguage.Read());

    /// <summary>The game's code for a locale like "zh_TW.UTF-8"; English for a language that the game does not speak.</summary>
    public static string CodeOf(string locale)
    {
        var parts = locale.Split('.', '@')[0].Split('_', '-');
        var code = parts[0] switch
        {
            "ko" => "kr",
            "ja" => "jp",
            "zh" when parts.Intersect(["TW", "HK", "MO", "Hant"]).Any() => "zht",
            var language => language,
        };
        return LocalizationManager.SupportedLocale.Contains(code) ? code : "en";
    }
}
