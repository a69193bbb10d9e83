namespace Quillo.Game.Sdk.Plugins.Analytics;

/// <summary>Counts events, takes note of errors and receives messages for this device. It may answer on any thread.</summary>
public interface IAnalyticsService
{
    /// <summary>Messages reach this device under a new address. It is a secret.</summary>
    event Action<string>? TokenReceived;

    event Action<string>? MessageReceived;

    /// <summary>A link has opened the game.</summary>
    event Action<Uri>? LinkReceived;

    /// <summary>Looks whether the service can work here. The answer is its word for that.</summary>
    Task<AnalyticsStatus> CheckAndFixDependenciesAsync();

    /// <param name="name">The event's name.</param>
    /// <param name="parameters">Texts, whole numbers and decimal numbers.</param>
    void LogEvent(string name, IReadOnlyDictionary<string, object> parameters);

    void SetUserId(string userId);
}
