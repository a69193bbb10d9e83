using System.Security.Cryptography;
using System.Text;
using Quillo.Protocol;

namespace Quillo.Server.Api.Gifts;

/// <summary>
/// What the neighbours do for a player and with what they get: who was served a burger at noon sends energy in the
/// evening. All follows from the date and the player, so that nobody changes their mind.
/// </summary>
internal static class StreetLife
{
    private const int Givers = 5;
    private const int Askers = 2;

    /// <summary>How many of ten know what to do when they are asked for energy.</summary>
    private const int Helpers = 8;

    private static readonly TimeSpan ShortestWait = TimeSpan.FromMinutes(4);
    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(90);

    /// <summary>All that neighbours send or ask for on a day, also later on it.</summary>
    /// <param name="day">Since 1970.</param>
    /// <param name="playerId">By which the social network knows the player.</param>
    /// <param name="name">What it calls them.</param>
    public static IEnumerable<GiftRow> On(long day, string playerId, string name)
    {
        var random = RandomFor($"{day} {playerId}");
        var neighbours = Neighbour.All.ToArray();
        random.Shuffle(neighbours);
        neighbours = [.. neighbours.Where(one => one.Knows(name))];
        for (var i = 0; i < Givers + Askers; i++)
        {
            var (kind, status) = i < Givers ? (GiftKind.Gift, GiftStatus.Sent) : (GiftKind.Request, GiftStatus.Asked);
            var time = (day + random.NextDouble()) * GiftDay.Milliseconds;
            yield return GiftDay.Make(kind, neighbours[i].SocialId, playerId, status, (long)time);
        }
    }

    /// <summary>When a neighbour does something about what a player has sent or asked for; null for never.</summary>
    public static long? AnswerTime(GiftRow gift)
    {
        var random = RandomFor(gift.Id);
        if (gift.Status == GiftStatus.Asked && random.Next(10) >= Helpers)
            return null;
        var wait = ShortestWait + ((LongestWait - ShortestWait) * random.NextDouble());
        return gift.MadeAt + (long)wait.TotalMilliseconds;
    }

    private static Random RandomFor(string text) => new(BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(text))));
}
