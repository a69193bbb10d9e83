using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Data.ConfigHub;

/// <summary>
/// A configuration of one feature that the server chooses for the player's group. The save may hold the player to a
/// group for a while, so that a running event does not change under their hands.
/// </summary>
public abstract class ConfigManagerBase
{
    private readonly ConfigHubManager _hub = Manager<ConfigHubManager>.Instance;
    private readonly Stage _stage = Stage.Current;

    /// <summary>What the module uses now.</summary>
    public MetaData? MetaData { get; protected set; }

    /// <summary>That came from the server.</summary>
    public bool IsRemote { get; protected set; }

    /// <summary>The module is ready to be asked.</summary>
    public bool IsLoaded { get; protected set; }

    public abstract string Guid { get; }

    /// <summary>Older configurations are of no use to the module on an iPhone.</summary>
    public abstract int VersionMinIOS { get; }

    /// <summary>Older configurations are of no use to the module anywhere else.</summary>
    public abstract int VersionMinAndroid { get; }

    private static StorageDictionary<string, StorageConfigHub> Pins =>
        Manager<StorageManager>.Instance.GetStorage<StorageCommon>().ConfigHub;

    /// <summary>The tables that a configuration of the module holds.</summary>
    public abstract IReadOnlyList<string> SubModules { get; }

    /// <summary>Whether a configuration has all that the module needs.</summary>
    public abstract bool CheckTable(JsonElement table);

    /// <summary>The rows of a table, and whether the player stays with them.</summary>
    /// <param name="operation">Whether the module stays with the group in use.</param>
    /// <param name="duration">For how many milliseconds; below 0 for good.</param>
    public abstract IReadOnlyList<T> GetConfig<T>(CacheOperate operation = CacheOperate.None, long duration = 0);

    /// <summary>Takes a configuration, or none when there is none yet.</summary>
    public abstract void InitConfig(MetaData? metaData, string? json);

    /// <summary>Whether the module knows a group without the server's help.</summary>
    public abstract bool HasGroup(int groupId);

    /// <summary>What the module uses as long as nobody knows better.</summary>
    public virtual MetaData GetMetaDataDefault() => new(VersionMinIOS, VersionMinAndroid, ConfigHubUtil.DefaultGroupId);

    public void Init()
    {
        if (!_hub.IsRegistered(this))
            _hub.Register(this);
        if (GetCache() is { } pin && !_hub.CacheExist(Guid, pin.UserGroup) && !HasGroup(pin.UserGroup))
            ClearCache($"the group({pin.UserGroup}) is not available, remove it.");
    }

    public void Release()
    {
        if (_hub.IsRegistered(this))
            _hub.Unregister(this);
    }

    /// <summary>The group to which the save holds the player, or -1.</summary>
    public int GetCacheGroupId(bool log = false) => GetCache(log)?.UserGroup ?? -1;

    /// <summary>What the save knows of that group, or null.</summary>
    public MetaData? GetMetaDataCached() => GetCache() is { } pin ? MetaDataOf(pin) : null;

    /// <summary>Since when the player is held to it, or -1.</summary>
    public long GetCacheCreateTime() => GetCache()?.CreateTime ?? -1;

    /// <summary>Whether the server has put the player into another group than the one in use.</summary>
    public bool IsGroupIdChanged(bool log = false)
    {
        var (cached, remote) = (GetCacheGroupId(), _hub.GetGroupIdSpecified(Guid));
        if (cached < 0 || remote < 0)
            return false;
        if (log)
            ConfigHubUtil.L($"IsGroupIdChanged:groupIdCached({cached})/groupIdRemote({remote})");
        return cached != remote;
    }

    /// <summary>What the module uses, in a line for developers.</summary>
    public string GetModuleString() => GetModuleInfoString(MetaData ?? GetMetaDataDefault());

    /// <summary>To what the save holds the player, and how many milliseconds past its end: below 0 for as long as it holds.</summary>
    public string GetCacheString() => GetCache() is { } pin ? Describe(pin) : "cache:[null]";

    /// <summary>Lets the player go from the group, and tells what has become of it.</summary>
    public string DebugCacheClear() => ClearCache("from debug");

    /// <summary>Holds the player to a group for some milliseconds; below 0 for good.</summary>
    protected void ProcessCache(CacheOperate op, long duration)
    {
        switch (op)
        {
            case CacheOperate.None:
                break;
            case CacheOperate.UseCache:
                if (duration != 0 && GetCache() is null)
                    Pin(MetaData, duration);
                break;
            case CacheOperate.UpdateCache:
                ClearCache("remove cache when update it manually.");
                if (duration == 0)
                    break;
                Pin(_hub.GetMetaDataCached(Guid), duration);
                _hub.LoadConfig(Guid);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(op), op, null);
        }
    }

    private static MetaData MetaDataOf(StorageConfigHub pin) => new(pin.VersionIOS, pin.VersionAndroid, pin.UserGroup);

    /// <summary>The group to which the save holds the player, or null.</summary>
    private StorageConfigHub? GetCache(bool log = false)
    {
        if (Pins.GetValueOrDefault(Guid) is not { } pin)
            return null;
        if (pin.VersionAndroid < VersionMinAndroid)
        {
            ClearCache($"version out of date, remove it.(v{pin.VersionAndroid} < v{VersionMinAndroid})");
            return null;
        }

        if (pin.Duration >= 1 && pin.CreateTime + pin.Duration < Clock.DeviceNow)
        {
            ClearCache("version out of time, remove it.");
            return null;
        }

        if (log)
            ConfigHubUtil.L("load cacheL2:" + Describe(pin));
        return pin;
    }

    private void Pin(MetaData? chosen, long duration)
    {
        chosen ??= GetMetaDataDefault();
        var pin = new StorageConfigHub
        {
            Module = Guid,
            VersionIOS = chosen.VersionIOS,
            VersionAndroid = chosen.VersionAndroid,
            UserGroup = chosen.GroupId,
            CreateTime = Clock.DeviceNow,
            Duration = duration,
        };
        Pins[Guid] = pin;
        ConfigHubUtil.L("save cacheL2:" + Describe(pin));
    }

    /// <summary>Lets the player go from the group.</summary>
    private string ClearCache(string reason)
    {
        if (!Pins.Remove(Guid))
            return $"the cacheL2 of {Guid} is not exist";
        var done = $"remove cacheL2:[{Guid}] - {reason}";
        ConfigHubUtil.L(done);
        return done;
    }

    private string Describe(StorageConfigHub pin)
    {
        var left = pin.Duration < 1 ? "permanent" : $"{Clock.DeviceNow - pin.CreateTime - pin.Duration}";
        return "cache:" + GetModuleInfoString(MetaDataOf(pin), $" left<{left}>");
    }

    private string GetModuleInfoString(MetaData used, string left = "") =>
        $"[{Guid} - version<i({used.VersionIOS})/a({used.VersionAndroid})> "
        + $"group<current({MetaData?.GroupId ?? ConfigHubUtil.DefaultGroupId})/remote({_hub.GetGroupIdSpecified(Guid)})/cache({Pins.GetValueOrDefault(Guid)?.UserGroup ?? -1})>{left}]";
}
