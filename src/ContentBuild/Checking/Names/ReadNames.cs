namespace Quillo.ContentBuild.Checking.Names;

/// <summary>
/// Finds tables and columns that the game does not know. A typo is read as what was meant: otherwise whatever names a row of
/// such a table would be told, too.
/// </summary>
/// <param name="file">Where they stand.</param>
/// <param name="problems">Takes what is wrong.</param>
internal sealed class ReadNames(string file, List<Problem> problems)
{
    /// <param name="name">What somebody has called the table.</param>
    /// <param name="line">Where.</param>
    /// <param name="known">The tables that the game reads there.</param>
    /// <param name="set">What it belongs to.</param>
    /// <param name="value">What it holds.</param>
    public WrittenTable ToTable(string name, int line, IReadOnlyCollection<Column> known, string set, Written value)
    {
        var column = Find(name, $"There is no table [{name}]", line, known);
        return column is null ? new WrittenTable(name, set, file, value, column) : new WrittenTable(column.NameFor(name), set, file, Read(value, column.Type), column);
    }

    private Written Read(Written value, Type type)
    {
        if (value.Items.Count > 0)
            return value with { Items = [.. value.Items.Select(item => Read(item, Column.ItemOf(type) ?? type))] };
        if (Column.ItemOf(type) is { } held)
            return value with { Members = [.. value.Members.Select(member => member with { Value = Read(member.Value, held) })] };
        return Column.Of(type) is { Count: > 0 } columns
            ? value with { Members = [.. value.Members.Select(member => Read(member, columns))] }
            : value;
    }

    private (string Name, int Line, Written Value) Read((string Name, int Line, Written Value) member, IReadOnlyCollection<Column> columns)
    {
        var column = Find(member.Name, $"There is no column \"{member.Name}\"", member.Line, columns);
        return column is null ? member : (column.NameFor(member.Name), member.Line, Read(member.Value, column.Type));
    }

    /// <summary>What was meant by a name, of which is told when it is wrong.</summary>
    private Column? Find(string name, string reason, int line, IReadOnlyCollection<Column> known)
    {
        if (Column.Find(name, known) is { } column)
            return column;
        var problem = new Problem(reason + Nearest.Of(name, known.Select(column => column.NameFor(name))), file, line);
        if (!problems.Contains(problem))
            problems.Add(problem);
        return Column.FindMeant(name, known);
    }
}
