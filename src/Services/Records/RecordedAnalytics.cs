using System.Security.Cryptography;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Plugins.Analytics;

namespace Quillo.Services.Records;

/// <summary>Counts events in the local record. There is nobody who could send this device a message.</summary>
public sealed class RecordedAnalytics(IEventRecord record) : IAnalyticsService
{
    private Action<string>? _tokenReceived;

    /// <summary>The address for messages is there as soon as somebody wants it, and new at each start.</summary>
    public event Action<string>? TokenReceived
    {
        add
        {
            _tokenReceived += value;
            value?.Invoke(Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16)));
        }
        remove => _tokenReceived -= value;
    }

    public event Action<string>? MessageReceived
    {
        add { }
        remove { }
    }

    public event Action<Uri>? LinkReceived
    {
        add { }
        remove { }
    }

    public Task<AnalyticsStatus> CheckAndFixDependenciesAsync() => Task.FromResult(AnalyticsStatus.Available);

    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) =>
        record.Write("analytics", name, [.. parameters.Select(static entry => (entry.Key, (object?)entry.Value))]);

    public void SetUserId(string userId) => record.Write("analytics", "user", ("id", userId));
}
