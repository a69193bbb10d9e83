/*
 * Checks the common tables and gathers a TableFault for each rule broken. Check runs its methods
 * in a fixed order and spreads their lazy results into one collection, so the work is done when it
 * returns. An absent table is treated as an empty one: that is a fault where rows are required, as
 * for settings, combos or rounds, but passes for the hourly and task bonuses. CheckPositions
 * serves tables whose ids are just their row numbers.
 */
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;

namespace Quillo.Game.Data.Rules;

/// <summary>What the rows of the common tables must keep, so that the game neither stops nor hides a feature.</summary>
public static class GameTableRules
{
    private const int Boosts = 10;
    private const int Stages = 3;

    public static IEnumerable<TableFault> Check(GameTables tables) =>
    [
        .. CheckSettings(tables.GlobalConfigs ?? []),
        .. CheckBoosts(tables.BoostConfigs ?? []),
        .. CheckCombos(tables.ComboConfigs ?? []),
        .. CheckGuests(tables.CustomerTypeConfigs ?? []),
        .. CheckRounds(tables.RoundConfigs ?? []),
        .. CheckRewards(tables.RewardsConfigs ?? []),
        .. CheckPositions(ConfigConst.C_HourlyBonusTableName, tables.HourlyBonusConfigs ?? [], row => row.Id),
        .. CheckPositions(ConfigConst.C_TaskBonusTableName, tables.TaskBonusConfigs ?? [], row => row.Id),
        .. CheckDailyBonus(tables.DailyBonusConfigs ?? []),
        .. CheckProducts(tables),
    ];

    private static IEnumerable<TableFault> CheckSettings(IReadOnlyList<GlobalConfig> rows)
    {
        const string Table = ConfigConst.C_GlobalTableName;
        // Only the first row is read as the settings; without it there is nothing further to
        // check.
        if (rows is not [var settings, ..])
        {
            yield return new TableFault(Table, "", "the game cannot run without its row");
            yield break;
        }

        foreach (var (name, level) in new[]
        {
            (nameof(GlobalConfig.DailyBonusUnlockLevel), settings.DailyBonusUnlockLevel),
            (nameof(GlobalConfig.DailyTaskUnlockLevel), settings.DailyTaskUnlockLevel),
            (nameof(GlobalConfig.AchievementUnlockLevel), settings.AchievementUnlockLevel),
        })
        {
            if (LevelRules.OpensTooLate(level))
                yield return new TableFault(Table, name, LevelRules.TooLate(level));
        }
    }

    private static IEnumerable<TableFault> CheckBoosts(IReadOnlyList<BoostConfig> rows)
    {
        const string Table = ConfigConst.C_BoostTableName;
        // The comparison covers number and order too: a missing, extra or swapped row gives a
        // single fault for the whole table.
        if (!rows.Select(row => row.Id).SequenceEqual(Enumerable.Range(1, Boosts)))
            yield return new TableFault(Table, "", $"the ids must run from 1 to {Boosts}");
        foreach (var row in rows.Where(row => LevelRules.OpensTooLate(row.UnlockLevel)))
            yield return new TableFault(Table, $"Id {row.Id}", LevelRules.TooLate(row.UnlockLevel));
    }

    private static IEnumerable<TableFault> CheckCombos(IReadOnlyList<ComboConfig> rows)
    {
        if (rows.Count == 0)
            yield return new TableFault(ConfigConst.C_ComboTableName, "", "there must be a first step");
        for (var i = 0; i < rows.Count; i++)
        {
            // Both fields follow the position: the row at index 2 needs Id 3 and ComboCount 3.
            if (rows[i].Id != i + 1 || rows[i].ComboCount != i + 1)
                yield return new TableFault(ConfigConst.C_ComboTableName, $"Id {rows[i].Id}", $"Id and ComboCount must both be {i + 1}");
        }
    }

    private static IEnumerable<TableFault> CheckGuests(IReadOnlyList<CustomerTypeConfig> rows)
    {
        const string Table = ConfigConst.C_CustomerTableName;
        // The first row with CutomerId 1 is the one checked; rows with other ids are not looked
        // at.
        if (rows.FirstOrDefault(row => row.CutomerId == 1) is not { } guest)
        {
            yield return new TableFault(Table, "", "every guest uses the row of CutomerId 1, which is missing");
            yield break;
        }

        if (guest.DecPatienceSpeed.Count != Stages)
            yield return new TableFault(Table, "CutomerId 1", $"DecPatienceSpeed needs {Stages} speeds");
        // Rising is strict, so 1, 2, 2 fails just like 1, 3, 2.
        if (guest.PatientSteps.Count != Stages || !LevelRules.Rise(guest.PatientSteps))
            yield return new TableFault(Table, "CutomerId 1", $"PatientSteps needs {Stages} rising steps");
    }

    /// <summary>A round opens after the one whose id is one less. Each Food Street counts for itself.</summary>
    private static IEnumerable<TableFault> CheckRounds(IReadOnlyList<RoundConfig> rows)
    {
        const string Table = ConfigConst.C_RoundTableName;
        if (rows.Count == 0)
            yield return new TableFault(Table, "", "there must be a first round");
        // Pairs each round with the one before it: ids 1, 2, 4 on one road give the pairs (1, 2)
        // and (2, 4), and the second is reported. A single row gives no pair.
        foreach (var (before, row) in rows.Zip(rows.Skip(1)))
        {
            // Neighbours are on one road when neither has IsFs set, or when both have it and share
            // their MapId. Where the road changes, the id may start anew, so a step from 12 to 101
            // passes there.
            var isOneRoad = row.IsFs == before.IsFs && (!row.IsFs || row.MapId == before.MapId);
            if (isOneRoad && row.Id != before.Id + 1)
                yield return new TableFault(Table, $"Id {row.Id}", $"the id must follow that of the round before, {before.Id}");
        }
        foreach (var row in rows)
        {
            // A region that can't be parsed has no ends to compare, so the second test is left to
            // those that can. For [1011,1053] the start ends in 1 and is accepted; [1012,1053]
            // would begin in the middle of a cell.
            if (!LevelRegion.TryParse(row.LevelRegion, out var region))
                yield return new TableFault(Table, $"Id {row.Id}", $"LevelRegion '{row.LevelRegion}' is not two level ids, as in [1011,1053]");
            else if (region.Start > region.End || region.Start % 10 != 1)
                yield return new TableFault(Table, $"Id {row.Id}", $"LevelRegion {row.LevelRegion} must lead from the first level of a cell to a later level");
        }
    }

    private static IEnumerable<TableFault> CheckRewards(IReadOnlyList<RewardsConfig> rows)
    {
        const string Table = ConfigConst.C_RewardMapTableName;
        const int SmallFood = 6;
        // One row must fulfil all three conditions; Id 6 with another boost does not count.
        if (!rows.Any(row => row.Id == SmallFood && row.Type == (int)RewardType.Boost && row.BoostId == SmallFood))
            yield return new TableFault(Table, $"Id {SmallFood}", $"this reward must be the boost {SmallFood}: it flies to the cake");
        foreach (var row in rows)
        {
            var name = $"Id {row.Id}";
            if (!Enum.IsDefined((RewardType)row.Type))
                yield return new TableFault(Table, name, $"there is no reward type {row.Type}");
            // The pattern takes in both bounds, so rows of other types are not held to 1 to 10.
            if (row.Type == (int)RewardType.Boost && row.BoostId is < 1 or > Boosts)
                yield return new TableFault(Table, name, $"there is no boost {row.BoostId}");
            // The number is the second piece between underscores: coin_500 and coin_500_big pass,
            // coin and coin_x fail.
            if (row.Type == (int)RewardType.Coin && !(row.Name.Split('_') is [_, var number, ..] && int.TryParse(number, out _)))
                yield return new TableFault(Table, name, $"coins named '{row.Name}' are never granted: the name must be a word, '_' and a number");
        }
    }

    private static IEnumerable<TableFault> CheckDailyBonus(IReadOnlyList<DailyBonusConfig> rows)
    {
        if (rows.Count != 7)
            yield return new TableFault(ConfigConst.C_DailyBonusTableName, "", $"there must be 7 days, not {rows.Count}");
    }

    /// <summary>Offers that sell a product which the store does not have cannot be bought.</summary>
    private static IEnumerable<TableFault> CheckProducts(GameTables tables)
    {
        // Without a store table the set is empty, and each offer is reported.
        var products = (tables.ShopConfigs ?? []).Select(row => row.Id).ToHashSet();
        // Offers of different tables are brought to one shape of table, row id and product. New
        // chef rows are named by their product, so it fills both places.
        IEnumerable<(string Table, int Id, int Product)> offers =
        [
            .. (tables.BundleConfigs ?? []).Select(row => (ConfigConst.C_BundleTableName, row.BundleId, row.ShopItemId)),
            .. (tables.SpecialOfferConfigs ?? []).Select(row => (ConfigConst.C_SpecialOfferTableName, row.Id, row.ShopItemId)),
            .. (tables.PobingPackConfigs ?? []).Select(row => (ConfigConst.C_PobingPackTableName, row.Id, row.ShopItemId)),
            .. (tables.NewChefConfigs ?? []).Select(row => (ConfigConst.C_NewChefTableName, row.ShopItemId, row.ShopItemId)),
        ];
        return offers
            .Where(offer => !products.Contains(offer.Product))
            .Select(offer => new TableFault(offer.Table, $"Id {offer.Id}", $"the store has no product {offer.Product}"));
    }

    /// <summary>
    /// A gap is reported from there on: ids 1, 3, 4 stand at positions 1, 2, 3, so both 3 and 4 are
    /// faults.
    /// </summary>
    private static IEnumerable<TableFault> CheckPositions<T>(string table, IReadOnlyList<T> rows, Func<T, int> id) =>
        rows.Select((row, index) => (Id: id(row), Position: index + 1))
            .Where(row => row.Id != row.Position)
            .Select(row => new TableFault(table, $"Id {row.Id}", $"ids run from 1 without gaps: this one must be {row.Position}"));
}
