/*
 * Joins a payment with its user and revenue for the statistics. CopyPaymentInfo leaves UserId and
 * Revenue to the caller; it copies the proofs too, but PaymentInfo keeps those out of the JSON.
 */
namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>A payment for the statistics.</summary>
public sealed record DataStatPurchase : PaymentInfo
{
    public string UserId { get; set; } = "";

    public int Revenue { get; set; }

    /// <summary>Takes over what is known of a payment.</summary>
    public DataStatPurchase CopyPaymentInfo(PaymentInfo payment)
    {
        (ProductId, Payload, Desc, PaymentId) = (payment.ProductId, payment.Payload, payment.Desc, payment.PaymentId);
        (Count, ProductType) = (payment.Count, payment.ProductType);
        (PurchaseReceipt, PurchaseSignature, PurchaseInfo) = (payment.PurchaseReceipt, payment.PurchaseSignature, payment.PurchaseInfo);
        // The same object, so calls can be chained.
        return this;
    }
}
