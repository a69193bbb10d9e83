using Quillo.Game.Events;

namespace Quillo.Game.Activities;

/// <summary>Files have come, and with them perhaps an event or a sale pack.</summary>
public sealed class DownloadFinishEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "DOWNLOAD_FINISH";
}
