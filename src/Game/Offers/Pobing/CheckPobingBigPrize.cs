using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers.Pobing;

/// <summary>The pack that comes to players who have played for a while.</summary>
public sealed class CheckPobingBigPrize : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => Manager<PobingManager>.Instance.TryOpenExclusivePackUI(onCloseOver);
}
