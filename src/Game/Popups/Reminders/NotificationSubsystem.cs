using Quillo.Game.Systems;

namespace Quillo.Game.Popups.Reminders;

/// <summary>Whoever puts the game aside may be reminded of it, and whoever comes back need not be.</summary>
public sealed class NotificationSubsystem : GlobalSystem<NotificationSubsystem>, IOnApplicationPause
{
    public void OnApplicationPause(bool pause)
    {
        if (pause)
            Manager<NotificationManager>.Instance.PushLocalNotifications();
        else
            Manager<NotificationManager>.Instance.ClearNotifications();
    }
}
