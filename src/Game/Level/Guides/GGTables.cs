namespace Quillo.Game.Level.Guides;

/// <summary>All guides of levels, as their file has them.</summary>
public sealed class GGTables
{
    public IReadOnlyList<GGGroup> Group { get; set; } = [];

    public IReadOnlyList<GGStep> Step { get; set; } = [];
}
