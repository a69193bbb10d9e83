using Quillo.Engine;

namespace Quillo.Game.Sdk.Core;

public static partial class Utils
{
    /// <summary>An id, as likely as its weight says; the last one when no weight is above 0.</summary>
    public static int RandomByWeight(IReadOnlyDictionary<int, int> weights)
    {
        var total = weights.Values.Sum();
        var left = total > 0 ? Stage.Current.Random.Next(total) : 0;
        foreach (var (id, weight) in weights)
        {
            left -= weight;
            if (left < 0)
                return id;
        }

        return weights.Keys.LastOrDefault();
    }
}
