/*
 * Opens the first announcement that is due. It is recorded as shown only after its window has
 * opened, so one that fails to open stays due for a later try.
 */
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Popups.Announcements;

/// <summary>A letter from the street about what is new.</summary>
public sealed class CheckAnnouncement : PopMethod
{
    public override long NewSince => Unheard;

    public override PopAnswer TryOpen(Action onCloseOver)
    {
        var news = Manager<NewEventModel>.Instance;
        if (news.FindDue() is not { } announcement)
            return false;
        if (!AnnouncementController.Open(announcement, onCloseOver))
            return "can't be shown";
        news.RecordShown(announcement);
        return true;
    }
}
