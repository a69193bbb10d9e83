using Quillo.Engine.Hosting;
using Quillo.Protocol;

namespace Quillo.Server.Api.Accounts;

/// <summary>Where the players are: all of them are where this machine is.</summary>
internal static class HomeRegion
{
    public static SLogin.Types.Region Find() => new() { CountryCode = FindCountry(SystemLanguage.Read()), TimeZone = TimeZoneInfo.Local.Id };

    /// <summary>From a language such as "de_AT.UTF-8" or "zh-Hant-TW"; empty when it names no country.</summary>
    internal static string FindCountry(string language) =>
        language.Split('.', '@')[0].Split('_', '-').Skip(1).FirstOrDefault(static part => part.Length == 2) ?? "";
}
