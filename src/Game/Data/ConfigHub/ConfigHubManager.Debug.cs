namespace Quillo.Game.Data.ConfigHub;

/// <content>
/// What developers see of the hub. Modules are named by their number in the list; for one that is not in it, all are told or
/// cleared.
/// </content>
public sealed partial class ConfigHubManager
{
    /// <summary>Asks the server for all configurations.</summary>
    public string DebugCacheGetRemote()
    {
        CheckRemoteConfig();
        return "ok";
    }

    /// <summary>The modules with the groups that they use.</summary>
    public string DebugGroupList() => ListModules(static module => $":{module.MetaData}");

    /// <summary>The modules, and whether this device keeps configurations for them.</summary>
    public string DebugCacheL1List(bool hasStatus = true) =>
        ListModules(module => !hasStatus ? "" : FindCache(module.Guid) is null ? ":null" : ":cached");

    /// <summary>What this device keeps for a module.</summary>
    public string DebugCacheL1Get(int index)
    {
        if (FindModule(index) is not { } module)
            return DebugCacheL1List();
        if (FindCache(module.Guid) is not { } cache)
            return $"[{module.Guid}] - null";
        var text = cache.ToString(hasJson: true);
        ConfigHubUtil.L(text);
        return ConfigHubUtil.DebugString(text);
    }

    public string DebugCacheL1Clear(int index)
    {
        if (FindModule(index) is not { } module)
            return DebugCacheL1ClearAll();
        Forget(module.Guid, $"debug clear {index}");
        return $"[{module.Guid}] cleared!";
    }

    public string DebugCacheL1ClearAll()
    {
        foreach (var guid in _modules.Keys)
            Forget(guid, "debug clear all");
        return "L1 all cleared";
    }

    /// <summary>To which group of a module the save holds the player.</summary>
    public string DebugCacheL2Get(int index) => FindModule(index)?.GetCacheString() ?? DebugCacheL1List(hasStatus: false);

    public string DebugCacheL2Clear(int index) =>
        FindModule(index)?.DebugCacheClear() ?? string.Concat(_modules.Values.Select(static module => module.DebugCacheClear() + "\n"));

    private ConfigManagerBase? FindModule(int index) => index >= 0 && index < _modules.Count ? _modules.GetAt(index).Value : null;

    private string ListModules(Func<ConfigManagerBase, string> tell) =>
        "Modules:\n" + string.Concat(_modules.Values.Select((module, index) => $"{index} - [{module.Guid}]{tell(module)}\n"));
}
