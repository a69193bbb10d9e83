/*
 * Builds the tables of the group levels. Each row of a "sets" table yields one table, named by its
 * "Set" cell, with all usual levels of the restaurants and their patience multiplied by the row's
 * factor. Tables of other names are passed on as plain JSON rows.
 */
using System.Text.Json.Nodes;
using Quillo.ContentBuild.Tables.Restaurants;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.ContentBuild.Tables;

/// <summary>Levels for groups of players: the usual ones, with a little more patience. A level's idea stays the same for all.</summary>
internal static class SpecialLevels
{
    private const string Sets = "sets";

    public static JsonObject Build(IEnumerable<string> sheets, IEnumerable<string> restaurants, PlayableRows rows)
    {
        // Kept as a list because each set goes through all levels again, and would otherwise build
        // the restaurants anew.
        var usual = restaurants.SelectMany(static sheet => RestaurantFile.Build(new RestaurantSheets(sheet)).CopyConfigs ?? []).ToList();
        var tables = new JsonObject();
        foreach (var sheet in sheets.SelectMany(SheetFile.Read))
        {
            if (sheet.Name != Sets)
            {
                rows.AddTo(tables, sheet, sheet.Name, SheetJson.ToRows(sheet));
                continue;
            }

            foreach (var row in sheet.Rows)
            {
                var factor = row.Decimal("Patience");
                tables.Add(row["Set"], TableJson.ToNode(usual.Select(level => WithPatience(level, factor))));
            }
        }

        return tables;
    }

    private static CopyConfig WithPatience(CopyConfig level, float factor)
    {
        // The usual levels serve each set, so the factor goes onto a clone; otherwise it would
        // pile up from one set to the next.
        var patient = level.Clone();
        patient.OverlappedDefaultPatience = Stretch(level.OverlappedDefaultPatience, factor);
        patient.PatientTime = [.. level.PatientTime.Select(seconds => Stretch(seconds, factor))];
        return patient;
    }

    /// <summary>
    /// A half goes to the even neighbour: with a factor of 1.5, 3 seconds become 4 and 5 become 8.
    /// </summary>
    private static int Stretch(int seconds, float factor) => (int)MathF.Round(seconds * factor);
}
