/*
 * Compares the achievements of the common tables with the cards of the gallery and files what it
 * finds under the path of the common tables, where the achievements stand. A missing table on
 * either side counts as empty.
 */
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Rules;
using Quillo.Game.Gallery.Tables;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>An achievement shows a card, and has a goal and a prize for each star.</summary>
internal static class AwardLinks
{
    private const int Stars = 3;

    public static void Check(TableFileReader reader, ContentTables tables)
    {
        var cards = reader.Read(GalleryConfigManager.Path, GalleryJson.Default.GalleryTables, GalleryRules.Check).CardConfigs ?? [];
        reader.Add(ContentTables.GamePath, (tables.Game.AchievementConfigs ?? []).SelectMany(row => Check(row, cards)));
    }

    private static IEnumerable<TableFault> Check(AchievementConfig row, IReadOnlyList<CardConfig> cards)
    {
        var name = $"Id {row.Id}";
        // With no cards at all this holds for every achievement, so each one is reported.
        if (cards.All(card => card.AchievementId != row.Id))
            yield return Fault("no card has its AchievementId, so that it has no picture");
        // One fault covers the three lists: counts of 3, 3 and 2 give the same message as 2, 2 and
        // 2.
        if (row.Targets.Count != Stars || row.DescArg1.Count != Stars || row.DiamondSteps.Count != Stars)
            yield return Fault($"Targets, DescArg1 and DiamondSteps need {Stars} numbers each");

        TableFault Fault(string what) => new(ConfigConst.C_AchievementTableName, name, what);
    }
}
