namespace Quillo.Game.Data.Difficulty;

/// <summary>The levels that a group of players gets instead of the usual ones.</summary>
public sealed class DLCommon
{
    public int Id { get; set; }
    public int UserGroup { get; set; }

    /// <summary>The name of a set of levels; empty for the usual ones.</summary>
    [Row("sets")] public string LevelConfigGroup { get; set; } = "";

    /// <summary>0 for off.</summary>
    public int IsEnable { get; set; }
}
