using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>What came of one level.</summary>
[SaveRecord]
public sealed partial class StorageCookLevelResult
{
    public partial bool Success { get; set; } // passed at least once
    public partial int Score { get; set; } // unused
    public partial int BonusDiamond { get; set; } // unused
    public partial bool FragmentCollected { get; set; } // unused
    public partial int FailedCount { get; set; } // since it was last passed
}
