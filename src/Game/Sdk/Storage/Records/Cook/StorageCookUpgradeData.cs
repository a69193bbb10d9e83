using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>Upgrades and level results of one restaurant.</summary>
[SaveRecord]
public sealed partial class StorageCookUpgradeData
{
    public partial int Mapid { get; set; } // unused
    public partial StorageDictionary<string, int> UpgradeLevels { get; } // by the id of a cooker or a food
    public partial StorageDictionary<string, bool> NewUpgradeIntroduce { get; } // items that were introduced to the player
    public partial StorageDictionary<string, int> UpgradingLevels { get; } // unused
    public partial StorageDictionary<string, StorageCookLevelResult> LevelResults { get; } // by level id
    public partial StorageDictionary<string, int> LevelEnterTime { get; } // times entered, by level id
    public partial StorageDictionary<string, int> FoodCount { get; } // unused
    public partial bool Usable { get; set; } // unused
    public partial StorageDictionary<string, bool> FoodGuide { get; } // unused
    public partial StorageDictionary<string, int> CookerExps { get; } // experience, by cooker id
}
