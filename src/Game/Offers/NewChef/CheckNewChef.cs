using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers.NewChef;

/// <summary>Tells of the gems that first purchases bring in addition.</summary>
public sealed class CheckNewChef : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => Manager<NewChefModel>.Instance.TryOpenDialog(onCloseOver);
}
