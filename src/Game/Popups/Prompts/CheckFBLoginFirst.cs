/*
 * Asks for network, due time and the model's consent in that order, answers with the reason of the
 * first that is missing, and otherwise opens the sign-in prompt.
 */
using Quillo.Game.Net;
using Quillo.Game.Social;
using Quillo.Game.Systems;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Popups.Prompts;

/// <summary>Asks a player without an account to sign in.</summary>
public sealed class CheckFBLoginFirst : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver)
    {
        var prompts = GlobalSystem<PopupSubSystem>.Instance;
        if (!Manager<APIManager>.Instance.HasNetwork)
            return "needs the network";
        if (!prompts.IsDue(PopupType.BindFacebook))
            return "was put off";
        if (!Manager<FBModel>.Instance.IsShouldPopFBLoginFirst())
            return "the player has an account, or it comes with a later level";
        // The window opens while the arguments are evaluated, so PutOff already gets whether it
        // did.
        return prompts.PutOff(PopupType.BindFacebook, Manager<FBModel>.Instance.PopFBLoginFirst(onCloseOver));
    }
}
