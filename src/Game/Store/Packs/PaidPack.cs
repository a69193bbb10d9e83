using System.Globalization;

namespace Quillo.Game.Store.Packs;

/// <summary>What is in a pack.</summary>
/// <param name="Rewards">The rewards' ids with their counts; gems come first.</param>
/// <param name="Window">Where the player receives them. Without a window they get them at once, and the seller shows them.</param>
/// <param name="OfferId">What the seller knows the pack by.</param>
public sealed record PaidPack(IReadOnlyList<(int RewardId, int Count)> Rewards, string Window = "", string OfferId = "")
{
    public static IReadOnlyList<(int RewardId, int Count)> Zip(IReadOnlyList<int> ids, IReadOnlyList<int> counts) =>
        [.. ids.Zip(counts, static (id, count) => (id, count))];

    /// <summary>What <see cref="Write"/> has written; null for any other text.</summary>
    public static PaidPack? Read(string text, string window)
    {
        if (text.Split(' ') is not [var offer, var rewards])
            return null;
        var read = new List<(int RewardId, int Count)>();
        foreach (var reward in rewards.Split('#'))
        {
            if (reward.Split(',') is not [var id, var count]
                || !int.TryParse(id, CultureInfo.InvariantCulture, out var rewardId)
                || !int.TryParse(count, CultureInfo.InvariantCulture, out var number))
                return null;
            read.Add((rewardId, number));
        }

        return new PaidPack(read, window, offer);
    }

    /// <summary>Travels with the payment, for the offer may be gone when the goods arrive.</summary>
    public string Write() => string.Create(CultureInfo.InvariantCulture, $"{OfferId} {string.Join('#', Rewards.Select(static reward => $"{reward.RewardId},{reward.Count}"))}");
}
