using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The candy collection.</summary>
[SaveRecord]
public sealed partial class StorageCookHalloweenCandyActivity
{
    public partial StorageDictionary<string, bool> ClaimedStage { get; } // by stage index
    public partial bool ClaimedFinalReward { get; set; }
    public partial bool OpenedWindow { get; set; } // its window has been open once
    public partial int CandyCount { get; set; }
}
