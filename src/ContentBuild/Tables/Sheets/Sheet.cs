using Quillo.Engine.Templates;

namespace Quillo.ContentBuild.Tables.Sheets;

/// <summary>One table of a source file.</summary>
public sealed class Sheet(string name, string file, int line)
{
    private readonly List<SheetRow> _rows = [];
    private readonly Dictionary<string, int> _lines = [];

    public string Name => name;

    public string File => file;

    public int Line => line;

    public IReadOnlyList<string> Columns { get; private set; } = [];

    public IReadOnlyList<SheetRow> Rows => _rows;

    /// <summary>Where the name of a column stands.</summary>
    public int LineOf(string column) => _lines[column];

    /// <summary>Says that a table is missing, in the line where its name was probably misspelt.</summary>
    public static ContentException Missing(string table, IReadOnlyCollection<Sheet> others)
    {
        var name = Spelling.FindNearest(table, others.Select(static sheet => sheet.Name));
        var nearest = others.FirstOrDefault(sheet => sheet.Name == name);
        return new ContentException($"There is no table [{table}]: the nearest is [{name}].", nearest?.File, nearest?.Line ?? 0);
    }

    public ContentException IsTwice() => new($"There is another table [{name}].", file, line);

    /// <summary>Says that a column is missing, in the line where its name was probably misspelt.</summary>
    public ContentException Lacks(string column) =>
        new($"[{name}] has no column \"{column}\"" + Nearest.Of(column, Columns), file, LineOf(Spelling.FindNearest(column, Columns)!));

    /// <summary>Takes in the next line of the table: the names of the columns, a row, or a value of the only row.</summary>
    public void Add(string text, int lineNumber)
    {
        if (text.Contains('|'))
            AddCells(text.Split('|', StringSplitOptions.TrimEntries), lineNumber);
        else if (text.IndexOf('=') is > 0 and var equals)
            AddValue(text[..equals].Trim(), text[(equals + 1)..].Trim(), lineNumber);
        else if (Columns.Count <= 1)
            AddCells([text], lineNumber);
        else
            throw new ContentException("A row needs \"|\" between its cells.", file, lineNumber);
    }

    /// <summary>The only row of a table that is written as values, one a line.</summary>
    public SheetRow Single() =>
        _rows.Count == 1 ? _rows[0] : throw new ContentException($"[{name}] must be a single row.", file, line);

    private void AddCells(string[] cells, int lineNumber)
    {
        if (Columns.Count == 0)
        {
            Columns = cells;
            foreach (var column in cells)
                _lines[column] = lineNumber;
            return;
        }

        if (cells.Length > Columns.Count)
            throw new ContentException($"The row has {cells.Length} cells for {Columns.Count} columns.", file, lineNumber);

        var row = new SheetRow(this, file, lineNumber);
        for (var i = 0; i < cells.Length; i++)
            row.Set(Columns[i], cells[i], lineNumber);
        _rows.Add(row);
    }

    private void AddValue(string column, string value, int lineNumber)
    {
        if (_rows.Count == 0)
            _rows.Add(new SheetRow(this, file, lineNumber));
        Columns = [.. Columns, column];
        _lines[column] = lineNumber;
        _rows[0].Set(column, value, lineNumber);
    }
}
