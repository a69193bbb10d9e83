namespace Quillo.Game.Store.Sales.Windows;

public sealed class StoreSaleSecondDiscountGetCouponController : StoreSaleGetCouponController;
