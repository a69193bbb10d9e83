namespace Quillo.Game.Sdk.Plugins.Links;

/// <summary>Knows the links from outside by which the player opens the game, also while it runs.</summary>
public interface IDeepLinks
{
    /// <param name="onActivated">Hears of each link once, on the main thread, also of those that came before.</param>
    void Listen(Action<Uri> onActivated);
}
