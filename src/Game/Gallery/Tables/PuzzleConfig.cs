namespace Quillo.Game.Gallery;

/// <summary>A big picture in pieces.</summary>
public sealed class PuzzleConfig
{
    public int PicActType { get; set; }
    public int ActOrder { get; set; }
    public string ActivityName { get; set; } = "";
}
