namespace Quillo.Game.Data.Common.Bonus;

/// <summary>A daily task.</summary>
public sealed class TaskConfig
{
    public int Id { get; set; }

    /// <summary>The kind of event that counts.</summary>
    [TaskKind] public string Type { get; set; } = "";

    /// <summary>No two tasks of a day share a category.</summary>
    public int Category { get; set; }

    public int Count { get; set; }
    [Text] public string Name { get; set; } = "";
    [Text] public string Desc { get; set; } = "";
    public int Coin { get; set; }

    /// <summary>Gems for a finished task.</summary>
    public int Diamond { get; set; }

    /// <summary>Weight in the draw.</summary>
    public int Probability { get; set; }

    public string Image { get; set; } = "";
    public string Hint { get; set; } = "";

    /// <summary>Only rows with 1 are drawn.</summary>
    public int Valid { get; set; }

    [Sprite("UIDailyTask/*")] public string TaskIcon { get; set; } = "";
}
