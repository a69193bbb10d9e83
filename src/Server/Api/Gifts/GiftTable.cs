using Quillo.Protocol;

namespace Quillo.Server.Api.Gifts;

/// <summary>All gifts, and all that somebody was asked for. A gift's id says who gave what on which day, so that there is only one.</summary>
internal sealed class GiftTable(ServerDatabase data)
{
    /// <summary>Does nothing when there is such a gift already.</summary>
    public void Add(GiftRow gift) => data.Run(
        "INSERT OR IGNORE INTO gifts (id, sender_id, receiver_id, status, made_at) VALUES ($0, $1, $2, $3, $4)",
        gift.Id, gift.SenderId, gift.ReceiverId, (int)gift.Status, gift.MadeAt);

    /// <summary>Only its receiver can do something about a gift, and only once.</summary>
    public bool Move(string id, string receiverId, GiftStatus from, GiftStatus to) => data.Run(
        "UPDATE gifts SET status = $3 WHERE id = $0 AND receiver_id = $1 AND status = $2", id, receiverId, (int)from, (int)to) == 1;

    /// <summary>What somebody has sent or got since then, the latest first.</summary>
    public IReadOnlyList<GiftRow> Find(string personId, long since) => data.FindAll(
        """
        SELECT id, sender_id, receiver_id, status, made_at FROM gifts WHERE sender_id = $0 AND made_at >= $1
        UNION SELECT id, sender_id, receiver_id, status, made_at FROM gifts WHERE receiver_id = $0 AND made_at >= $1
        ORDER BY made_at DESC, id
        """,
        static row => new GiftRow(row.GetString(0), row.GetString(1), row.GetString(2), (GiftStatus)row.GetInt32(3), row.GetInt64(4)),
        personId,
        since);

    public void ForgetBefore(long time) => data.Run("DELETE FROM gifts WHERE made_at < $0", time);
}
