using System.Globalization;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Net;
using Quillo.Game.UI.Common;
using Quillo.Protocol;

namespace Quillo.Game.Popups.Announcements;

/// <summary>The street's announcements, as the game server sends them. Each is shown once, and again after its time.</summary>
public sealed class NewEventModel
{
    private const string ShownKey = "Announcement_";

    /// <summary>Those that the server has sent.</summary>
    public IReadOnlyList<Announcement> Announcements { get; set; } = [];

    private static APIManager Server => Manager<APIManager>.Instance;

    private static long Seconds => Clock.ServerNow / 1000;

    /// <summary>Asks the server. The answer comes later, or never.</summary>
    public void GetUpdateInfo() =>
        Server.Send<CListAnnouncements, SListAnnouncements>(new CListAnnouncements(), answer => Announcements = [.. answer.Announcement]);

    /// <summary>The first one that is meant for the player now.</summary>
    public Announcement? FindDue() =>
        CommonUtils.IsLevelUnlocked(Manager<GameConfigManager>.Instance.GlobalConfig.AnouncementUnlockLevel)
            ? Announcements.FirstOrDefault(static announcement => IsFresh(announcement) && PlayerCondition.Fits(announcement.PlayerCondition))
            : null;

    public void RecordShown(Announcement announcement) =>
        CookingDataUtils.SetStorageExtensionData(ShownKey + announcement.AnnouncementId, Seconds.ToString(CultureInfo.InvariantCulture));

    private static bool IsFresh(Announcement announcement)
    {
        var shown = CookingDataUtils.GetStorageExtensionData(ShownKey + announcement.AnnouncementId);
        return !long.TryParse(shown, CultureInfo.InvariantCulture, out var time)
            || (announcement.CdSeconds > 0 && Seconds - time >= (long)Math.Min(announcement.CdSeconds, long.MaxValue));
    }
}
