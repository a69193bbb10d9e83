using Quillo.Game.Popups;

namespace Quillo.Game.Store.Sales;

/// <summary>Brings the coupon with which a sale of gems begins.</summary>
public sealed class CheckStoreSaleCoupon : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<StoreSaleModel>.Instance.TryOpenStoreGemDiscountGetCouponDialog(onCloseOver);
}
