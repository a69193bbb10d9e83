namespace Quillo.Game.Data.Remote;

/// <summary>Stands in for the service: the value of a key is the text of a file of that name.</summary>
public sealed class LocalRemoteConfig(string folder) : IRemoteConfig
{
    public bool IsReady => true;

    public string GetText(string key)
    {
        var file = Path.Combine(folder, key + ".json");
        return File.Exists(file) ? File.ReadAllText(file) : "";
    }

    public Task<RemoteFetch> FetchAsync(TimeSpan maxAge) =>
        Task.FromResult(new RemoteFetch(RemoteFetchStatus.Success, DateTimeOffset.UtcNow));
}
