namespace Quillo.Game.Data.Rules;

/// <summary>A row that breaks a rule the game relies on.</summary>
/// <param name="Table">The table inside its file.</param>
/// <param name="Row">What tells the row from its neighbours.</param>
/// <param name="Reason">What is wrong, for a person who edits the table.</param>
public sealed record TableFault(string Table, string Row, string Reason)
{
    public override string ToString() =>
        string.Join(": ", new[] { string.Join(", ", new[] { Table, Row }.Where(name => name.Length > 0)), Reason }
            .Where(part => part.Length > 0));
}
