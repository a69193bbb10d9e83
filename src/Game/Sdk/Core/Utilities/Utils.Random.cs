using Quillo.Engine;

namespace Quillo.Game.Sdk.Core.Utilities;

public static partial class Utils
{
    /// <summary>An id, as likely as its weight says; the last one when no weight is above 0.</summary>
    public static int RandomByWeight(IReadOnlyDictionary<int, int> weights) =>
        FindByWeight([.. weights.Values]) is >= 0 and var place ? weights.Keys.ElementAt(place) : weights.Keys.LastOrDefault();

    /// <summary>A place in the list, as likely as its weight says; the first one when no weight is above 0.</summary>
    public static int RandomByWeight(IReadOnlyList<int> weights) => Math.Max(0, FindByWeight(weights));

    /// <summary>The same, but -1 when no weight is above 0.</summary>
    public static int FindByWeight(IReadOnlyList<int> weights)
    {
        var total = weights.Sum();
        var left = total > 0 ? Stage.Current.Random.Next(total) : 0;
        for (var place = 0; place < weights.Count; place++)
        {
            left -= weights[place];
            if (left < 0)
                return place;
        }

        return -1;
    }

    /// <summary>All numbers from the first to the last, in any order.</summary>
    public static List<int> GetRandomList(int begin, int end)
    {
        var numbers = Enumerable.Range(begin, end - begin + 1).ToArray();
        Stage.Current.Random.Shuffle(numbers);
        return [.. numbers];
    }
}
