/*
 * Lets the question about the game open only when it is due, no ad has just played and RateUsModel
 * agrees; the first obstacle is the answer.
 */
using Quillo.Game.Ads;
using Quillo.Game.Systems;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Popups.Prompts;

/// <summary>Asks the player how they like the game.</summary>
public sealed class CheckRateUs : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver)
    {
        var prompts = GlobalSystem<PopupSubSystem>.Instance;
        if (!prompts.IsDue(PopupType.RateUs))
            return "was put off";
        if (Manager<AdLogicManager>.Instance.HasJustPlayed)
            return "comes no sooner than a minute after an ad";
        if (!RateUsModel.Instance.ShouldPopUpRateUs())
            return "has been answered, or comes with a later level";
        // RateUsModel notes the time of a successful opening itself, so here only the put-off
        // remains.
        return prompts.PutOff(PopupType.RateUs, RateUsModel.Instance.PopUpRateUs(onCloseOver));
    }
}
