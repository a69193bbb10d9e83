/*
 * Keeps configurations by module and group, in memory and on the device, and hands each registered
 * module the one for its group. Modules register first; Init then loads what is kept and asks the
 * server. An answer passes through Receive to Store, which refuses empty or outdated
 * configurations, and what was stored reaches the module through LoadConfig and InitConfig. A
 * group pinned in the save goes before the one the server named, so an answer with the server's
 * choices is followed by a second request for pinned groups that are missing here.
 */
using System.Text.Json;
using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Data.ConfigHub;

/// <summary>
/// Fetches configurations for modules and keeps those of every group it has seen. No feature has such a module yet.
/// </summary>
public sealed partial class ConfigHubManager
{
    /// <summary>
    /// Used for deleting only; Utils reads and writes the same keys.
    /// </summary>
    private readonly PreferenceStore _preferences = Manager<PreferenceStore>.Instance;
    /// <summary>
    /// Keeps the order of registration, since the debug commands address modules by position;
    /// removing one shifts those after it.
    /// </summary>
    private readonly OrderedDictionary<string, ConfigManagerBase> _modules = [];
    /// <summary>
    /// Filled on demand by FindCache and by Store, so a missing entry does not mean that the device
    /// holds nothing.
    /// </summary>
    private readonly Dictionary<string, CacheModule> _cacheModules = [];

    /// <summary>Fetch all configurations at every login.</summary>
    public bool AutoSync { get; set; }

    public void Register(ConfigManagerBase module)
    {
        // The first module with a guid stays. Registering loads nothing; that waits for Init or
        // LoadConfig.
        if (!_modules.TryAdd(module.Guid, module))
            ConfigHubUtil.E($"register {module.Guid} to config hub repeated.");
    }

    public void Unregister(ConfigManagerBase module)
    {
        if (!_modules.Remove(module.Guid))
            ConfigHubUtil.L($"unregister {module.Guid} from config hub cannot be found.");
    }

    /// <summary>
    /// Compares guids, not instances.
    /// </summary>
    public bool IsRegistered(ConfigManagerBase module) => _modules.ContainsKey(module.Guid);

    public ConfigManagerBase? GetModule(string guid) => _modules.GetValueOrDefault(guid);

    /// <summary>Gives all modules what is known and asks the server for news.</summary>
    public void Init()
    {
        // What is kept goes first, so modules are initialised even if no answer comes. InitConfig
        // must not register or unregister modules, as that would break this enumeration.
        foreach (var module in _modules.Values)
            LoadConfig(module, log: true);
        CheckRemoteConfig();
    }

    public void OnLoginSuccess()
    {
        if (AutoSync)
            CheckRemoteConfig();
    }

    /// <summary>Asks the server for the configurations of all modules.</summary>
    public void CheckRemoteConfig() => Request(_modules.Keys, new Dictionary<string, int>(), areGroupsSpecified: true);

    /// <summary>Gives a module what is known for the group in which it is.</summary>
    public void LoadConfig(string guid)
    {
        if (GetModule(guid) is { } module)
            LoadConfig(module, log: true);
    }

    /// <summary>The group that each module uses, for analytics.</summary>
    public IReadOnlyDictionary<string, string> GetStatusInfo() =>
        _modules.Values.Where(module => module.MetaData is not null)
            .ToDictionary(module => module.Guid, module => $"{module.MetaData!.GroupId}");

    /// <summary>The group that the server named last, or -1.</summary>
    public int GetGroupIdSpecified(string guid) => FindCache(guid)?.GroupIdSpecified ?? -1;

    /// <summary>What is known of the group that the server named last.</summary>
    public MetaData? GetMetaDataCached(string guid) => GetModule(guid) is { } module ? FindGroup(module, -1)?.MetaData : null;

    /// <summary>
    /// Looks for an entry only; versions are compared in FindGroup.
    /// </summary>
    public bool CacheExist(string guid, int groupId) => FindCache(guid)?.Groups.ContainsKey(groupId) == true;

    private void LoadConfig(ConfigManagerBase module, bool log)
    {
        // Without a pin the id is -1, which FindGroup turns into the server's group. With a pin to
        // 3 and a server group of 5, only 3 is looked up, and the module gets nulls if it is not
        // kept.
        var group = FindGroup(module, module.GetCacheGroupId(log));
        if (log && group is not null)
            ConfigHubUtil.L($"load cacheL1:[{module.Guid}] - {group}");
        module.InitConfig(group?.MetaData, group?.JsonData);
    }

    /// <summary>Asks for the groups to which the save holds the player, but whose configurations this device lacks.</summary>
    private void FetchMissing()
    {
        var groups = new Dictionary<string, int>();
        foreach (var module in _modules.Values)
        {
            if (module.GetCacheGroupId() is >= 0 and var group && !CacheExist(module.Guid, group))
                groups[module.Guid] = group;
        }
        // Passing false keeps this answer from changing GroupIdSpecified and from starting another
        // FetchMissing, which could repeat endlessly for a group that the server does not send.
        Request(groups.Keys, groups, areGroupsSpecified: false);
    }

    private void Request(IReadOnlyCollection<string> guids, IReadOnlyDictionary<string, int> groups, bool areGroupsSpecified)
    {
        // With no modules or no source, nothing is sent and no event follows.
        if (guids.Count > 0)
            Stage.Current.Services.Find<IConfigHubSource>()?.Request(guids, groups, data => Receive(data, areGroupsSpecified));
    }

    private void Receive(ConfigHubData data, bool areGroupsSpecified)
    {
        foreach (var (guid, metaData) in data.MetaData)
        {
            // A module without json gets the empty text, which Store refuses, so it goes on with
            // what it has.
            if (GetModule(guid) is not { } module)
                ConfigHubUtil.E($"the {guid} is unregister when initial from server.");
            else if (Store(module, metaData, data.JsonData.GetValueOrDefault(guid, ""), areGroupsSpecified))
                LoadConfig(module, log: false);
        }
        // Sent once per answer, even if nothing was stored, and before missing groups are
        // requested.
        Manager<EventManager>.Instance.Trigger(new ConfigHubUpdatedEvent());
        if (areGroupsSpecified)
            FetchMissing();
    }

    private bool Store(ConfigManagerBase module, MetaData metaData, string json, bool isGroupSpecified)
    {
        // An equal version is accepted: with 7 kept for the group, 6 is refused and another 7
        // replaces it. With nothing kept, the comparison with null is false, so only the module's
        // minimum counts.
        var isOutdated = metaData.Version < module.VersionMinAndroid || FindGroup(module, metaData.GroupId)?.MetaData.Version > metaData.Version;
        if (json.Length == 0 || isOutdated)
            return false;

        var group = new CacheGroup(metaData, json);
        // Extends the existing cache, so that the module's other groups survive.
        var cache = FindCache(module.Guid) ?? new CacheModule { Guid = module.Guid };
        cache.Groups[metaData.GroupId] = group;
        // An answer for a pinned group says nothing about where the server puts the player now.
        if (isGroupSpecified)
            cache.GroupIdSpecified = metaData.GroupId;
        _cacheModules[module.Guid] = cache;
        // Writes all groups of the module at once, under the key from which FindCache reads.
        Utils.SaveToLocal(ConfigHubUtil.GetCacheModuleKey(module.Guid), JsonSerializer.Serialize(cache, CacheModuleJson.Default.CacheModule));
        ConfigHubUtil.L($"save cacheL1:[{module.Guid}] - groupIdSpecified:{cache.GroupIdSpecified}, group:{group.ToString(hasJson: true)}");
        return true;
    }

    /// <summary>What is kept for a group; below 0 for the group that the server named last.</summary>
    private CacheGroup? FindGroup(ConfigManagerBase module, int groupId)
    {
        if (FindCache(module.Guid) is not { } cache)
            return null;
        var group = cache.Groups.GetValueOrDefault(groupId < 0 ? cache.GroupIdSpecified : groupId);
        if (group is null || group.MetaData.Version >= module.VersionMinAndroid)
            return group;
        // One outdated group drops the whole module, other groups and GroupIdSpecified included.
        Forget(module.Guid, $"version out of date.(v{group.MetaData.Version} < v{module.VersionMinAndroid})");
        return null;
    }

    private CacheModule? FindCache(string guid)
    {
        if (_cacheModules.TryGetValue(guid, out var cache))
            return cache;
        // A miss is not remembered, so the next call reads the device again.
        if (Utils.ReadFromLocal(ConfigHubUtil.GetCacheModuleKey(guid)) is not { Length: > 0 } text)
            return null;
        try
        {
            return _cacheModules[guid] = JsonSerializer.Deserialize(text, CacheModuleJson.Default.CacheModule)!;
        }
        catch (JsonException failure)
        {
            // Deletes the unreadable text, so that later calls find nothing instead of failing on
            // it again.
            Forget(guid, failure.Message);
            return null;
        }
    }

    private void Forget(string guid, string reason)
    {
        // Both copies have to go, or FindCache would bring the entry back from the device. The pin
        // in the save and the configuration in use stay.
        _cacheModules.Remove(guid);
        _preferences.DeleteKey(ConfigHubUtil.GetCacheModuleKey(guid));
        ConfigHubUtil.L($"remove cacheL1:[{guid}] - {reason}");
    }
}
