using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Common;

/// <summary>On how many days the player was there.</summary>
[SaveRecord]
public sealed partial class StorageActiveData
{
    public partial ulong LastActiveTime { get; set; } // s
    public partial uint TotalActiveDays { get; set; }
    public partial uint ContinuousActiveDays { get; set; }
    public partial ulong ActiveRevenueUSDCents { get; set; } // verified payments
}
