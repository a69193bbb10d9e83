using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The collection ranking against simulated rivals.</summary>
[SaveRecord]
public sealed partial class StorageCookCollectionRankActivity
{
    public partial int ClamedStage { get; set; } // stages claimed
    public partial int CollectionNumber { get; set; } // collected in the event
    public partial int TaskCollectionNumber { get; set; } // collected for the current stage
    public partial bool ClameRankReward { get; set; } // claimed
    public partial StorageDictionary<string, StorageCookCollectionRankActivityRobot> Robots { get; } // by user id
    public partial bool ShowedEndTip { get; set; } // the player knows that it is over
}
