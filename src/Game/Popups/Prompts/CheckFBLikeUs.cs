/*
 * Walks from the cheap checks to the model's own and stops at the first that fails, whose reason
 * becomes the answer; only after all have passed is the window opened.
 */
using Quillo.Game.Net;
using Quillo.Game.Social;
using Quillo.Game.Systems;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Popups.Prompts;

/// <summary>Asks for a heart on the game's page.</summary>
public sealed class CheckFBLikeUs : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver)
    {
        var prompts = GlobalSystem<PopupSubSystem>.Instance;
        if (!Manager<APIManager>.Instance.HasNetwork)
            return "needs the network";
        if (!prompts.IsDue(PopupType.LikeUs))
            return "was put off";
        if (!Manager<FBModel>.Instance.ShouldPopUpFBLikeUs())
            return "needs an account and a later level, or has been answered";
        if (!FBLikeController.Open(onCloseOver))
            return false;
        // Nothing is recorded or put off when the window did not open, so the question stays due.
        Manager<FBModel>.Instance.RecordLikeUsPopToday();
        return prompts.PutOff(PopupType.LikeUs, hasOpened: true);
    }
}
