namespace Quillo.Game.Store.Payments;

/// <summary>Something that the player has paid and not got yet.</summary>
/// <param name="UserData">What the seller wanted to know at the delivery.</param>
public sealed record PaidItem(string TransactionId, string ProductId, string UserData);
