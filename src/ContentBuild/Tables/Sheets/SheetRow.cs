using System.Globalization;

namespace Quillo.ContentBuild.Tables.Sheets;

/// <summary>A row of a table. Asking for a column that the table lacks tells where the table stands.</summary>
public sealed class SheetRow(Sheet sheet, string file, int line)
{
    private readonly Dictionary<string, string> _cells = [];
    private readonly Dictionary<string, int> _lines = [];

    /// <summary>The text of a cell; empty when it was left blank.</summary>
    public string this[string column]
    {
        get
        {
            if (!sheet.Columns.Contains(column))
                throw sheet.Lacks(column);
            return _cells.GetValueOrDefault(column, "");
        }
    }

    public bool Has(string column) => this[column].Length > 0;

    public int Number(string column) => Has(column) ? Int(this[column], column) : 0;

    /// <summary>Sheets that never need the column may do without it.</summary>
    public int Number(string column, int blank) => sheet.Columns.Contains(column) && Has(column) ? Int(this[column], column) : blank;

    /// <summary>Numbers with blanks between them, such as the values of the upgrade levels.</summary>
    public IReadOnlyList<int> Numbers(string column) => [.. Parts(column, ' ').Select(part => Int(part, column))];

    public float Decimal(string column) => Float(this[column], column);

    public IReadOnlyList<float> Decimals(string column) => [.. Parts(column, ' ').Select(part => Float(part, column))];

    /// <summary>Names with commas between them.</summary>
    public IReadOnlyList<string> Names(string column) => Parts(column, ',');

    public ContentException Wrong(string reason) => new(reason, file, line);

    /// <param name="column">The one with the wrong cell.</param>
    /// <param name="known">What it could hold, if that is only a few words.</param>
    public ContentException WrongKind(string column, params IEnumerable<string> known) =>
        Wrong(column, "is not of the kind that the game reads there" + Nearest.Of(this[column], known));

    private ContentException Wrong(string column, string reason) => new($"\"{this[column]}\" under \"{column}\" {reason}", file, LineOf(column));

    /// <summary>Says that a cell names what does not exist, and what was probably meant.</summary>
    public ContentException Unknown(string thing, string name, IEnumerable<string> known) =>
        Wrong($"There is no {thing} \"{name}\"" + Nearest.Of(name, known));

    public int Line => line;

    /// <summary>Where a cell stands: a table that is written as values has a line for each.</summary>
    public int LineOf(string column) => _lines.GetValueOrDefault(column, line);

    internal void Set(string column, string value, int lineNumber) => (_cells[column], _lines[column]) = (value, lineNumber);

    private string[] Parts(string column, char separator) =>
        this[column].Split(separator, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    private int Int(string text, string column) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw Wrong(column, "is not a whole number.");

    private float Float(string text, string column) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw Wrong(column, "is not a number.");
}
