namespace Quillo.Game.Sdk.Storage.Exchange;

/// <summary>The way to the player's profile on the game server.</summary>
public interface IProfileExchange
{
    /// <summary>Logged in, with a network, no request under way and no conflict open.</summary>
    bool CanUpload { get; }

    bool IsInLevel { get; }

    void UploadProfile();

    /// <summary>
    /// For the end of the program: returns when the server has the save as it is now, has refused it, or has taken too long.
    /// </summary>
    void UploadLast();
}
