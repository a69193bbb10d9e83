/*
 * Asks a new player to accept the terms, and reports both the question and the consent. The links
 * open in the browser, while agreeing closes the window and raises PrivacyAcceptedEvent for
 * whoever listens.
 */
using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.App.Events;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Core;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.App.Privacy;

/// <summary>Welcomes a new player, who agrees to the terms and begins to cook.</summary>
public sealed class PrivacyPolicyController : UIWindowController
{
    private const string Panel = "PrivacyPolicy/UI/";

    /// <summary>There is no way around the question.</summary>
    public override bool OnBack() => true;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent(Panel + "AgreeButton", _ => OnClickButton());
        BindEvent(Panel + "BtnPrivacyPolicy", static _ => Open(ConfigurationController.Instance.PrivacyPolicyURL, "privacy"), playSound: false);
        BindEvent(Panel + "BtnTermsOfService", static _ => Open(ConfigurationController.Instance.TermsOfServiceURL, "terms"));
    }

    protected override void OnFirstFrame() => QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_PRIVACY_POP);

    /// <summary>A build without pages of its own has those of its game server.</summary>
    private static void Open(string url, string page)
    {
        // For "terms" this gives the server's address, then "/terms#" and the current locale.
        if (url.Length == 0)
            url = $"{ConfigurationController.Instance.APIServerURL}/{page}#{Manager<LocalizationManager>.Instance.GetCurrentLocale()}";
        // Only absolute web addresses reach the browser. If the server's address is empty too, the
        // text begins with "/" and is merely logged.
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            Stage.Current.Services.Find<IBrowser>()?.Open(address);
        else
            Stage.Current.Log.Warn($"'{url}' is no web address.");
    }

    /// <summary>
    /// The event is handed to Leave as a callback, not raised here. The dispatcher drops it if
    /// nobody listens at that time.
    /// </summary>
    private void OnClickButton()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_PRIVACY_ACCEPT);
        Leave(
            GetItem("PrivacyPolicy/UI"),
            static () => Manager<EventDispatcher>.Instance.DispatchEvent(new PrivacyAcceptedEvent()));
    }
}
