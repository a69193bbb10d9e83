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

    public abstract string Guid { get; }

    /// <summary>Older configurations are of no use to the module.</summary>
    public abstract int VersionMin { get; }

    /// <summary>The group to which the save holds the player, or null.</summary>
    public StorageConfigHub? Pinned
    {
        get
        {
            if (Pins.GetValueOrDefault(Guid) is not { } pin)
                return null;
            if (pin.VersionAndroid < VersionMin)
                ClearCache($"version out of date, remove it.(v{pin.VersionAndroid} < v{VersionMin})");
            else if (pin.Duration >= 1 && pin.CreateTime + pin.Duration < Clock.DeviceNow)
                ClearCache("version out of time, remove it.");
            else
                return pin;
            return null;
        }
    }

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

    public void Init()
    {
        if (!_hub.IsRegistered(this))
            _hub.Register(this);
        if (Pinned is { } pin && !_hub.CacheExist(Guid, pin.UserGroup) && !HasGroup(pin.UserGroup))
            ClearCache($"the group({pin.UserGroup}) is not available, remove it.");
    }

    public void Release() => _hub.Unregister(this);

    /// <summary>Whether the server has put the player into another group than the one in use.</summary>
    public bool IsGroupIdChanged() =>
        Pinned is { UserGroup: >= 0 } pin
        && _hub.GetGroupIdSpecified(Guid) is >= 0 and var specified
        && specified != pin.UserGroup;

    /// <summary>Holds the player to a group for some milliseconds; below 0 for good.</summary>
    protected void ProcessCache(CacheOperate operation, long duration)
    {
        if (operation == CacheOperate.None || (operation == CacheOperate.UseCache && (duration == 0 || Pinned is not null)))
            return;

        ClearCache("remove cache when update it manually.");
        if (duration == 0)
            return;
        var chosen = operation == CacheOperate.UseCache ? MetaData : _hub.GetMetaDataCached(Guid);
        chosen ??= new MetaData(VersionMin, VersionMin, 0);
        Pins[Guid] = new StorageConfigHub
        {
            Module = Guid,
            VersionIOS = chosen.VersionIOS,
            VersionAndroid = chosen.VersionAndroid,
            UserGroup = chosen.GroupId,
            CreateTime = Clock.DeviceNow,
            Duration = duration,
        };
        if (operation == CacheOperate.UpdateCache)
            _hub.LoadConfig(Guid);
    }

    /// <summary>Lets the player go from the group.</summary>
    private void ClearCache(string reason)
    {
        if (Pins.Remove(Guid))
            ConfigHubUtil.L($"remove cacheL2:[{Guid}] - {reason}");
    }
}
