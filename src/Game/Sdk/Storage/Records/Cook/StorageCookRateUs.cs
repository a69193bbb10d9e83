using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>The prompt to rate the game.</summary>
[SaveRecord]
public sealed partial class StorageCookRateUs
{
    public partial bool Finished { get; set; } // answered; never shown again
    public partial long LastPopUpTime { get; set; } // ms; 0 for never
    public partial int PopTimesiOS { get; set; } // unused
    public partial long LastPopiOSTime { get; set; } // unused
}
