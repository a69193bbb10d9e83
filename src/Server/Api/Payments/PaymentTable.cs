using System.Security.Cryptography;
using Quillo.Protocol;
using Status = Quillo.Protocol.Payment.Types.PaymentStatus;

namespace Quillo.Server.Api.Payments;

/// <summary>All payments that players have begun. A transaction of the store belongs to one of them at most.</summary>
internal sealed class PaymentTable(ServerDatabase data)
{
    private const string Columns = "id, player_id, product_id, status, ifnull(transaction_id, ''), price, prepared_at";

    public LedgerEntry Add(long playerId, string productId, long now)
    {
        var id = RandomNumberGenerator.GetHexString(24, lowercase: true);
        data.Run("INSERT INTO payments (id, player_id, product_id, prepared_at) VALUES ($0, $1, $2, $3)", id, playerId, productId, now);
        return new LedgerEntry(id, playerId, productId, Status.Prepared, TransactionId: "", Price: "", now);
    }

    public LedgerEntry? Find(string id) => data.Find($"SELECT {Columns} FROM payments WHERE id = $0", Read, id);

    public LedgerEntry? FindByTransaction(string transactionId) =>
        data.Find($"SELECT {Columns} FROM payments WHERE transaction_id = $0", Read, transactionId);

    /// <summary>Those that are not fulfilled, the latest last.</summary>
    public IReadOnlyList<LedgerEntry> FindOpen(long playerId) => data.FindAll(
        $"SELECT {Columns} FROM payments WHERE player_id = $0 AND status < $1 ORDER BY rowid", Read, playerId, (int)Status.Fulfilled);

    public TillVisit FindFurthest(long playerId) => data.FindAll(
        "SELECT max(status) > 0 FROM payments WHERE player_id = $0 GROUP BY player_id", static row => row.GetBoolean(0), playerId) switch
    {
        [] => TillVisit.None,
        [false, ..] => TillVisit.LeftWithoutPaying,
        _ => TillVisit.Paid,
    };

    public LedgerEntry Verify(LedgerEntry payment, StoreReceipt receipt)
    {
        data.Run(
            "UPDATE payments SET status = $1, transaction_id = $2, price = $3 WHERE id = $0",
            payment.Id, (int)Status.Verified, receipt.TransactionId, receipt.PriceUS);
        return payment with { Status = Status.Verified, TransactionId = receipt.TransactionId, Price = receipt.PriceUS };
    }

    /// <summary>Somebody else may have begun it, who comes back no more.</summary>
    public LedgerEntry Give(LedgerEntry payment, long playerId)
    {
        if (payment.PlayerId != playerId)
            data.Run("UPDATE payments SET player_id = $1 WHERE id = $0", payment.Id, playerId);
        return payment with { PlayerId = playerId };
    }

    public LedgerEntry Fulfill(LedgerEntry payment)
    {
        data.Run("UPDATE payments SET status = $1 WHERE id = $0", payment.Id, (int)Status.Fulfilled);
        return payment with { Status = Status.Fulfilled };
    }

    private static LedgerEntry Read(Microsoft.Data.Sqlite.SqliteDataReader row) =>
        new(row.GetString(0), row.GetInt64(1), row.GetString(2), (Status)row.GetInt32(3), row.GetString(4), row.GetString(5), row.GetInt64(6));
}
