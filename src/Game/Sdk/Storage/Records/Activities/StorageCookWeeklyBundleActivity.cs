using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The weekly bundle.</summary>
[SaveRecord]
public sealed partial class StorageCookWeeklyBundleActivity
{
    public partial long BoughtTime { get; set; } // ms; 0 when it was not bought
    public partial byte ReceiveState { get; set; } // bit 1 to 7 for the reward of each day
}
