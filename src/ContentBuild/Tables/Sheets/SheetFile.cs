namespace Quillo.ContentBuild.Tables.Sheets;

/// <summary>
/// Reads files of tables that people write: "[name]" begins a table, the next line names its columns, each further
/// line is a row, with "|" between the cells. A table of one row may be written as "column = value", one a line.
/// Lines that begin with "#" are remarks.
/// </summary>
public static class SheetFile
{
    /// <summary>The tables of several files by their names.</summary>
    public static Dictionary<string, Sheet> ReadAll(IEnumerable<string> files)
    {
        var sheets = new Dictionary<string, Sheet>();
        foreach (var sheet in files.SelectMany(Read))
        {
            if (!sheets.TryAdd(sheet.Name, sheet))
                throw sheet.IsTwice();
        }

        return sheets;
    }

    public static IReadOnlyList<Sheet> Read(string file)
    {
        var sheets = new List<Sheet>();
        var line = 0;
        foreach (var text in File.ReadLines(file).Select(text => text.Trim()))
        {
            line++;
            if (text.Length == 0 || text[0] == '#')
                continue;

            if (text[0] == '[' && text[^1] == ']' && !text.Contains('|'))
                sheets.Add(new Sheet(text[1..^1], file, line));
            else if (sheets.Count == 0)
                throw new ContentException("A table begins with its name, as in [name].", file, line);
            else
                sheets[^1].Add(text, line);
        }

        return sheets;
    }
}
