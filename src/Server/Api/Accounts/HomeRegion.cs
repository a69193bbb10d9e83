using Quillo.Protocol;

namespace Quillo.Server.Api.Accounts;

/// <summary>Where the players are: all of them are where this machine is.</summary>
internal static class HomeRegion
{
    public static SLogin.Types.Region Find() => new() { CountryCode = FindCountry(), TimeZone = TimeZoneInfo.Local.Id };

    /// <summary>From a language such as "de_AT.UTF-8"; empty when it names no country.</summary>
    private static string FindCountry()
    {
        var language = Environment.GetEnvironmentVariable("LC_ALL") ?? Environment.GetEnvironmentVariable("LANG") ?? "";
        return language.Split('.', '@')[0].Split('_') is [_, { Length: 2 } country] ? country : "";
    }
}
