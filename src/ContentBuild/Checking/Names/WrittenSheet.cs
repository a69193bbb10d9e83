/*
 * Turns a sheet into a tree of Written values: an item for each row, in it a member for each
 * column, and in that the cell's text or list.
 */
using System.Text.Json.Nodes;
using Quillo.ContentBuild.Tables.Sheets;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>Reads the rows of a sheet, with the line of each cell.</summary>
internal static class WrittenSheet
{
    public static Written Read(Sheet sheet) => new(sheet.Rows.Count > 0 ? sheet.Rows[0].Line : 0)
    {
        Items = [.. sheet.Rows.Select(row => new Written(row.Line)
        {
            Members = [.. sheet.Columns.Select(column => (column, sheet.LineOf(column), ReadCell(row, column)))],
        })],
    };

    /// <summary>A blank cell holds nothing.</summary>
    private static Written ReadCell(SheetRow row, string column) =>
        row.Has(column) ? ReadCell(SheetJson.ToValue(row, column), row.LineOf(column)) : new Written(row.Line);

    /// <summary>
    /// A list's items take the line of their cell, as they have none of their own.
    /// </summary>
    private static Written ReadCell(JsonNode? value, int line) => value is JsonArray list
        ? new Written(line) { Items = [.. list.Select(item => ReadCell(item, line))] }
        : new Written(line) { Text = $"{value}" };
}
