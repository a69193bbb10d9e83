namespace Quillo.Game.Data.Remote;

/// <summary>The service that gives values to this player from afar.</summary>
public interface IRemoteConfig
{
    /// <summary>False until the service has started; then nothing can be asked for.</summary>
    bool IsReady { get; }

    /// <summary>The value of a key, or the empty text.</summary>
    string GetText(string key);

    /// <summary>Gets fresh values, which count from the next reading on. It never fails, but says how it went.</summary>
    /// <param name="maxAge">Values that are not older than this are good enough.</param>
    Task<RemoteFetch> FetchAsync(TimeSpan maxAge);
}
