using Quillo.Game.Activities.Achievements;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Rules;
using Quillo.Game.Gallery.Tables;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>An achievement shows a card, pays cards that exist, and counts dishes that some kitchen serves.</summary>
internal static class AwardLinks
{
    private const int Stars = 3;

    public static void Check(TableFileReader reader, ContentTables tables)
    {
        var cards = reader.Read(GalleryConfigManager.Path, GalleryJson.Default.GalleryTables, GalleryRules.Check).CardConfigs ?? [];
        var dishes = tables.Maps.Values.SelectMany(static map => map.FoodConfigs ?? []).Select(static food => food.Name).ToHashSet();
        reader.Add(ContentTables.GamePath, (tables.Game.AchievementConfigs ?? []).SelectMany(row => Check(row, cards, dishes)));
    }

    private static IEnumerable<TableFault> Check(AchievementConfig row, IReadOnlyList<CardConfig> cards, HashSet<string> dishes)
    {
        var name = $"Id {row.Id}";
        if (cards.All(card => card.AchievementId != row.Id))
            yield return Fault("no card has its AchievementId, so that it has no picture");
        foreach (var id in new[] { row.CardId1, row.CardId2, row.CardId3 }.Where(id => id > 0 && cards.All(card => card.CardId != id)))
            yield return Fault($"there is no card {id}");
        if (row.Targets.Count != Stars || row.DescArg1.Count != Stars || row.DiamondSteps.Count != Stars)
            yield return Fault($"Targets, DescArg1 and DiamondSteps need {Stars} numbers each");
        if (row.Type != (int)EAchievementType.DISH_SENT)
            yield break;
        foreach (var dish in row.Arg1.Split(',').Where(dish => !dishes.Contains(dish)))
            yield return Fault($"no kitchen serves '{dish}'");

        TableFault Fault(string what) => new(ConfigConst.C_AchievementTableName, name, what);
    }
}
