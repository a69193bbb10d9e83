using Quillo.Engine;

namespace Quillo.Game.Utilities;

public static class Algorithm
{
    /// <summary>Mixes a list. Two equal ones in the same frame come out equal.</summary>
    public static void ShuffleInPlace<T>(IList<T> list)
    {
        var random = new Random((int)Stage.Current.Time.Frame);
        for (var i = 0; i < list.Count - 1; i++)
        {
            var other = random.Next(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
