using Quillo.Engine;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Sdk.Core;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Systems;

namespace Quillo.Game.UI.Common;

/// <summary>What players read in their own browser. A build without pages of its own has those of its game server.</summary>
public static class GamePages
{
    public static void OpenPrivacy() => Open(ConfigurationController.Instance.PrivacyPolicyURL, "privacy");

    public static void OpenTerms() => Open(ConfigurationController.Instance.TermsOfServiceURL, "terms");

    /// <summary>The shop window of the game, where players also tell others what they think of it.</summary>
    /// <param name="stars">What the player has just given; 0 for nothing.</param>
    public static void OpenStore(int stars = 0) =>
        Open(Setting(ColorGlobalStringConfigKey.GpstoreUrl), stars > 0 ? $"store?stars={stars}" : "store");

    /// <summary>Where there is a newer program.</summary>
    public static void OpenUpdate() => Open(ConfigurationController.Instance.UpdateURL is { Length: > 0 } url ? url : Setting(ColorGlobalStringConfigKey.GpstoreUrl), "store");

    /// <summary>What is new in the street.</summary>
    public static void OpenFriends() => Open(Setting(ColorGlobalStringConfigKey.FacebookUrl), "friends");

    private static string Setting(string key) => GlobalSystem<DataVisiter>.Instance.GetGlobalStringConfig(key);

    private static void Open(string url, string page)
    {
        if (url.Length == 0)
            url = $"{ConfigurationController.Instance.APIServerURL}/{page}#{Manager<LocalizationManager>.Instance.GetCurrentLocale()}";
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            Stage.Current.Services.Find<IBrowser>()?.Open(address);
        else
            Stage.Current.Log.Warn($"'{url}' is no web address.");
    }
}
