using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>One promoted app.</summary>
[SaveRecord]
public sealed partial class StorageCookPromotion
{
    public partial int WatchCount { get; set; } // times shown
    public partial long LastEnergyWatchTime { get; set; } // unused
    public partial long LastWatchTime { get; set; } // unused
}
