using Quillo.Game.Events;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>The player has bought a card, and is back at the festival.</summary>
public sealed class GalleryRefreshMainUIEvent(int cardId) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "GALLERY_REFRESH_ACTIVITY_MAIN_UI";

    public int CardId => cardId;
}
