namespace Quillo.Game.Store.Payments;

/// <summary>Hears how a purchase has ended.</summary>
/// <param name="success">What was paid lies in the <see cref="PaidGoods"/>.</param>
/// <param name="productId">What the player wanted; empty when there was nothing to go on with.</param>
/// <param name="reason">Why it has failed, if so.</param>
public delegate void PurchaseCallback(bool success, string productId, PurchaseFailureReason reason);
