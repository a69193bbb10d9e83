using System.Globalization;
using System.Text.Json;
using Quillo.Game.Offers.PaymentGroups;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>Knows all banks, and which of them the player gets one after the other.</summary>
public sealed class PiggyBankActivityConfigManager
{
    private IReadOnlyList<UserGroupConfig> _groups = [];
    private IReadOnlyList<PiggyListConfig> _links = [];
    private IReadOnlyList<PiggyBankActivityConfig>? _chain;

    public IReadOnlyList<PiggyBankActivityConfig> All { get; private set; } = [];

    /// <summary>Reads the event's table.</summary>
    public void InitConfigs(string json)
    {
        var tables = JsonSerializer.Deserialize(json, PiggyBankJson.Default.PiggyBankTables)!;
        _groups = tables.UserGroup ?? _groups;
        _links = tables.PiggyList ?? _links;
        All = tables.ActivityConfig;
        ResetUserGroup();
    }

    /// <summary>The save is another one now, and with it perhaps the player's group.</summary>
    public void ResetUserGroup() => _chain = null;

    /// <summary>The player's banks, linked one behind the other. Without a chain for the player, all banks.</summary>
    /// <param name="round">Of the event; the chain does not change in it.</param>
    public IReadOnlyList<PiggyBankActivityConfig> GetChain(string round) => _chain ??= BuildChain(round);

    /// <summary>The ids in the order in which the player gets them: they are sorted as texts, 10 before 2.</summary>
    /// <param name="round">Of the event.</param>
    public IEnumerable<string> GetIds(string round) => GetChain(round).Select(static bank => bank.Id).Order(StringComparer.Ordinal);

    /// <summary>The first bank with this id.</summary>
    public PiggyBankActivityConfig? Find(string id)
    {
        // The home asks every second, so this makes nothing anew.
        for (var i = 0; i < All.Count; i++)
        {
            if (All[i].Id == id)
                return All[i];
        }

        return null;
    }

    private IReadOnlyList<PiggyBankActivityConfig> BuildChain(string round)
    {
        if (_links.Count == 0 || ChooseGroup(round) is not { } group || FindLink(group.PiggyListId) is not { } link)
            return All;

        // A chain that leads back ends there.
        var seen = new HashSet<int>();
        var chain = new List<PiggyBankActivityConfig>();
        for (var next = link; next is not null && seen.Add(next.Id); next = FindLink(next.NextPiggyId))
        {
            if (Find(next.PiggyConfigId.ToString(CultureInfo.InvariantCulture)) is { } bank && !chain.Contains(bank))
                chain.Add(bank);
        }

        return chain;
    }

    /// <summary>The choice holds for the whole round: what is offered does not change when the player pays.</summary>
    private UserGroupConfig? ChooseGroup(string round)
    {
        var chosen = Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.ActivityPiggyBankUserGroup;
        var group = SaleUserGroups.Find(_groups, chosen.TryGetValue(round, out var id) ? id : null);
        if (group is not null)
            chosen[round] = group.Id;
        return group;
    }

    private PiggyListConfig? FindLink(int id) => _links.FirstOrDefault(link => link.Id == id);
}
