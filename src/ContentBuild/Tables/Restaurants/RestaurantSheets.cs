using Quillo.ContentBuild.Tables.Sheets;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>The tables in which a restaurant is written down.</summary>
public sealed class RestaurantSheets
{
    /// <summary>What may stand in the place of a level.</summary>
    private static readonly string[] Openings = ["upgrade 1", "upgrade 2", "never"];

    private readonly Dictionary<string, Sheet> _sheets;

    public RestaurantSheets(string file)
    {
        _sheets = SheetFile.ReadAll([file]);
        Facts = Find("restaurant").Single();
        Map = Facts.Number("map");
    }

    /// <summary>What is written once for the whole restaurant.</summary>
    public SheetRow Facts { get; }

    public int Map { get; }

    /// <summary>The Food Street pays in crepes, and has rounds of its own.</summary>
    public bool IsInFoodStreet => Facts.Has("crepes");

    public IReadOnlyList<SheetRow> Rows(string table) => Find(table).Rows;

    /// <summary>The same for a table that few restaurants have.</summary>
    public IReadOnlyList<SheetRow> RowsIfAny(string table) => _sheets.GetValueOrDefault(table)?.Rows ?? [];

    /// <summary>The id of the level that a cell names; of the first level when it is blank.</summary>
    public int Level(SheetRow row, string column) => row.Has(column) ? Level(row[column], row) : Map * 1000 + 11;

    public int Level(string name, SheetRow row)
    {
        try
        {
            return LevelName.ToId(Map, name);
        }
        catch (FormatException exception)
        {
            throw name.Any(char.IsLetter) ? row.Unknown("level", name, [.. Rows("levels").Select(static level => level["level"]), .. Openings]) : row.Wrong(exception.Message);
        }
    }

    private Sheet Find(string table) =>
        _sheets.GetValueOrDefault(table) ?? throw Sheet.Missing(table, _sheets.Values);
}
