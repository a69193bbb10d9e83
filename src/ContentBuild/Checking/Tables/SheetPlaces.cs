using System.Globalization;
using System.Text.RegularExpressions;
using Quillo.ContentBuild.Tables;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data;
using Quillo.Game.Data.Rules;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Finds the line that somebody has to mend when a row of a built table breaks a rule.</summary>
internal sealed partial class SheetPlaces(ContentFolders folders)
{
    /// <summary>Built tables whose rows come from sheets with other names, and the column that has their ids there.</summary>
    private static readonly Dictionary<string, (string[] Sheets, string Column)> Sources = new()
    {
        ["card"] = (["cards"], "Id"),
        [ConfigConst.C_LevelTableName] = (["levels"], "level"),
        [ConfigConst.C_TimelineTableName] = (["levels"], "level"),
        [ConfigConst.C_FoodTableName] = (["foods", "dishes"], "id"),
        [ConfigConst.C_FormulaTableName] = (["foods", "dishes"], "id"),
        [ConfigConst.C_UpgradeTableName] = (["upgrades"], "id"),
        [ConfigConst.C_CookRegionTableName] = (["cookers"], "area"),
        [ConfigConst.C_TrayRegionTableName] = (["plates"], "area"),
        [ConfigConst.C_DishRegionTableName] = (["sources", "slots"], "area"),
        [ConfigConst.C_UnlockRegionTableName] = (["cookers", "plates", "sources", "slots"], "area"),
    };

    private readonly Dictionary<string, IReadOnlyList<Sheet>> _sheets = [];

    /// <summary>Null when the table has another source, or the row can't be told from others.</summary>
    /// <param name="built">The file of the table, from the output folder on.</param>
    /// <param name="fault">What is wrong with it.</param>
    public (string File, int Line)? Find(string built, TableFault fault)
    {
        try
        {
            return FindPlace(built, fault);
        }
        catch (ContentException)
        {
            // The build has told what is wrong with the sheet.
            return null;
        }
    }

    private (string File, int Line)? FindPlace(string built, TableFault fault)
    {
        var table = fault.Table.Length > 0 ? fault.Table : Path.GetFileNameWithoutExtension(built);
        var (names, idColumn) = Sources.GetValueOrDefault(table, ([table], ""));
        var sheets = SheetsOf(built);
        var own = sheets.Where(sheet => sheet.Name.Split(", ").Any(names.Contains)).ToList();
        if (fault.Row.Length == 0)
            return own is [var only, ..] ? (only.File, only.Line) : null;

        var id = Id().Match(fault.Row);
        var column = idColumn.Length > 0 ? idColumn : id.Groups["column"].Value;
        return own.Concat(sheets)
            .Select(sheet => FindLine(sheet, column, id.Success ? id.Groups["id"].Value : fault.Row) is > 0 and var line ? (sheet.File, line) : ((string, int)?)null)
            .FirstOrDefault(static place => place is not null);
    }

    private static int FindLine(Sheet sheet, string column, string id)
    {
        if (sheet.Columns.Contains(id) && sheet.Rows is [var settings])
            return settings.LineOf(id);
        var row = sheet.Columns.Contains(column)
            ? sheet.Rows.FirstOrDefault(row => IsId(row, column, id))
            : column.Length == 0 ? sheet.Rows.FirstOrDefault(row => sheet.Columns.Any(name => row[name] == id)) : null;
        return row?.Line ?? 0;
    }

    /// <summary>A level is written "3-1", and a device with several places has one row for all of them.</summary>
    private static bool IsId(SheetRow row, string column, string id) => column switch
    {
        "level" => int.Parse(id, CultureInfo.InvariantCulture) is var level && row[column] == $"{level / 10 % 100}-{level % 10}",
        "area" => int.Parse(id, CultureInfo.InvariantCulture) - row.Number(column) is >= 0 and var place && place < row.Number("places", blank: 1),
        _ => row[column] == id,
    };

    private IReadOnlyList<Sheet> SheetsOf(string built)
    {
        if (_sheets.TryGetValue(built, out var known))
            return known;
        var files = TableStep.FindSheets(folders, built);
        if (Map().Match(built) is { Success: true } map)
            files = [.. files.Where(file => Path.GetFileName(file).StartsWith(map.Groups[1].Value + "-", StringComparison.Ordinal))];
        return _sheets[built] = [.. files.SelectMany(SheetFile.Read)];
    }

    [GeneratedRegex(@"^(?<column>\w+) (?<id>\d+)")]
    private static partial Regex Id();

    [GeneratedRegex(@"Map(\d+)Config/")]
    private static partial Regex Map();
}
