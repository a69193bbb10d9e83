/*
 * Lists the faults in the album tables as TableFault entries, each with table, row and reason.
 * Check runs all its rules and gathers the results, so one faulty row does not hide the next. The
 * rules guard what other code relies on without testing again, such as texts that are parsed as
 * numbers and lists that are read side by side. A missing table counts as empty, which is itself a
 * fault for settings and packs.
 */
using System.Globalization;
using Quillo.Game.Data.Rules;

namespace Quillo.Game.Gallery.Tables;

/// <summary>What the rows of the album must keep, so that each pack, page and turn of the card table can be shown.</summary>
public static class GalleryRules
{
    private const int MostPlates = 10;

    /// <summary>
    /// GalleryConfigManager reads these two with int.Parse, so a missing row is a fault just like a
    /// bad number.
    /// </summary>
    private static readonly string[] Numbers = ["cardBagLevel", "cardBagNum"];

    public static IEnumerable<TableFault> Check(GalleryTables tables) =>
    [
        .. Numbers
            .Where(id => tables.ControlConfigs?.FirstOrDefault(row => row.Id == id) is not { Arguments: var number } || !IsNumber(number))
            .Select(static id => new TableFault("control", id, "it must be a whole number")),
        .. (tables.ControlConfigs ?? [])
            .Where(static row => row.Id == "cardBagNewPlayer" && !row.Arguments.Split(',', StringSplitOptions.RemoveEmptyEntries).All(IsNumber))
            .Select(static row => new TableFault("control", row.Id, "it must be ids of packs with commas between them")),
        .. CheckPacks(tables.CardBagConfigs ?? []),
        .. (tables.CardConfigs ?? [])
            .Where(static row => row.CardStar is < 1 or > GalleryModelManager.StarLevels)
            .Select(static row => new TableFault("card", $"CardId {row.CardId}", $"it must have 1 to {GalleryModelManager.StarLevels} stars")),
        .. CheckRewards(tables.RewardConfigs ?? []),
        .. CheckCardTables(tables.RotaryTableConfigs ?? []),
    ];

    private static IEnumerable<TableFault> CheckPacks(IReadOnlyList<CardBagConfig> packs)
    {
        // GalleryConfigManager.CardBagConfig takes the first pack and would throw on an empty
        // table.
        if (packs.Count == 0)
            yield return new TableFault("cardbag", "", "there must be a pack on sale");
        // CardBagConfig.ItemPrice parses this text at each access.
        foreach (var pack in packs.Where(static pack => !IsNumber(pack.BagPrice)))
            yield return new TableFault("cardbag", $"CardBagId {pack.CardBagId}", $"the price '{pack.BagPrice}' is no whole number");
    }

    private static IEnumerable<TableFault> CheckRewards(IReadOnlyList<RewardConfig> rewards)
    {
        foreach (var reward in rewards)
        {
            if (!IsNumber(reward.CookingPlace))
                yield return new TableFault("reward", $"RewardId {reward.RewardId}", $"CookingPlace '{reward.CookingPlace}' is no room");
            if (reward.Reward1.Count != reward.Reward1num.Count)
                yield return new TableFault("reward", $"RewardId {reward.RewardId}", "Reward1 and Reward1num must be equally long");
        }
    }

    private static IEnumerable<TableFault> CheckCardTables(IReadOnlyList<RotaryTableConfig> tables)
    {
        foreach (var table in tables)
        {
            var plates = table.RotaryTableProbability.Count;
            if (!IsNumber(table.RotaryTablePrice))
                yield return new TableFault("rotarytable", $"RotaryTableId {table.RotaryTableId}", $"the price '{table.RotaryTablePrice}' is no whole number");
            // The number of weights sets the number of plates. With 8 weights, the other four
            // lists need 8 entries each, because one plate index is used across them, as in
            // GallerySpinPrize. However many lists differ, the table gets one fault here.
            if (plates is 0 or > MostPlates
                || new[] { table.RotaryTableType.Count, table.RotaryTableRewardId.Count, table.RotaryTableRewardNum.Count, table.RotaryTablePicture.Count }
                    .Any(count => count != plates))
                yield return new TableFault("rotarytable", $"RotaryTableId {table.RotaryTableId}", $"each list must have an entry for each of up to {MostPlates} plates");
        }
    }

    /// <summary>
    /// "-1" passes; "", " 5", "1.5" and "3000000000" do not, the last because it does not fit an
    /// int.
    /// </summary>
    private static bool IsNumber(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);
}
