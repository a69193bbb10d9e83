using Quillo.Protocol;

namespace Quillo.Game.Analytics.Sending;

/// <summary>Brings reports to the game server.</summary>
public interface IEventSender
{
    /// <summary>Reports something with how the player stands.</summary>
    void Add(BiEventQuillo5 happened);

    void Add(BiEventCommon happened);

    /// <summary>Keeps on the disk what the server does not have yet.</summary>
    void Backup();
}
