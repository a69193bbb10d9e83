/*
 * Leaves it to StoreSaleModel whether the notice of a sale opens, and takes the start of the
 * newest sale from there too.
 */
using Quillo.Game.Store.Sales;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers.StoreSales;

/// <summary>Tells of a sale of gems.</summary>
public sealed class CheckStoreSale : OfferPopMethod
{
    public override string Subject => nameof(StoreSaleModel);

    public override long NewSince => Manager<StoreSaleModel>.Instance.NewestStart;

    protected override PopAnswer Offer(Action onCloseOver) => Manager<StoreSaleModel>.Instance.TryOpenNoticeDialog(onCloseOver);
}
