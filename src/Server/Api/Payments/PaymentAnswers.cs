using System.Globalization;
using Quillo.Protocol;
using Quillo.Server.Api.Accounts;
using Status = Quillo.Protocol.Payment.Types.PaymentStatus;

namespace Quillo.Server.Api.Payments;

/// <summary>
/// Keeps the ledger: a payment is prepared, verified by the store's receipt and fulfilled. Until it is fulfilled the game
/// may show the receipt again, for it may have ended before it heard the answer; after that the receipt is worth nothing.
/// </summary>
internal sealed class PaymentAnswers(ServerDatabase data, byte[] secret)
{
    private const long SubscriptionMilliseconds = 30L * 24 * 3_600_000;

    private readonly PaymentTable _payments = new(data);
    private readonly PlayerTable _players = new(data);

    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CPreparePayment, SPreparePayment>(Prepare);
        answers.Add<CVerifyPayment, SVerifyPayment>(Verify);
        answers.Add<CFulfillPayment, SFulfillPayment>(Fulfill);
        answers.Add<CListUnfulfilledPayments, SListUnfulfilledPayments>(List);
        answers.Add<CCheckSubPayments, SCheckSubPayments>(CheckOwned);
    }

    private SPreparePayment Prepare(CPreparePayment request, ApiCall call)
    {
        if (request.ProductId.Length == 0)
            throw new ApiError(ErrorCode.ParameterError, "a payment is for a product");
        TextLimit.Check(TextLimit.Name, request.ProductId);
        return new SPreparePayment { Payment = _payments.Add(call.PlayerId, request.ProductId, call.Now).ToMessage() };
    }

    private SVerifyPayment Verify(CVerifyPayment request, ApiCall call)
    {
        if (StoreReceipt.Read(request.Receipt, secret) is not { } receipt || receipt.TransactionId != request.TransactionId)
            throw new ApiError(ErrorCode.PaymentVerifyError, "the store has not written this receipt");

        // It is not lost: its owner may play on this device again.
        if (!long.TryParse(receipt.OwnerId, CultureInfo.InvariantCulture, out var payer) || !_players.IsHeir(call.PlayerId, payer))
            throw new ApiError(ErrorCode.PaymentVerifyPurchasePending, "another player has paid for this");

        if (_payments.FindByTransaction(receipt.TransactionId) is { } known)
        {
            return known.Status < Status.Fulfilled
                ? new SVerifyPayment { Payment = _payments.Give(known, call.PlayerId).ToMessage(isDuplicate: true) }
                : throw new ApiError(ErrorCode.PaymentAlreadyFulfilledError, "this was delivered");
        }

        var payment = Find(request.PaymentId, call);
        if (payment is not null && payment.ProductId != receipt.ProductId)
            throw new ApiError(ErrorCode.PaymentVerifyError, "the receipt is for something else");

        // The player has bought the same thing twice, and the game knows the payment of the other time. Or the ledger was lost
        // since they have paid: the store's word is enough.
        if (payment is not { Status: Status.Prepared })
            payment = _payments.Add(call.PlayerId, receipt.ProductId, call.Now);
        return new SVerifyPayment { Payment = _payments.Verify(payment, receipt).ToMessage() };
    }

    /// <summary>A game that has not heard the answer asks again, and hears the same.</summary>
    private SFulfillPayment Fulfill(CFulfillPayment request, ApiCall call)
    {
        var payment = Find(request.PaymentId, call)
            ?? throw new ApiError(ErrorCode.PaymentNotExistsError, "no such payment");
        return payment.Status >= Status.Verified
            ? new SFulfillPayment { Payment = _payments.Fulfill(payment).ToMessage() }
            : throw new ApiError(ErrorCode.PaymentVerifyError, "no receipt was shown for it");
    }

    private LedgerEntry? Find(string paymentId, ApiCall call) =>
        _payments.Find(paymentId) is { } payment && _players.IsHeir(call.PlayerId, payment.PlayerId) ? _payments.Give(payment, call.PlayerId) : null;

    private SListUnfulfilledPayments List(CListUnfulfilledPayments request, ApiCall call) =>
        new() { Payments = { _payments.FindOpen(call.PlayerId).Select(static payment => payment.ToMessage()) } };

    /// <summary>Whether a player still owns what they show the receipt of.</summary>
    private SCheckSubPayments CheckOwned(CCheckSubPayments request, ApiCall call)
    {
        var answer = new SCheckSubPayments();
        if (StoreReceipt.Read(request.Receipt, secret) is not { } receipt
            || receipt.ProductId != request.ProductId
            || _payments.FindByTransaction(receipt.TransactionId) is not { } payment
            || !_players.IsHeir(call.PlayerId, payment.PlayerId))
            return answer;
        var left = request.PurchaseType == CCheckSubPayments.Types.PurchaseType.Subscription
            ? Math.Max(0, payment.PreparedAt + SubscriptionMilliseconds - call.Now)
            : long.MaxValue;
        answer.Subscriptions.Add(new SCheckSubPayments.Types.SubscriptionResult
        {
            ProductId = payment.ProductId,
            TransactionId = payment.TransactionId,
            RemainingTime = (ulong)left,
        });
        return answer;
    }
}
