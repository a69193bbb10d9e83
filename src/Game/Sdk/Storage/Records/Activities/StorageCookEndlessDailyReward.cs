using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>One day of the endless mode.</summary>
[SaveRecord]
public sealed partial class StorageCookEndlessDailyReward
{
    public partial StorageDictionary<string, bool> DailyRewardClaim { get; } // claimed: "dailyReward1" and so on
}
