namespace Quillo.Game.Data.ConfigHub;

/// <summary>The game server, which chooses configurations for groups of players.</summary>
public interface IConfigHubSource
{
    /// <summary>Asks for configurations. A request that fails is never answered.</summary>
    /// <param name="guids">The modules.</param>
    /// <param name="groups">The groups to answer for, by module; the server chooses for modules that are not in here.</param>
    /// <param name="onAnswer">Called on the main thread.</param>
    void Request(IReadOnlyCollection<string> guids, IReadOnlyDictionary<string, int> groups, Action<ConfigHubData> onAnswer);
}
