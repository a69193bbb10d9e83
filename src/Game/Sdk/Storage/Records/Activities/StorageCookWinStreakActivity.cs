using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The win streak.</summary>
[SaveRecord]
public sealed partial class StorageCookWinStreakActivity : IStreakRecord
{
    public partial uint WinLevelContinuousAmount { get; set; } // levels won in a row
    public partial bool HasPlayed { get; set; } // a level was won in it, whatever has become of the streak
}
