using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Quillo.ContentBuild.Tables.Sheets;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Finds the cell that somebody has written for a value of a built table.</summary>
internal static partial class SheetCells
{
    /// <summary>What is wrong with the cell; null when the value comes from elsewhere.</summary>
    /// <param name="folders">Where the sheets lie.</param>
    /// <param name="built">The table.</param>
    /// <param name="place">The value's place in it, such as "$.group[2].TriggerType".</param>
    public static Problem? FindMistake(ContentFolders folders, string built, string? place)
    {
        if (place is null || Value().Match(place) is not { Success: true } match)
            return null;
        var table = match.Groups["table"].Value;
        var row = int.Parse(match.Groups["row"].ValueSpan, CultureInfo.InvariantCulture);
        var column = match.Groups["column"].Value;
        var tables = JsonNode.Parse(File.ReadAllText(built));
        var value = (table.Length == 0 ? tables : tables![table])![row]![column];
        var name = table.Length == 0 ? Path.GetFileNameWithoutExtension(built) : table;
        return Directory.EnumerateFiles(Path.Combine(folders.Source, "tables"), "*.sheet", SearchOption.AllDirectories)
            .SelectMany(SheetFile.Read)
            .Where(sheet => sheet.Name.Split(", ").Contains(name) && row < sheet.Rows.Count && sheet.Columns.Contains(column))
            .Where(sheet => JsonNode.DeepEquals(SheetJson.ToRows(sheet)[row]![column], value))
            .Select(sheet => sheet.Rows[row].Wrong($"\"{sheet.Rows[row][column]}\" under \"{column}\" is not of the kind that the game reads there.").Problem)
            .FirstOrDefault();
    }

    [GeneratedRegex(@"^\$(\.(?<table>\w+))?\[(?<row>\d+)\]\.(?<column>\w+)")]
    private static partial Regex Value();
}
