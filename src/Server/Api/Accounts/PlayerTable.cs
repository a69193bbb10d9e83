using Quillo.Protocol;

namespace Quillo.Server.Api.Accounts;

/// <summary>All players, and by what the server recognises them: a device, or an account elsewhere.</summary>
internal sealed class PlayerTable(ServerDatabase data)
{
    public Player Get(long id) => Find("id = $0", id) ?? throw new ApiError(ErrorCode.UnknownError, "no such player");

    /// <summary>Null when the device is new here.</summary>
    public Player? FindByDevice(string deviceId) => Find("id = (SELECT player_id FROM devices WHERE id = $0)", deviceId);

    /// <summary>Who has logged in last.</summary>
    public Player? FindLast() => Find("id = (SELECT player_id FROM sessions WHERE expires_at > $0 ORDER BY expires_at DESC LIMIT 1)", 0L);

    public Player? FindBy(SocialUser user) => Find($"{ColumnFor(user.Provider)} = $0", user.Id);

    public bool HasFacebookId(string id) => Find("facebook_id = $0", id) is not null;

    /// <summary>
    /// New numbers keep ahead of the minutes since 1970. When a state was lost, nobody who comes new to the next one takes the number of
    /// somebody who played in the first.
    /// </summary>
    /// <param name="now">The time.</param>
    /// <param name="id">The number that the player has had before this state began: receipts name it.</param>
    public Player Add(long now, uint id = 0) => Get(data.Insert(
        """
        INSERT INTO players (id, created_at) VALUES (
            ifnull(
                (SELECT $1 WHERE $1 > 0 AND NOT EXISTS (SELECT 1 FROM players WHERE id = $1)),
                max($0 / 60000, ifnull((SELECT seq FROM sqlite_sequence WHERE name = 'players'), 0) + 1)),
            $0)
        """,
        now, (long)id));

    /// <summary>
    /// From now on the device belongs to the player, also without an account elsewhere. A guest who had it before comes back no
    /// more: what they have paid for goes to the player, too.
    /// </summary>
    public void GiveDevice(long playerId, string deviceId)
    {
        if (FindByDevice(deviceId) is { HasAccount: false } guest && guest.Id != playerId)
            data.Run("INSERT OR REPLACE INTO heirs (guest_id, player_id) VALUES ($0, $1)", guest.Id, playerId);
        data.Run("INSERT OR REPLACE INTO devices (id, player_id) VALUES ($0, $1)", deviceId, playerId);
    }

    /// <summary>
    /// Whether a player gets what another one has paid for: the heir does, or whoever has the receipt when nobody can come back for it.
    /// </summary>
    public bool IsHeir(long playerId, long payerId) => playerId == payerId || data.FindAll(
        """
        SELECT 1
        WHERE ifnull((SELECT player_id FROM heirs WHERE guest_id = $1), $0) = $0
        AND NOT EXISTS (SELECT 1 FROM devices WHERE player_id = $1)
        AND NOT EXISTS (SELECT 1 FROM players WHERE id = $1 AND (facebook_id IS NOT NULL OR apple_id IS NOT NULL))
        """,
        static row => row.GetInt64(0), playerId, payerId).Count > 0;

    public void Bind(long playerId, SocialUser user)
    {
        data.Run($"UPDATE players SET {ColumnFor(user.Provider)} = $1 WHERE id = $0", playerId, user.Id);
        if (user.Provider == SocialProviders.Facebook)
            data.Run("UPDATE players SET facebook_name = $1, facebook_email = $2 WHERE id = $0", playerId, user.Name, user.Email);
    }

    public void KeepPushAddress(long playerId, string address) =>
        data.Run("UPDATE players SET push_address = $1 WHERE id = $0", playerId, address);

    private static string ColumnFor(string provider) => provider == SocialProviders.Apple ? "apple_id" : "facebook_id";

    private Player? Find(string condition, object value) => data.Find(
        $"""
        SELECT id, created_at, ifnull(facebook_id, ''), ifnull(facebook_name, ''), ifnull(facebook_email, ''), ifnull(apple_id, '')
        FROM players WHERE {condition}
        """,
        static row => new Player(row.GetInt64(0), row.GetInt64(1), row.GetString(2), row.GetString(3), row.GetString(4), row.GetString(5)),
        value);
}
