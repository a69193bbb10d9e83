using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>Kitchen upgrades and level results of all restaurants.</summary>
[SaveRecord]
public sealed partial class StorageCookUpgrade
{
    public partial StorageDictionary<string, StorageCookUpgradeData> MapUpgradeData { get; } // by map id
    public partial StorageList<int> MapUnlockOrder { get; } // map ids in the order of unlocking
}
