using Quillo.Game.Offers;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Store.Sales;

/// <summary>Tells of a sale of gems.</summary>
public sealed class CheckStoreSale : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => Manager<StoreSaleModel>.Instance.TryOpenNoticeDialog(onCloseOver);
}
