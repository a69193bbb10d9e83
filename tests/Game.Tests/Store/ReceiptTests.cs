/*
 * Takes payments through preparing, verifying and fulfilling on the test server, with one long
 * test whose steps build on each other. A payment is refused with wrong receipts, then accepted,
 * delivered and asked for again, while a second payment shows that the receipt stays with the
 * first. The last login decides for which player the caller speaks, so the order of the logins
 * matters.
 */
using System.Text;
using Quillo.Game.Tests.Net;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Store;

/// <summary>What the server's ledger must not believe.</summary>
public sealed class ReceiptTests : ServerTest
{
    private const string Gems = "quillo.gems.1";

    [Fact]
    public async Task A_receipt_counts_once_and_only_for_players_who_have_paid()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        var neighbour = (await caller.Login("another device")).PlayerId;
        // This login comes second, so the payment below is prepared for this player and not for
        // the neighbour.
        var player = (await caller.Login("device")).PlayerId;
        var payment = await Prepare(Gems);
        var receipt = new StoreReceipt("PIG.1", Gems, $"{player}", "0.99");

        Assert.Equal(ErrorCode.PaymentVerifyError, (await Verify(payment, receipt, "another secret")).Code);
        // Verify signs the changed copy with the right secret, so only the product disagrees with
        // the payment.
        Assert.Equal(ErrorCode.PaymentVerifyError, (await Verify(payment, receipt with { ProductId = "quillo.gems.6" })).Code);
        Assert.Equal(ErrorCode.PaymentVerifyPurchasePending, (await Verify(payment, receipt with { OwnerId = $"{neighbour}" })).Code);
        Assert.Equal(ErrorCode.PaymentVerifyError, (await caller.Call<SVerifyPayment>(new CVerifyPayment { PaymentId = payment, Receipt = "{}" })).Code);

        // Nothing is delivered that nobody has paid for.
        Assert.Equal(ErrorCode.PaymentVerifyError, (await Fulfill(payment)).Code);

        // Until it is fulfilled, the game may ask again, under whatever payment it remembers.
        var (code, answer) = await Verify(payment, receipt);
        Assert.Equal((ErrorCode.Success, "0.99", false), (code, answer.Payment.PriceUS, answer.Payment.IsDuplicate));
        var another = await Prepare(Gems);
        (code, answer) = await Verify(another, receipt);
        // The answer names the first payment although the second was asked about, and the second
        // stays open in the list below.
        Assert.Equal((ErrorCode.Success, payment, true), (code, answer.Payment.PaymentId, answer.Payment.IsDuplicate));
        Assert.Equal([payment, another], await Unfulfilled());

        Assert.Equal(ErrorCode.Success, (await Fulfill(payment)).Code);
        // Fulfilling again still succeeds, so a game that missed the answer can repeat the call;
        // verifying the receipt again is refused from here on.
        Assert.Equal(ErrorCode.Success, (await Fulfill(payment)).Code);
        Assert.Equal(ErrorCode.PaymentAlreadyFulfilledError, (await Verify(another, receipt)).Code);
        Assert.Equal([another], await Unfulfilled());

        // The ledger was lost between paying and delivery.
        var (late, delivered) = await Verify("lost", receipt with { TransactionId = "PIG.2" });
        // Nothing was prepared under this id, yet the signed receipt is enough. Delivery goes on
        // with the id from the answer.
        Assert.Equal(ErrorCode.Success, late);
        Assert.Equal(ErrorCode.Success, (await Fulfill(delivered.Payment.PaymentId)).Code);
        Assert.Equal(ErrorCode.PaymentAlreadyFulfilledError, (await Verify("lost", receipt with { TransactionId = "PIG.2" })).Code);

        // From here the caller is the neighbour, who can neither list nor fulfil the payment still
        // open for the other player.
        await caller.Login("another device");
        Assert.Empty(await Unfulfilled());
        Assert.Equal(ErrorCode.PaymentNotExistsError, (await Fulfill(another)).Code);

        Task<(ErrorCode Code, SFulfillPayment Answer)> Fulfill(string paymentId) =>
            caller.Call<SFulfillPayment>(new CFulfillPayment { PaymentId = paymentId });

        async Task<string> Prepare(string product) =>
            (await caller.Call<SPreparePayment>(new CPreparePayment { ProductId = product })).Answer.Payment.PaymentId;

        // The receipt is signed here on each call, so a changed copy carries a valid signature
        // unless another secret is passed.
        Task<(ErrorCode Code, SVerifyPayment Answer)> Verify(string paymentId, StoreReceipt shown, string secret = Secret) => caller.Call<SVerifyPayment>(
            new CVerifyPayment { PaymentId = paymentId, TransactionId = shown.TransactionId, Receipt = shown.Write(Encoding.UTF8.GetBytes(secret)) });

        async Task<string[]> Unfulfilled() =>
            [.. (await caller.Call<SListUnfulfilledPayments>(new CListUnfulfilledPayments())).Answer.Payments.Select(static open => open.PaymentId)];
    }
}
