namespace Quillo.Game.Sdk.Assets.Versions;

/// <summary>The game server, asked for settings of the program.</summary>
public interface IClientConfigSource
{
    /// <summary>The JSON text behind a route; fails when the server gives none.</summary>
    Task<string> GetAsync(string route);
}
