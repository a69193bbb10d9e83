using Quillo.Server.Api.Payments;

namespace Quillo.Server.Api.Players;

/// <summary>
/// How likely it is that somebody who has never paid will buy something. Games ask for it by these names, and give players
/// levels and videos that suit them.
/// </summary>
internal static class PurchaseForecast
{
    /// <summary>Whoever has played on more days without a look at the till does not want anything.</summary>
    private const int DaysOfInterest = 7;

    private static readonly string[] Names =
        ["purchase_probability_most_likely", "purchase_probability_middle", "purchase_probability_least_likely"];

    /// <param name="extras">Gets a value for each name.</param>
    /// <param name="daysPlayed">The days on which the player was here.</param>
    /// <param name="till">How far the player has come there.</param>
    public static void Write(IDictionary<string, string> extras, ulong daysPlayed, TillVisit till)
    {
        var expected = till switch
        {
            TillVisit.Paid => -1,
            TillVisit.LeftWithoutPaying => 0,
            _ => daysPlayed <= DaysOfInterest ? 1 : 2,
        };
        for (var i = 0; i < Names.Length; i++)
            extras[Names[i]] = i == expected ? "true" : "false";
    }
}
