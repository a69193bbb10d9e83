using Quillo.Protocol;

namespace Quillo.Server.Api.Payments;

/// <summary>A payment in the ledger.</summary>
/// <param name="TransactionId">Empty until a receipt was shown for it.</param>
/// <param name="PreparedAt">In milliseconds since 1970.</param>
/// <param name="Price">In US dollars; empty like the transaction.</param>
internal sealed record LedgerEntry(
    string Id, long PlayerId, string ProductId, Payment.Types.PaymentStatus Status, string TransactionId, string Price, long PreparedAt)
{
    public Payment ToMessage(bool isDuplicate = false) => new()
    {
        PaymentId = Id,
        PlayerId = (ulong)PlayerId,
        ProductId = ProductId,
        Status = Status,
        TransactionId = TransactionId,
        PriceUS = Price,
        IsDuplicate = isDuplicate,

        // Nobody has ever paid with anything but play money.
        IsTest = true,
    };
}
