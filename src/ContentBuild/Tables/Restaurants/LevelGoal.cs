using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Rules;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>
/// What a level asks for. The sheet gives it as a share of what the level holds when every guest is served in good
/// time in a kitchen with the recommended upgrades, so that it stays right when prices or menus change.
/// </summary>
/// <param name="Kind">0 coins, 1 dishes, 2 happy guests, 3 coins from combos.</param>
public sealed record LevelGoal(int Kind, int Value)
{
    /// <summary>Patience that a guest has left, as a rule, when the last dish comes.</summary>
    private const float UsualPatience = 0.7f;

    private static readonly string[] Kinds = ["coins", "dishes", "smiles", "combos"];

    public static LevelGoal Of(SheetRow row, IReadOnlyList<TimelineCustomerInfo> guests, AdvisedPrices prices)
    {
        var words = row["goal"].Split(' ');
        var kind = Array.IndexOf(Kinds, words[0]);
        if (kind < 0)
            throw row.Unknown("goal", words[0], Kinds);
        if (words.Length != 2 || !int.TryParse(words[1].TrimEnd('%'), out var amount))
            throw row.Wrong("A goal looks like \"coins 60%\" or \"combos 30\"; there are also dishes and smiles.");

        if (!words[1].EndsWith('%'))
            return new LevelGoal(kind, amount);

        var all = kind switch
        {
            0 => guests.Sum(guest => Pays(guest, prices)),
            1 => guests.Sum(guest => guest.Foods.Count),
            2 => guests.Count,
            _ => throw row.Wrong("Combos depend on the player: give the coins, not a share."),
        };
        return new LevelGoal(kind, Round(all * amount / 100f, kind));
    }

    private static int Pays(TimelineCustomerInfo guest, AdvisedPrices prices)
    {
        var price = guest.Foods.Sum(prices.Of);
        return price + GameHelper.GetTip(price, UsualPatience);
    }

    /// <summary>Coins in fives, which are easier to keep in mind.</summary>
    private static int Round(float value, int kind) =>
        kind == 0 ? (int)MathF.Round(value / 5) * 5 : Math.Max(1, (int)MathF.Round(value));
}
