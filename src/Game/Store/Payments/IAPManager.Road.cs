/*
 * Carries a payment from the server's preparation through verification and delivery to fulfilment.
 * Verify sends the receipt; OnVerified leads on to Deliver and Finish, while OnVerifyFailed tries
 * again, refuses for good or gives up until later. The outcomes of verification are posted to the
 * stage rather than run inside the server's answer. Progress is kept in the payment's record, so a
 * payment that breaks off can be resumed from its status, while _current, _callback and
 * _failureReason serve only the purchase that somebody is waiting for.
 */
using System.Globalization;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Protocol;

namespace Quillo.Game.Store.Payments;

/// <content>The steps of a payment, one after the other.</content>
public sealed partial class IAPManager
{
    /// <summary>
    /// Changes no record itself, so a new purchase and a sale found without an id can both use it.
    /// An id passed to prepared is never empty.
    /// </summary>
    private static void Prepare(string productId, Action<string> prepared, Action failed) => Server.Send<CPreparePayment, SPreparePayment>(
        new CPreparePayment { ProductId = productId },
        answer =>
        {
            // An answer that came damaged begins no payment.
            if (answer.Payment is not { PaymentId: { Length: > 0 } paymentId })
            {
                failed();
                return;
            }

            Report(IapStep.IAP_STEP_PREPARE, productId, paymentId, data: "success");
            prepared(paymentId);
        },
        (code, text, _) =>
        {
            DebugUtil.LogWarning("IAPManager: prepare purchase failed with errno = {0} errmsg = {1}", code, text);
            Report(IapStep.IAP_STEP_PREPARE, productId, data: text);
            failed();
        });

    /// <summary>Asks the server whether it believes the receipt.</summary>
    private void Verify(UnfulfilledPayment payment, int leftRetryCount)
    {
        // Checked again on each retry, since Verify calls itself. GiveUp marks the payment as
        // pending, which lets CheckPendingPurchase find it later.
        if (IsKitchenOpen)
        {
            GiveUp(payment);
            return;
        }

        // The store knows of a sale that this device had forgotten.
        if (payment.PaymentId.Length == 0)
        {
            // Begin fills in the id and enters Verify again with the same number of retries; as
            // the id is not empty then, this branch is not taken twice.
            Prepare(payment.ProductId, Begin, () => GiveUp(payment));
            return;
        }

        payment.Status = PaymentStatus.BEFORE_VERIFIED;
        _payments.Store();
        // Null when the store is not ready or does not list the product. Currency and price then
        // go out empty, and the receipt is verified all the same.
        var product = Find(payment.ProductId);
        Server.Send<CVerifyPayment, SVerifyPayment>(
            new CVerifyPayment
            {
                PaymentId = payment.PaymentId,
                TransactionId = payment.TransactionId,
                Receipt = payment.Receipt,
                IsoCurrencyCode = product?.CurrencyCode ?? "",
                LocalizedPrice = product?.Price.ToString(CultureInfo.InvariantCulture) ?? "",
                Attribution = _attribution,
            },
            answer =>
            {
                // An answer without a payment counts as UnknownError, which is no final refusal,
                // so it is tried again.
                if (answer.Payment is { } verified)
                    OnVerified(payment, verified);
                else
                    OnVerifyFailed(payment, ErrorCode.UnknownError, "the answer is damaged", leftRetryCount);
            },
            (code, text, _) => OnVerifyFailed(payment, code, text, leftRetryCount));

        void Begin(string paymentId)
        {
            payment.PaymentId = paymentId;
            Verify(payment, leftRetryCount);
        }
    }

    private void OnVerified(UnfulfilledPayment payment, Payment answer)
    {
        Report(IapStep.IAP_STEP_VERIFY, payment, answer.IsDuplicate ? "duplicate" : "success");
        // Finish names the payment to the server by this id, so the server's own replaces the one
        // kept here.
        payment.PaymentId = answer.PaymentId;
        payment.Status = PaymentStatus.VERIFIED;
        // Once VERIFIED is stored, VerifyUnfulfilledPayment can go straight to Deliver for this
        // player without asking the server again.
        _payments.Store();
        // Comes before the delivery, so that the save flushed there holds the new totals.
        CountRevenue(answer.PriceUS);
        _stage.Posts.Post(() => Deliver(payment));
        Track(payment, answer);
    }

    private void OnVerifyFailed(UnfulfilledPayment payment, ErrorCode code, string text, int leftRetryCount)
    {
        DebugUtil.LogWarning("IAPManager: verify purchase productId {0} failed with errno = {1} errmsg = {2}", payment.ProductId, code, text);
        Report(IapStep.IAP_STEP_VERIFY, payment, text);
        // Refusals return at once; other codes fall through to the retry below. Starting with 3
        // retries, Verify can send four requests (3, 2, 1, 0 left) before GiveUp.
        switch (code)
        {
            case ErrorCode.PaymentNotExistsError or ErrorCode.PaymentAlreadyFulfilledError or ErrorCode.PaymentVerifyError:
                // Answer passes this reason to the callback, so it must be set before Refuse runs.
                _failureReason = PurchaseFailureReason.PaymentDeclined;
                _stage.Posts.Post(() => Refuse(payment));
                return;
            case ErrorCode.PaymentVerifyPurchaseCanceled:
                _failureReason = PurchaseFailureReason.UserCancelled;
                _stage.Posts.Post(() => Refuse(payment));
                return;
            case ErrorCode.PaymentVerifyPurchasePending:
                _failureReason = PurchaseFailureReason.ExistingPurchasePending;
                if (!PaymentRecords.IsOfPlayer(payment))
                    _payments.LeaveToPayer(payment);
                break;
        }

        // When somebody else plays by now, it waits until the payer is back, or until nobody can come back for it any more.
        if (leftRetryCount > 0 && PaymentRecords.IsOfPlayer(payment))
            Verify(payment, leftRetryCount - 1);
        else
            _stage.Posts.Post(() => GiveUp(payment));
    }

    /// <summary>Nobody is told that all is done before the disk has what the player has paid for.</summary>
    private void Deliver(UnfulfilledPayment payment)
    {
        payment.Pending = false;
        // Goods are known by their transaction, so a sale that is already there is not added
        // twice.
        if (!Goods.Knows(payment.TransactionId))
            Goods.Add(new PaidItem(payment.TransactionId, payment.ProductId, payment.UserData));
        // The buyer's callback is called before the save below, so that what it changes there can
        // be flushed too.
        _stage.Guard(payment, delivered => Answer(true, delivered));
        _payments.Store();

        // It would be missed, even if it came without a tap.
        Save.CountAllAsPlay();
        Save.SyncForceRemote = true;
        // If the flush fails, the record stays and only the waiting ends, which leaves room for
        // another purchase.
        if (Save.SaveAndFlush())
            Finish(payment);
        else
            EndWaiting(payment);
    }

    /// <summary>The server does not believe the receipt, and never will.</summary>
    private void Refuse(UnfulfilledPayment payment)
    {
        // Must be set before Finish, which drops a refused payment even when the server answers
        // with an error.
        payment.Status = PaymentStatus.VERIFYFAILED;
        _payments.Store();
        Finish(payment);
        Answer(false, payment);
    }

    /// <summary>Without an answer the payment stays as it is, and is verified later.</summary>
    private void GiveUp(UnfulfilledPayment payment)
    {
        payment.Pending = true;
        _payments.Store();
        // Frees _current before the callback runs, so the callback can start another purchase.
        EndWaiting(payment);
        Answer(false, payment);
    }

    /// <summary>Tells the store and the server that all is done.</summary>
    private void Finish(UnfulfilledPayment payment)
    {
        Platform!.ConfirmPendingPurchase(payment.TransactionId);
        Server.Send<CFulfillPayment, SFulfillPayment>(
            new CFulfillPayment { PaymentId = payment.PaymentId },
            _ => End("success", isFulfilled: true),
            (code, text, _) => End(text, isFulfilled: code == ErrorCode.PaymentNotExistsError || payment.Status == PaymentStatus.VERIFYFAILED));

        void End(string data, bool isFulfilled)
        {
            Report(IapStep.IAP_STEP_FULFILL, payment, data);
            EndWaiting(payment);

            // Another one may wait for its turn.
            _checkPendingPurchaseClock = CheckPendingPurchaseInterval;
            if (!isFulfilled)
                return;
            // Until here the known goods keep a repeated sale from being delivered again, so they
            // are forgotten only once the payment is settled.
            Goods.Forget(payment.TransactionId);
            _payments.Remove(payment);
        }
    }

    private static void CountRevenue(string price)
    {
        // A price that is not a number counts nothing, not even as a purchase.
        if (!decimal.TryParse(price, CultureInfo.InvariantCulture, out var dollars))
            return;
        // "4.99" becomes 499 cents. Half a cent goes to the even neighbour: 0.125 gives 12.
        var cents = (ulong)Math.Round(dollars * 100);
        var common = Save.GetStorage<StorageCommon>();
        common.RevenueUSDCents += cents;
        common.ActiveData.ActiveRevenueUSDCents += cents;
        common.LastRevenueTime = (ulong)Clock.DeviceNow;
        common.RevenueCount++;
    }

    private void Track(UnfulfilledPayment payment, Payment answer)
    {
        var product = Find(payment.ProductId);
        // The invariant culture keeps a decimal point, as 4.99; a comma would break the JSON
        // below. Without a product the price is 0.
        var price = (product?.Price ?? 0).ToString(CultureInfo.InvariantCulture);
        var details = $$"""
            {"price": {{price}}, "currency": "{{product?.CurrencyCode}}", "transactionId": "{{answer.TransactionId}}", "isTest": {{(answer.IsTest ? "true" : "false")}}, "productId": "{{payment.ProductId}}"}
            """;
        Manager<SDK>.Instance.AdjustPlugin?.TrackEvent("purchase", 0, details);
        Manager<SDK>.Instance.FirebasePlugin?.TrackEvent("purchase", 0, details);
        // Test payments are left out here, while the two trackers above get them marked with
        // isTest.
        if (!answer.IsTest && product is not null)
            Manager<SDK>.Instance.LoginService?.LogPurchaseEvent(product.Price, product.CurrencyCode, product.Id);
        Manager<SDK>.Instance.OnThirdPartyTracking(payment.ProductId);
    }
}
