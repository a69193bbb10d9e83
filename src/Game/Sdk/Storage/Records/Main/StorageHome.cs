using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>The home and the Food Street with their rooms.</summary>
[SaveRecord]
public sealed partial class StorageHome
{
    public partial int CurrentChapter { get; set; }
    public partial int FsCurrentChapter { get; set; }
    public partial int CurrentRoom { get; set; }
    public partial int FsCurrentRoom { get; set; }
    public partial StorageDictionary<int, StorageRoom> Rooms { get; } // by room id
    public partial StorageDictionary<int, StorageNodeItem> Nodes { get; } // by node id
    [ForcesSave] public partial string? FsOwnedRooms { get; set; } // room ids in the order gained, joined by "#"
    [ForcesSave] public partial ulong LastFsOpenTime { get; set; } // ms, of older saves; moved to FsOpenTimeData once
    [ForcesSave] public partial StorageDictionary<string, ulong> FsOpenTimeData { get; } // ms, by chapter id
    [ForcesSave] public partial StorageDictionary<string, ulong> FsPromisedTimeData { get; } // ms for which it opened, by chapter id
    [ForcesSave] public partial int FsPackBuyCount { get; set; }
    [ForcesSave] public partial StorageDictionary<string, int> FsOpenCountData { get; } // times opened, by map id
    public partial StorageList<int> PlanBRoomArray { get; } // rooms that start from their other first node
    [SavedAs("_isSettedNewData")] public partial bool IsSettedNewData { get; set; } // old node states were brought up to date
}
