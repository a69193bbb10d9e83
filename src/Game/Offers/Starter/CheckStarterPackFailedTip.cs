using Quillo.Game.Ads.Windows;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers.Starter;

/// <summary>The pack for beginners helps players who have just lost a level, in place of a box at the door.</summary>
public sealed class CheckStarterPackFailedTip : OfferPopMethod
{
    public override string Subject => nameof(StarterPackModel);

    protected override bool SuitsLoss => true;

    protected override PopAnswer Offer(Action onCloseOver)
    {
        if (!Manager<StarterPackModel>.Instance.TryOpenDialogWhenFailed(onCloseOver))
            return false;
        SeeADSGetBoxController.BeginPause();
        return true;
    }
}
