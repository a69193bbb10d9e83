using Quillo.Engine.Hosting;
using Quillo.Game.Sdk.Core.Device;

namespace Quillo.Game.Data.Languages;

/// <summary>The language of this machine.</summary>
public static class DeviceLanguage
{
    public static string Code => CodeOf(SystemLanguage.Read());

    extension(DeviceHelper)
    {
        public static string GetLanguage() => Code;

        /// <summary>A desktop does not say where it stands: its language must do.</summary>
        public static string GetRegion() => Code;

        public static string GetCountry() => Code;
    }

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
