using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Quillo.ContentBuild.Tables.Sheets;

/// <summary>
/// Turns tables whose columns already have the names that the game reads into JSON. A cell that reads as a number,
/// a truth value, a list or a quoted text is that; any other cell is a plain text, and a blank one is left out.
/// </summary>
public static class SheetJson
{
    public static JsonArray ToRows(Sheet sheet) => [.. sheet.Rows.Select(row => ToObject(sheet, row))];

    private static JsonObject ToObject(Sheet sheet, SheetRow row)
    {
        var json = new JsonObject();
        foreach (var column in sheet.Columns.Where(row.Has))
            json[column] = ToValue(row, column);
        return json;
    }

    public static JsonNode? ToValue(SheetRow row, string column)
    {
        var text = row[column];
        if (!IsJson(text))
            return text;

        try
        {
            return JsonNode.Parse(text);
        }
        catch (JsonException)
        {
            throw row.Wrong($"\"{text}\" under \"{column}\" is broken.");
        }
    }

    private static bool IsJson(string text) =>
        text is "true" or "false" || text[0] is '[' or '"' || double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out _);
}
