namespace Quillo.Game.Data.Guests;

/// <summary>A clip of a guest.</summary>
public sealed class ActionConfig
{
    /// <summary>The name by which the game asks for the clip.</summary>
    [GuestAction] public string AnimationId { get; set; } = "";

    public string Animation { get; set; } = "";
    public bool BMirror { get; set; }
    public bool Loop { get; set; }
}
