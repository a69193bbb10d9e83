using Quillo.Game.Store.Sales;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers.StoreSales;

/// <summary>Brings the coupon with which a sale of gems begins.</summary>
public sealed class CheckStoreSaleCoupon : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => Manager<StoreSaleModel>.Instance.TryOpenStoreGemDiscountGetCouponDialog(onCloseOver);
}
