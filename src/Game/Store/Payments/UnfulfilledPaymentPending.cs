namespace Quillo.Game.Store.Payments;

/// <summary>Something was paid and has not arrived yet.</summary>
public sealed record UnfulfilledPaymentPending(UnfulfilledPayment Payment);
