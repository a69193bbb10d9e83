using Quillo.Game.App.Root;

namespace Quillo.Game.Popups;

/// <summary>Reminds the player of the game while it is closed; a desktop has nothing to schedule yet.</summary>
public sealed class NotificationSubsystem : GlobalSystem<NotificationSubsystem>, IOnApplicationPause
{
    public void OnApplicationPause(bool pause)
    {
    }
}
