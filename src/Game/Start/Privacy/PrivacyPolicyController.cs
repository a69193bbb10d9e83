/*
 * Binds the window's three buttons when it wakes and reports its first frame. Agreeing is reported
 * too, then announced as PrivacyAcceptedEvent from the callback given to Leave. The consent itself
 * is not stored here; PrivacyModel.SetPrivacyAgreed does that.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Start.Privacy;

/// <summary>Welcomes a new player, who agrees to the terms and begins to cook.</summary>
public sealed class PrivacyPolicyController : UIWindowController
{
    /// <summary>
    /// Button names are appended directly, so the closing slash is needed: "AgreeButton" becomes
    /// "PrivacyPolicy/UI/AgreeButton".
    /// </summary>
    private const string Panel = "PrivacyPolicy/UI/";

    /// <summary>There is no way around the question.</summary>
    public override bool OnBack() => true;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent(Panel + "AgreeButton", _ => OnClickButton());
        BindEvent(Panel + "BtnPrivacyPolicy", static _ => GamePages.OpenPrivacy(), playSound: false);
        BindEvent(Panel + "BtnTermsOfService", static _ => GamePages.OpenTerms());
    }

    protected override void OnFirstFrame() => QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_PRIVACY_POP);

    private void OnClickButton()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_PRIVACY_ACCEPT);
        Leave(
            GetItem("PrivacyPolicy/UI"),
            static () => Manager<EventDispatcher>.Instance.DispatchEvent(new PrivacyAcceptedEvent()));
    }
}
