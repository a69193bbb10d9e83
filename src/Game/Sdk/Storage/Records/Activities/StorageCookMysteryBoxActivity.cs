using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The mystery box.</summary>
[SaveRecord]
public sealed partial class StorageCookMysteryBoxActivity : IStreakRecord
{
    public partial uint WinLevelContinuousAmount { get; set; } // levels won in a row
    public partial bool HasPlayed { get; set; } // a level was won in it, whatever has become of the streak
    public partial int ActivedBoostId { get; set; } // the boost it grants now
}
