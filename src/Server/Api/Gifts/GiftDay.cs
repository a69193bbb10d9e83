using Quillo.Protocol;

namespace Quillo.Server.Api.Gifts;

/// <summary>Everybody gives and asks everybody else at most once a day. Days end at midnight UTC, as they do in the game.</summary>
internal static class GiftDay
{
    public const long Milliseconds = 86_400_000;

    public static long Of(long time) => time / Milliseconds;

    public static GiftRow Make(GiftKind kind, string senderId, string receiverId, GiftStatus status, long time) =>
        new($"{Of(time)}-{kind}-{senderId}-{receiverId}".ToLowerInvariant(), senderId, receiverId, status, time);
}
