using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The challenge in which no guest may be lost.</summary>
[SaveRecord]
public sealed partial class StorageCookNoDieChallengeActivity
{
    public partial StorageDictionary<string, bool> LevelResult { get; } // passed, by level id, in the order of play
    public partial StorageDictionary<string, bool> RewardResult { get; } // claimed: "milestone1Reward" and so on
    public partial long LastDisplayEntryWindowTime { get; set; } // unused
    [ForcesSave] public partial int Energy { get; set; } // tickets
    public partial long UnlimitEnergyEndUTCTimeInSeconds { get; set; } // end of unlimited tickets
    public partial long LastAddEnergyTime { get; set; } // ms, of the last refill; below 1 when none is due
}
