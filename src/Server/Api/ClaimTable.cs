namespace Quillo.Server.Api;

/// <summary>What players have claimed. Nobody claims a thing twice.</summary>
internal sealed class ClaimTable(ServerDatabase data)
{
    public bool Has(long playerId, string item) =>
        data.Find("SELECT item FROM claims WHERE player_id = $0 AND item = $1", static row => row.GetString(0), playerId, item) is not null;

    /// <returns>False when the player had it already.</returns>
    public bool Add(long playerId, string item, long now) =>
        data.Run("INSERT OR IGNORE INTO claims (player_id, item, claimed_at) VALUES ($0, $1, $2)", playerId, item, now) == 1;

    /// <summary>How many players have claimed it.</summary>
    public int Count(string item) => data.FindAll("SELECT player_id FROM claims WHERE item = $0", static row => row.GetInt64(0), item).Count;
}
