using Quillo.Game.Store.Sales;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers.StoreSales;

/// <summary>Brings the coupon with which a sale of gems begins.</summary>
public sealed class CheckStoreSaleCoupon : OfferPopMethod
{
    public override string Subject => nameof(StoreSaleModel);

    public override long NewSince => Manager<StoreSaleModel>.Instance.NewestStart;

    protected override PopAnswer Offer(Action onCloseOver) => Manager<StoreSaleModel>.Instance.TryOpenStoreGemDiscountGetCouponDialog(onCloseOver);
}
