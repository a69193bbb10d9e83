namespace Quillo.Game.Home.Buttons;

/// <summary>Where a button stands at home. Within a place, those named earlier come first.</summary>
public enum LobbyPlace
{
    /// <summary>On the left, what the player always has: the shop, tasks, an album.</summary>
    Yours,

    /// <summary>On the right, what the server's calendar brings.</summary>
    Event,

    /// <summary>On the right, below the events.</summary>
    Offer,

    /// <summary>Below on the left, what leads away from the room.</summary>
    Way,

    /// <summary>Above on the right, beside the menu: letters.</summary>
    Top,

    /// <summary>In the menu.</summary>
    Menu,
}
