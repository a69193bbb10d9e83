namespace Quillo.Game.Sharing;

/// <summary>
/// Lets the player pass something on to others. While it is open the player is elsewhere: the game hears of it as of any
/// other pause, at the latest when the player is back.
/// </summary>
public interface IShareSheet
{
    void Share(SharedThing thing);
}
