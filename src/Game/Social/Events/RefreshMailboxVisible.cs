using Quillo.Game.Events;

namespace Quillo.Game.Social.Events;

/// <summary>There may be more or less in the mailbox.</summary>
public sealed class RefreshMailboxVisible() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "REFRESH_MAILBOX_VISIBLE";
}
