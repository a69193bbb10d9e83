using Quillo.Engine;
using Quillo.Game.Sdk.Storage;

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
            var isOver = pin.Duration >= 1 && pin.CreateTime + pin.Duration < _stage.Time.UtcMilliseconds;
            if (pin.VersionAndroid >= VersionMin && !isOver)
                return pin;
            Pins.Remove(Guid);
            return null;
        }
    }

    private static StorageDictionary<string, StorageConfigHub> Pins =>
        Manager<StorageManager>.Instance.GetStorage<StorageCommon>().ConfigHub;

    /// <summary>Takes a configuration, or none when there is none yet.</summary>
    public abstract void InitConfig(MetaData? metaData, string? json);

    /// <summary>Whether the module knows a group without the server's help.</summary>
    public abstract bool HasGroup(int groupId);

    public void Init()
    {
        if (!_hub.IsRegistered(this))
            _hub.Register(this);
        if (Pinned is { } pin && !_hub.CacheExist(Guid, pin.UserGroup) && !HasGroup(pin.UserGroup))
            Pins.Remove(Guid);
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

        Pins.Remove(Guid);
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
            CreateTime = _stage.Time.UtcMilliseconds,
            Duration = duration,
        };
        if (operation == CacheOperate.UpdateCache)
            _hub.LoadConfig(Guid);
    }
}
