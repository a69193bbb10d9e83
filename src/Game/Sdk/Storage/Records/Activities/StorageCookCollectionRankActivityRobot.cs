using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>A simulated rival.</summary>
[SaveRecord]
public sealed partial class StorageCookCollectionRankActivityRobot
{
    public partial int UserId { get; set; }
    public partial int BehaviorId { get; set; } // how it scores
    public partial long LastAddScoreTimeStamp { get; set; } // ms, up to which it has scored
    public partial int AddScoreOneDay { get; set; } // scored on the current day
    public partial int Score { get; set; }
}
