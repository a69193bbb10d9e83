using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>Offers the packs that the server has planned.</summary>
public sealed class CheckSaleBag : OfferPopMethod
{
    public override long NewSince => Manager<SaleModel>.Instance.NewestStart;

    protected override PopAnswer Offer(Action onCloseOver) => Manager<SaleModel>.Instance.TryOpenDialog(onCloseOver);
}
