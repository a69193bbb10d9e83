using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Engine.Web;

namespace Quillo.Game.Sdk.Assets.Pictures;

/// <summary>
/// Fetches pictures by their web address, for mails and the players of a list. Whoever asks for one that is on its way waits
/// for the same download.
/// </summary>
public sealed class NetworkFileIOManager
{
    private readonly Stage _stage = Stage.Current;
    private readonly WebTransport _web = Manager<WebTransport>.Instance;
    private readonly FileMemoryCacheManager _memory = Manager<FileMemoryCacheManager>.Instance;
    private readonly Dictionary<string, Action<bool, byte[], int>?> _waiting = [];
    private readonly WebCache _disk = new(
        Path.Combine(Manager<AssetPlaces>.Instance.DataFolder, "Pictures"),
        maxAge: TimeSpan.FromDays(7),
        maxSize: 100 << 20);

    public NetworkFileIOManager() => Task.Run(_disk.Clean);

    /// <summary>The bytes of an address if they are at hand.</summary>
    /// <param name="address">The full address.</param>
    /// <param name="onResponse">Hears, at once or later, whether it went well, the bytes and the server's status.</param>
    public byte[]? GetFileBytesWithUrl(string address, Action<bool, byte[], int>? onResponse = null)
    {
        if (address.Length == 0)
        {
            _stage.Log.Warn("GetFileBytesWithUrl url is null or empty");
            return null;
        }

        if (_memory.GetDataFromMemoryCache(address) is { } data)
        {
            onResponse?.Invoke(true, data, 0);
            return data;
        }

        if (_waiting.TryGetValue(address, out var others))
        {
            _waiting[address] = others + onResponse;
            return null;
        }

        _waiting.Add(address, onResponse);
        _stage.Routines.Start(DownloadFile(address));
        return null;
    }

    public bool IsImageDownloaded(string address) => _memory.GetDataFromMemoryCache(address) is not null;

    /// <summary>Nobody who waits for the address will hear of it; the picture comes all the same.</summary>
    public void RemoveGetFileBytesResponse(string address)
    {
        if (_waiting.ContainsKey(address))
            _waiting[address] = null;
    }

    private IEnumerator<Wait?> DownloadFile(string address)
    {
        var request = _disk.FetchAsync(_web, new WebCall(address));
        yield return Wait.For(request);
        _waiting.Remove(address, out var listeners);
        if (!request.IsCompletedSuccessfully)
        {
            _stage.Log.Warn("download unfinished : " + address);
            listeners?.Invoke(false, [], 0);
            yield break;
        }

        var answer = request.Result;
        if (answer.IsSuccess)
            _memory.AddDataToMemoryCache(address, answer.Body);
        listeners?.Invoke(answer.IsSuccess, answer.Body, answer.Status);
    }
}
