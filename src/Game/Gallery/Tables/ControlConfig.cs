namespace Quillo.Game.Gallery.Tables;

/// <summary>A setting of the album.</summary>
public sealed class ControlConfig
{
    public string Id { get; set; } = "";
    public string Arguments { get; set; } = "";
}
