namespace Quillo.Game.Home.Guides;

/// <summary>Whether the game tells its stories and leads new players by the hand. Scripts and tests mostly do without.</summary>
public sealed class NewcomerSwitch
{
    public bool IsOn { get; set; } = true;
}
