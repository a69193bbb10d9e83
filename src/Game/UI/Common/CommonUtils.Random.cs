using System.Runtime.InteropServices;
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.UI.Common;

public static partial class CommonUtils
{
    /// <summary>Distinct numbers from min up to, but not including, max, each as likely as the others.</summary>
    public static List<int> GenerateRandom(int count, int min, int max)
    {
        var range = (long)max - min;
        if (range <= 0 || count < 0 || range < count)
            throw new ArgumentOutOfRangeException($"Range {min} to {max} ({range} values), or count {count} is illegal");

        // Each step makes one more number available and takes either a drawn one or, when it is taken, the new one.
        var numbers = new List<int>(count);
        for (var newest = max - count; newest < max; newest++)
        {
            var drawn = (int)Stage.Current.Random.NextInt64(min, (long)newest + 1);
            numbers.Add(numbers.Contains(drawn) ? newest : drawn);
        }
        return numbers;
    }

    /// <summary>A position, as likely as its weight says; -1 when no weight is above 0.</summary>
    public static int RandomSelectIndex(IReadOnlyList<int> weightList)
    {
        ArgumentNullException.ThrowIfNull(weightList);
        return Utils.FindByWeight(weightList);
    }

    /// <summary>The same items in any order.</summary>
    public static List<T> RandomSortList<T>(IEnumerable<T> list)
    {
        var shuffled = list.ToList();
        Stage.Current.Random.Shuffle(CollectionsMarshal.AsSpan(shuffled));
        return shuffled;
    }

    /// <summary>Adds what the first map lacks.</summary>
    public static void Merge<TKey, TValue>(Dictionary<TKey, TValue>? first, IReadOnlyDictionary<TKey, TValue>? second)
        where TKey : notnull
    {
        if (first is null || second is null)
            return;
        foreach (var (key, value) in second)
            first.TryAdd(key, value);
    }
}
