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
    public partial StorageDictionary<int, bool> Cards { get; } // those that this festival has brought, by their numbers
    public partial bool CountsCards { get; set; } // false for festivals that began when only the album counted
}
