using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Rules;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Plugins.Analytics;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Utilities;

namespace Quillo.Game.Data.Remote;

/// <summary>
/// What the remote configuration decides: whole table files in the place of packaged ones, and the test group that the
/// player is in.
/// </summary>
public sealed class ChangeableConfig : IAnalyticsSettings
{
    private const string GroupKey = "group";
    private const string AllGroupsKey = "groupAll";
    private const string ThresholdsKey = "taichi_configs";
    private const string LikelyPayerKey = "marketing_purchase_probability_most_likely";

    /// <summary>Developers want to see at once what they have changed.</summary>
#if DEBUG
    private static readonly TimeSpan UsualAge = TimeSpan.Zero;
#else
    private static readonly TimeSpan UsualAge = TimeSpan.FromHours(12);
#endif

    private readonly Stage _stage = Stage.Current;
    private readonly TableReader _tables = Manager<TableReader>.Instance;
    private readonly PreferenceStore _preferences = Manager<PreferenceStore>.Instance;
    private readonly IRemoteConfig? _remote = Stage.Current.Services.Find<IRemoteConfig>();
    private readonly Dictionary<string, Dictionary<string, TaichiAC25Config>> _thresholds = [];

    /// <summary>The packaged files by their names in the remote configuration.</summary>
    private readonly Dictionary<string, string> _packaged = [];

    /// <summary>The remote texts as they were when their tables were read.</summary>
    private readonly Dictionary<string, string> _read = [];
    private string _groupId = "";

    public ChangeableConfig() => TellAnalytics();

    /// <summary>Fresh values have come; the game server wants to hear of the player's group, if there is one.</summary>
    public event Action? DataReceived;

    /// <summary>The player is in another test group.</summary>
    public event Action<string>? GroupChanged;

    /// <inheritdoc/>
    public IReadOnlyList<float> DayRevenueSteps => GetTaichiAC25Config().Thresholds;

    /// <summary>Whether fresh values have come since the start.</summary>
    public bool HasNewRemoteData { get; private set; }

    /// <summary>
    /// The packaged file, or the remote text in its place. A remote text that cannot be read or breaks a rule changes
    /// nothing: it would stop every start of the game.
    /// </summary>
    /// <param name="key">The name of the file in the remote configuration.</param>
    /// <param name="path">The packaged file, without its ending.</param>
    /// <param name="type">How to read both.</param>
    /// <param name="check">Finds the rows of a remote table that the game could not live with.</param>
    public T? AddChangeableConfig<T>(
        string key, string path, JsonTypeInfo<T> type, Func<T, IEnumerable<TableFault>>? check = null)
        where T : class
    {
        _packaged[key] = path + ".json";
        _read[key] = FindRemote(key);
        return _tables.Read(path, type) is { } packaged ? ReadRemote(key, type, check) ?? packaged : null;
    }

    /// <summary>Whether remote tables have changed since they were read. Each change is told once.</summary>
    public bool TakeChange()
    {
        var changed = HasNewRemoteData ? _read.Keys.Where(key => FindRemote(key) != _read[key]).ToArray() : [];
        foreach (var key in changed)
            _read[key] = FindRemote(key);
        return changed.Length > 0;
    }

    /// <summary>The remote value of a key, or the text of the packaged file in whose place it would stand; else the empty text.</summary>
    public string GetRemoteStringValue(string key) =>
        FindRemote(key) is { Length: > 0 } text ? text
            : _packaged.TryGetValue(key, out var path) ? _stage.Assets.ReadText(path) ?? ""
            : "";

    /// <summary>Asks for fresh values, unless those at hand are fresh enough.</summary>
    public async Task FetchDataAsync(bool isUrgent = false)
    {
        if (_remote is not { IsReady: true })
        {
            DebugUtil.Log("Firebase RemoteConfig Fetching data... Firebase Not Inited");
            return;
        }

        var fetch = await _remote.FetchAsync(isUrgent ? TimeSpan.Zero : UsualAge).ConfigureAwait(false);
        _stage.Posts.Post(() => Receive(fetch));
    }

    /// <summary>The player's test group, or the empty text.</summary>
    public string GetGroups() => _groupId.Length > 0 ? _groupId : FindRemote(GroupKey);

    /// <summary>All test groups in which the player ever was, with commas between them.</summary>
    public string GetGroupsAll() => _preferences.GetString(AllGroupsKey);

    /// <summary>Whether the player was ever put into a test group and not taken out again.</summary>
    public bool IsTargetPlayer() => _preferences.GetString(GroupKey).Length > 0;

    /// <summary>Puts the player into a test group; the empty text takes the player out.</summary>
    public void SetGroupId(string groupId)
    {
        _groupId = groupId;
        if (groupId.Length == 0)
        {
            _preferences.DeleteKey(GroupKey);
        }
        else
        {
            _preferences.SetString(GroupKey, groupId);
            AddToAllGroups(groupId);
            GroupChanged?.Invoke(groupId);
        }
        _preferences.Save();
        TellAnalytics();
    }

    /// <summary>The limits for the player's country, else those for all others.</summary>
    public TaichiAC25Config GetTaichiAC25Config()
    {
        var country = Manager<StorageManager>.Instance.GetStorage<StorageCommon>().Country.ToUpperInvariant();
        var platforms = _thresholds.GetValueOrDefault(country) ?? _thresholds.GetValueOrDefault("OTHERS");
        return platforms?.GetValueOrDefault("android") ?? new TaichiAC25Config();
    }

    private void AddToAllGroups(string groupId)
    {
        var all = GetGroupsAll();
        if (!all.Contains(groupId, StringComparison.Ordinal))
            _preferences.SetString(AllGroupsKey, all.Length == 0 ? groupId : $"{all},{groupId}");
    }

    /// <summary>Analytics count only those in a test group who were put there.</summary>
    private void TellAnalytics()
    {
        if (_stage.Services.Find<IEventRecord>() is { } record)
            record.Group = IsTargetPlayer() ? GetGroups() : "";
    }

    private void Receive(RemoteFetch fetch)
    {
        switch (fetch.Status)
        {
            case RemoteFetchStatus.Success:
                DebugUtil.Log($"Remote data loaded and ready (last fetch time {fetch.Time}).");
                HasNewRemoteData = true;
                _groupId = GetGroups();
                TellAnalytics();
                if (FindRemote(LikelyPayerKey).ToBool())
                    Manager<SDK>.Instance.FirebasePlugin?.TrackEvent("prediction_payer");
                ReadThresholds();
                DataReceived?.Invoke();
                break;
            case RemoteFetchStatus.Throttled:
                _stage.Log.Warn($"Fetch throttled until {fetch.Time}");
                break;
            case RemoteFetchStatus.Pending:
                DebugUtil.Log("Latest Fetch call still pending.");
                break;
            default:
                _stage.Log.Warn(fetch.Reason.Length == 0 ? "Fetch failed for unknown reason" : $"Fetch failed for other reason : {fetch.Reason}");
                break;
        }
    }

    /// <summary>Countries that are not in the new values keep theirs.</summary>
    private void ReadThresholds()
    {
        foreach (var (country, platforms) in ReadRemote(ThresholdsKey, TableSetJson.Default.DictionaryStringDictionaryStringTaichiAC25Config) ?? [])
            _thresholds[country] = platforms;
    }

    private string FindRemote(string key) => _remote is { IsReady: true } ? _remote.GetText(key) : "";

    private T? ReadRemote<T>(string key, JsonTypeInfo<T> type, Func<T, IEnumerable<TableFault>>? check = null)
        where T : class
    {
        var text = FindRemote(key);
        if (text.Length == 0)
            return null;
        try
        {
            var table = JsonSerializer.Deserialize(text, type);
            var fault = table is null ? null : check?.Invoke(table).FirstOrDefault();
            if (fault is null)
                return table;
            _stage.Log.Error($"The remote table '{key}' is not used: {fault}");
        }
        catch (JsonException error)
        {
            _stage.Log.Error($"The remote table '{key}' is not used: {error.Message}");
        }
        return null;
    }
}
