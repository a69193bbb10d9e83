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

    /// <summary>How many letters have to change. Two that have changed places count once.</summary>
    public static int Distance(string one, string other)
    {
        var costs = new int[one.Length + 1, other.Length + 1];
        for (var i = 0; i <= one.Length; i++)
        {
            for (var j = 0; j <= other.Length; j++)
                costs[i, j] = i == 0 || j == 0 ? i + j : CostAt(i, j);
        }

        return costs[one.Length, other.Length];

        int CostAt(int i, int j)
        {
            var changed = costs[i - 1, j - 1] + (one[i - 1] == other[j - 1] ? 0 : 1);
            var isSwapped = i > 1 && j > 1 && one[i - 1] == other[j - 2] && one[i - 2] == other[j - 1];
            return Math.Min(isSwapped ? Math.Min(changed, costs[i - 2, j - 2] + 1) : changed, Math.Min(costs[i - 1, j], costs[i, j - 1]) + 1);
        }
    }
}
