using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>What the analytics have been told.</summary>
[SaveRecord]
public sealed partial class StorageBI
{
    [ForcesSave] public partial StorageDictionary<string, int> FinishedBI { get; } // unused
    [ForcesSave] public partial StorageDictionary<string, int> EnterRoomCountAfterFinished { get; } // by room id
    [ForcesSave] public partial StorageDictionary<string, int> ChangeNodeCountAfterFinished { get; } // by node id
}
