using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The harvest festival.</summary>
[SaveRecord]
public sealed partial class StorageCookThanksGivingActivity
{
    public partial StorageDictionary<int, bool> ClaimedStage { get; } // by stage id
    public partial bool ClaimedFinalReward { get; set; } // all stages were claimed
    public partial bool OpenedWindow { get; set; } // unused
    public partial int Leaves { get; set; } // held; the event's money
}
