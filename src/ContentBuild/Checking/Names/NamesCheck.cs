/*
 * Reports cells whose names are not found among the names known for their column's marks. Run
 * reads the tables first, since the known names are built from them, and then lets a single Search
 * walk through each table. Check descends through lists, maps and rows; CheckRow finds the marks
 * of a column, CheckCells splits its cells into names, and CheckName looks them up and words the
 * problem. The Search keeps what it has told for the whole run, so repeats are dropped across
 * tables too.
 */
using System.Text.RegularExpressions;
using Quillo.Game.Data;
using Quillo.Game.Level.Guests;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>
/// Finds cells that name something that does not exist: a picture, a text, a level, a reward. What a column names, the class of
/// its rows says by a mark, such as <see cref="LevelAttribute"/>.
/// </summary>
public sealed partial class NamesCheck : ICheck
{
    private const string TextPrefix = "&key.";

    private static readonly TextAttribute AnyText = new();

    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        // Reading shares this list, and what it holds by the end is returned ahead of what the
        // search finds.
        var problems = new List<Problem>();
        var tables = WrittenTables.Read(folders, problems);
        var search = new Search(new KnownNames(folders, tables));
        foreach (var table in tables)
            search.Check(table);
        return [.. problems, .. search.Problems];
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex OtherColumns();

    /// <summary>Walks through the tables.</summary>
    private sealed class Search(KnownNames known)
    {
        private readonly List<Problem> _problems = [];
        private readonly HashSet<(string File, int Line, string Reason)> _told = [];

        public IReadOnlyList<Problem> Problems => _problems;

        /// <summary>
        /// A table without a column has no type to follow, so its cells are not checked. Marks on
        /// the table itself are checked with no rows around them.
        /// </summary>
        public void Check(WrittenTable table)
        {
            if (table.Column is not { } column)
                return;
            foreach (var mark in column.Marks)
                CheckCells(table.Value, mark, table.Name, table, []);
            Check(table.Value, column.Type, table, []);
        }

        /// <param name="value">A table, a row or a cell.</param>
        /// <param name="type">What the game reads there.</param>
        /// <param name="table">The whole table.</param>
        /// <param name="rows">The rows around it, the nearest first.</param>
        private void Check(Written value, Type type, WrittenTable table, IReadOnlyList<Written> rows)
        {
            // A type that holds no items stands for the item itself, so a list of rows can be
            // checked against the plain row class.
            foreach (var item in value.Items)
                Check(item, Column.ItemOf(type) ?? type, table, rows);
            if (Column.ItemOf(type) is { } held)
            {
                // In a map the member names are keys, not columns, so they are not looked up and
                // the map does not join the surrounding rows.
                foreach (var (_, _, member) in value.Members)
                    Check(member, held, table, rows);
            }
            else if (value.Members.Count > 0)
            {
                CheckRow(value, type, table, [value, .. rows]);
            }
        }

        private void CheckRow(Written row, Type type, WrittenTable table, IReadOnlyList<Written> rows)
        {
            foreach (var (name, _, cell) in row.Members)
            {
                if (Column.Find(name, Column.Of(type)) is not { } column)
                    continue;
                foreach (var mark in column.Marks)
                    CheckCells(cell, mark, name, table, rows);
                if (column.Kind.IsEnum)
                    CheckCells(cell, new OneOfAttribute(column.Kind), name, table, rows);
                // Columns with a text mark were checked above with their own pattern; the others
                // are still searched for keys.
                if (!column.Marks.Any(static mark => mark is TextAttribute))
                    CheckTexts(cell, name, table, rows);
                Check(cell, column.Type, table, rows);
            }

            // A level mark without a condition makes its column obligatory. The pattern catches
            // both a column missing from the row, where Find gives null, and an empty list.
            foreach (var blank in Column.Of(type).Where(column => column.Marks.Any(static mark => mark is LevelAttribute { When: "" }) && row.Find(column.Name) is not { Cells.Count: > 0 }))
                Add(row.Line, table, $"\"{blank.Name}\" must name a level.");
        }

        /// <summary>Whoever writes a key means a text, whatever the column.</summary>
        private void CheckTexts(Written cell, string column, WrittenTable table, IReadOnlyList<Written> rows)
        {
            foreach (var text in cell.Cells.Where(static text => text.Text!.StartsWith(TextPrefix, StringComparison.Ordinal)))
                CheckName(text.Text!, AnyText, text.Line, column, table, rows);
        }

        /// <summary>
        /// The place counts the flattened cells from 0, so that Holds can pick the matching cell of
        /// another column. A mark with a condition needs a surrounding row, because rows[0] is
        /// read.
        /// </summary>
        private void CheckCells(Written cell, NamesAttribute mark, string column, WrittenTable table, IReadOnlyList<Written> rows)
        {
            foreach (var (place, part) in cell.Cells.Index())
            {
                if (mark.When.Length > 0 && !Holds(mark.When, place, rows[0]))
                    continue;
                foreach (var name in NamesIn(part.Text!, mark))
                    CheckName(name, mark, part.Line, column, table, rows);
            }
        }

        private void CheckName(string name, NamesAttribute mark, int line, string column, WrittenTable table, IReadOnlyList<Written> rows)
        {
            var pattern = OtherColumns().Replace(mark.Pattern, match => FindValue(match.Groups[1].Value, table, rows));
            var whole = pattern.Replace("*", name);
            if (known.Find(mark, whole, table) is not { } names || names.Contains(whole) || (mark is TextAttribute && names.Contains(whole.Replace('-', '_'))))
                return;

            // Suggestions are cut back to what an author types, so "Map3Atlas/oven-0" is offered
            // as "oven". The length test keeps the start and the end from overlapping, which would
            // make the range throw. A pattern without exactly one star offers full names.
            var (before, behind) = pattern.Split('*') is [var first, var last] ? (first, last) : ("", "");
            var others = names
                .Where(other => other.Length >= before.Length + behind.Length && other.StartsWith(before, StringComparison.Ordinal) && other.EndsWith(behind, StringComparison.Ordinal))
                .Select(other => other[before.Length..^behind.Length]);
            var thing = mark is SpriteAttribute ? $"picture in {whole.Split('/')[0]}" : ThingOf(mark);
            Add(line, table, $"\"{name}\" under \"{column}\" is no {thing}" + Nearest.Of(name, others));
        }

        /// <summary>
        /// The nearest row with text in that column wins, then the fact known for the table;
        /// failing both, the placeholder becomes empty.
        /// </summary>
        private string FindValue(string column, WrittenTable table, IReadOnlyList<Written> rows) =>
            rows.Select(row => row.Find(column)?.Text).FirstOrDefault(static text => text is not null) ?? known.FindFact(column, table) ?? "";

        /// <summary>Tables that are written as one share their lines.</summary>
        private void Add(int line, WrittenTable table, string reason)
        {
            // The table's name is not part of the key, so a problem shared by several tables is
            // told under the first.
            if (_told.Add((table.File, line, reason)))
                _problems.Add(new Problem($"[{table.Name}] {reason}", table.File, line));
        }

        /// <summary>
        /// The exact type is tested for rows because OpeningAttribute derives from RowAttribute and
        /// has its own wording below.
        /// </summary>
        private static string ThingOf(NamesAttribute mark) => mark switch
        {
            OneOfAttribute => "value that the game knows",
            RowAttribute row when mark.GetType() == typeof(RowAttribute) => $"row of [{row.Table}]",
            RewardsAttribute => "reward",
            PriceAttribute => "wallet",
            OpeningAttribute => "level",
            NodeAttribute => "node",
            UpgradesAttribute => "upgrade",
            _ => SpacedName().Replace(mark.GetType().Name.Replace(nameof(Attribute), ""), " ").ToLowerInvariant(),
        };

        /// <summary>
        /// Rewards such as "gem,5;coin,100" give "gem" and "coin"; an opening "3-1 upgrade 1" gives
        /// "3-1". PropAttribute must stand before NodeAttribute, from which it derives, or its kind
        /// of prop would be taken for a node.
        /// </summary>
        private static IEnumerable<string> NamesIn(string cell, NamesAttribute mark) => mark switch
        {
            TextAttribute => [cell],
            RewardsAttribute or PriceAttribute => Split(cell, ';', '#').Select(static pair => pair.Split(',')[0]),
            GuestAttribute => [AvatarConfig.PersonOf(cell)],
            OneOfAttribute => Split(cell, ','),

            // The level that they are for stands among them.
            OpeningAttribute => Split(cell, ',').Select(static opening => opening.Split(' ')[0]).Where(static level => level is not ("upgrade" or "never")),
            PropAttribute => Split(cell, ',').Take(1),
            NodeAttribute => Split(cell.Split(':')[0], ','),
            UpgradesAttribute => char.IsDigit(cell[0]) ? [cell] : [],
            LevelAttribute => Split(cell, ',').Where(static name => name != "-1"),
            _ => Split(cell, ',').Where(static name => name is not ("0" or "-1")),
        };

        private static string[] Split(string cell, params char[] separators) =>
            cell.Split(separators, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

        /// <summary>Whether another column says that this cell names such a thing.</summary>
        private static bool Holds(string when, int place, Written row)
        {
            // "kind=1,2" holds for 1 or 2, and "kind!=1" for anything but 1, since the "!" stays
            // at the end of the column and turns the result round. A column with a single cell
            // speaks for all places; otherwise the cell at the same place counts, and a missing
            // one reads as "0".
            var (column, values) = when.Split('=') is [var left, var right] ? (left, right.Split(',')) : throw new FormatException($"\"{when}\" is no condition.");
            var cells = row.Find(column.TrimEnd('!'))?.Cells ?? [];
            var value = cells.ElementAtOrDefault(cells.Count == 1 ? 0 : place)?.Text ?? "0";
            return values.Contains(value) != column.EndsWith('!');
        }
    }

    [GeneratedRegex("(?<=[a-z])(?=[A-Z])")]
    private static partial Regex SpacedName();
}
