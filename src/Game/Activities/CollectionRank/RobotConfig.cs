namespace Quillo.Game.Activities.CollectionRank;

/// <summary>Somebody who may take part in the race.</summary>
public sealed class RobotConfig
{
    public int Id { get; set; }
    public string Firstname { get; set; } = "";
    public string Lastname { get; set; } = "";

    /// <summary>Both names, each with a capital letter.</summary>
    public string GetName() => string.Join(' ', new[] { Firstname, Lastname }
        .Where(static name => name.Length > 0)
        .Select(static name => char.ToUpperInvariant(name[0]) + name[1..]));
}
