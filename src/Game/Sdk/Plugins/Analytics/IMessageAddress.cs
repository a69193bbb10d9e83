namespace Quillo.Game.Sdk.Plugins.Analytics;

/// <summary>Tells the game server where messages reach this device.</summary>
public interface IMessageAddress
{
    /// <summary>The server knows the player, and can be reached.</summary>
    bool CanTell { get; }

    /// <param name="token">The address.</param>
    /// <param name="failed">Runs when the server has not heard it.</param>
    void Tell(string token, Action failed);
}
