using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The endless mode.</summary>
[SaveRecord]
public sealed partial class StorageCookEndlessActivity
{
    public partial StorageDictionary<string, StorageCookEndlessDailyReward> RewardClaimDetail { get; } // by day of the event
    public partial StorageDictionary<string, int> MaxScoreDetail { get; } // best score, by day of the event
    public partial long LastEnterTime { get; set; } // unused
    public partial int FreeGameCount { get; set; } // free games left
    public partial long LastAddFreeTimestamp { get; set; } // ms
    public partial long LastOldManTimestamp { get; set; } // ms, when the old man last spoke
    public partial int OldManCount { get; set; } // his dialogs seen to the end
    public partial bool IsGetFinalReward { get; set; } // claimed
    public partial int RankDataCache { get; set; } // 9999 without a place; 0 before the first ranking
}
