namespace Quillo.Game.Gallery.Tables;

/// <summary>A big picture in pieces.</summary>
public sealed class PuzzleConfig
{
    public int PicActType { get; set; }
    public int ActOrder { get; set; }
    public string ActivityName { get; set; } = "";

    /// <summary>What there is to find in the full picture.</summary>
    public string Hint { get; set; } = "";
}
