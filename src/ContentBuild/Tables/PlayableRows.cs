using System.Text.Json;
using System.Text.Json.Nodes;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Checking.Names;
using Quillo.ContentBuild.Tables.Sheets;

namespace Quillo.ContentBuild.Tables;

/// <summary>
/// Makes tables of sheets so that a typo keeps nobody from playing: a misspelt table or column, of which the check tells, becomes
/// what was meant, and a cell of the wrong kind is left out.
/// </summary>
internal sealed class PlayableRows(string folder, JobOutput output)
{
    private readonly IReadOnlyList<Column> _known = KnownTables.In(folder);

    public string NameOf(string table) => FindMeant(table, _known)?.NameFor(table) ?? table;

    public void AddTo(JsonObject tables, Sheet sheet, string name, JsonArray rows)
    {
        if (!tables.TryAdd(NameOf(name), Mend(sheet, name, rows)))
            throw sheet.IsTwice();
    }

    private JsonArray Mend(Sheet sheet, string name, JsonArray rows)
    {
        if (FindMeant(name, _known) is { } table)
        {
            var columns = Column.Of(table.Kind);
            foreach (var (row, written) in rows.Zip(sheet.Rows))
                Mend(row!.AsObject(), written, columns);
        }

        return rows;
    }

    private void Mend(JsonObject row, SheetRow written, IReadOnlyList<Column> columns)
    {
        foreach (var (name, value) in row.ToList())
        {
            if (FindMeant(name, columns) is not { } column)
                continue;
            row.Remove(name);
            if (CanBe(value!, column.Kind))
                row.TryAdd(column.NameFor(name), value);
            else
                output.Report(written.WrongKind(name, WordsOf(column.Kind)).Problem);
        }
    }

    /// <summary>What looks like a typo may be new: its property comes later, and then the same sheet means something else.</summary>
    private Column? FindMeant(string name, IReadOnlyList<Column> known)
    {
        if (Column.Find(name, known) is null)
            output.Doubt();
        return Column.FindMeant(name, known);
    }

    private static IEnumerable<string> WordsOf(Type kind) => kind == typeof(bool) ? ["true", "false"] : kind.IsEnum ? Enum.GetNames(kind) : [];

    private static bool CanBe(JsonNode value, Type kind) => value is JsonArray list ? list.All(item => CanBe(item!, kind)) : value.GetValueKind() switch
    {
        JsonValueKind.True or JsonValueKind.False => kind == typeof(bool),
        JsonValueKind.Number => (kind.IsEnum || kind.IsPrimitive) && CanHold(kind, value),
        _ => !kind.IsPrimitive && (!kind.IsEnum || Enum.TryParse(kind, $"{value}", ignoreCase: true, out _)),
    };

    /// <summary>Most columns hold only whole numbers, and none a number of any size.</summary>
    private static bool CanHold(Type kind, JsonNode number)
    {
        try
        {
            return number.Deserialize(kind) is not null;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
