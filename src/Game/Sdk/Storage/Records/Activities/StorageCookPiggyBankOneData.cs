using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>One piggy bank.</summary>
[SaveRecord]
public sealed partial class StorageCookPiggyBankOneData
{
    public partial bool CliamRewardData { get; set; } // unused
    public partial int DiamondData { get; set; } // gems saved
    public partial int LastDiamondData { get; set; } // gems that the button showed last
    public partial bool OldManOpenState { get; set; } // the old man's dialog was shown
    public partial long EndTimestamp { get; set; } // ms
    public partial bool CallOldMan { get; set; } // unused
}
