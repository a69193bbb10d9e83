using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Color;

/// <summary>The colouring mode, and small values of any feature.</summary>
[SaveRecord]
public sealed partial class StorageColor
{
    public partial StorageAdData StorageAdData { get; }
    public partial StorageCatData StorageCatData { get; }
    public partial StorageHomeFreeData StorageHomeFreeData { get; }
    [ForcesSave] public partial int ColorLevel { get; set; }
    [ForcesSave] public partial StorageList<int> Items { get; } // unused
    [ForcesSave] public partial StorageList<int> Fte { get; } // unused
    [ForcesSave] public partial StorageDictionary<string, string> RewardLastShowDay { get; } // unused
    [ForcesSave] public partial StorageDictionary<string, int> RewardTodayCounter { get; } // unused
    [ForcesSave] public partial StorageList<int> ClaimedChapter { get; } // unused
    [ForcesSave] public partial StorageDictionary<string, int> LevelEnterTime { get; } // unused
    [ForcesSave] public partial bool IsShowRedPoint { get; set; } // unused
    [ForcesSave] public partial StorageDictionary<string, string> Extension { get; } // flags and small values of all features
    [ForcesSave] public partial bool IsShowHintGuide { get; set; } // unused
    [ForcesSave] public partial bool IsShowBrushGuide { get; set; } // unused
    [ForcesSave] public partial bool IsShowBucketGuide { get; set; } // unused
}
