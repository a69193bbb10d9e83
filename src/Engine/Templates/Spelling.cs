namespace Quillo.Engine.Templates;

/// <summary>
/// Guesses what somebody has meant. The generators are built with this file too, so it keeps to what their older
/// framework has.
/// </summary>
public static class Spelling
{
    /// <summary>The word that is most like another one; null when there are none.</summary>
    public static string? FindNearest(string word, IEnumerable<string> words) =>
        words.OrderBy(other => Distance(word, other)).FirstOrDefault();

    /// <summary>How many letters have to change.</summary>
    private static int Distance(string one, string other)
    {
        var costs = Enumerable.Range(0, other.Length + 1).ToArray();
        for (var i = 1; i <= one.Length; i++)
        {
            var diagonal = costs[0];
            costs[0] = i;
            for (var j = 1; j <= other.Length; j++)
            {
                var changed = diagonal + (one[i - 1] == other[j - 1] ? 0 : 1);
                diagonal = costs[j];
                costs[j] = Math.Min(changed, Math.Min(costs[j], costs[j - 1]) + 1);
            }
        }

        return costs[other.Length];
    }
}
