using System.Security.Cryptography;
using System.Text;
using Quillo.Protocol;

namespace Quillo.Server.Api.Accounts;

/// <summary>
/// Who is logged in where. A player is on one device at a time: the last login counts. Tokens are kept as hashes only.
/// </summary>
internal sealed class SessionTable(ServerDatabase data)
{
    public static readonly TimeSpan Lifetime = TimeSpan.FromDays(1);

    /// <summary>Those who have asked for something since the last login, by the hashes of their tokens: most requests come from them.</summary>
    private readonly Dictionary<string, Session> _recent = [];

    /// <summary>Logs a player in on a device, and out on all others.</summary>
    public (string Token, string RefreshToken) Begin(long playerId, string deviceId, long now)
    {
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        var refreshToken = RandomNumberGenerator.GetHexString(64, lowercase: true);
        _recent.Clear();
        data.Run("UPDATE sessions SET is_replaced = 1 WHERE player_id = $0", playerId);
        data.Run(
            """
            INSERT OR REPLACE INTO sessions (device_id, player_id, token, refresh_token, expires_at)
            VALUES ($0, $1, $2, $3, $4)
            """,
            deviceId, playerId, Hash(token), Hash(refreshToken), now + (long)Lifetime.TotalMilliseconds);
        return (token, refreshToken);
    }

    /// <summary>By which a token is known here. It takes time, and no data.</summary>
    public static string NameOf(string token) => Convert.ToHexString(Hash(token));

    /// <param name="tokenName">See <see cref="NameOf"/>.</param>
    /// <param name="now">Milliseconds since 1970.</param>
    /// <exception cref="ApiError">The login has ended.</exception>
    public long PlayerOf(string tokenName, long now)
    {
        if (!_recent.TryGetValue(tokenName, out var session) && Find("token", Convert.FromHexString(tokenName)) is { } found)
            _recent.Add(tokenName, session = found);
        return now < session?.ExpiresAt ? session.PlayerId : throw Expired();
    }

    /// <exception cref="ApiError">The login can't go on.</exception>
    public long PlayerToRenew(string refreshToken) => (Find("refresh_token", Hash(refreshToken)) ?? throw Expired()).PlayerId;

    private static byte[] Hash(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    private static ApiError Expired() => new(ErrorCode.TokenExpireError, "token expired");

    private Session? Find(string column, byte[] hash)
    {
        var session = data.Find(
            $"SELECT player_id, expires_at, is_replaced FROM sessions WHERE {column} = $0",
            static row => new Session(row.GetInt64(0), row.GetInt64(1), row.GetBoolean(2)),
            hash);
        return session is { IsReplaced: true }
            ? throw new ApiError(ErrorCode.RefreshTokenExpireError, "logged in on another device")
            : session;
    }

    private sealed record Session(long PlayerId, long ExpiresAt, bool IsReplaced);
}
