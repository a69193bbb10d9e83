namespace Quillo.ContentBuild.Checking.Names;

/// <summary>A value as somebody has written it in a sheet or in a JSON file: a cell, a list, or a row with its columns.</summary>
/// <param name="Line">Where it begins.</param>
internal sealed record Written(int Line)
{
    /// <summary>What stands in a cell; null for a list and a row.</summary>
    public string? Text { get; init; }

    public IReadOnlyList<Written> Items { get; init; } = [];

    /// <summary>By the names of the columns, and where those stand.</summary>
    public IReadOnlyList<(string Name, int Line, Written Value)> Members { get; init; } = [];

    /// <summary>All cells of a list, or the names in an object such as <c>{ "gem": 5 }</c>.</summary>
    public IReadOnlyList<Written> Cells =>
        Text is not null ? [this]
        : Members.Count > 0 ? [.. Members.Select(static member => new Written(member.Value.Line) { Text = member.Name })]
        : [.. Items.SelectMany(static item => item.Cells)];

    public Written? Find(string column) =>
        Members.FirstOrDefault(member => member.Name.Equals(column, StringComparison.OrdinalIgnoreCase)).Value;
}
