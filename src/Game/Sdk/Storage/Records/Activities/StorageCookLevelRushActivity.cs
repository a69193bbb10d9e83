using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The level rush.</summary>
[SaveRecord]
public sealed partial class StorageCookLevelRushActivity
{
    public partial int LevelRushConfigId { get; set; } // the running rush; 0 or below when there is none
    public partial long LevelRushActiveTime { get; set; } // ms of the server, at its start
    public partial int Stars { get; set; } // collected in the running rush
    public partial bool Claimed { get; set; }
    public partial bool PopedFailed { get; set; } // the player knows that it failed
    public partial int Round { get; set; } // rushes started
    public partial bool IsClockWaiting { get; set; } // nobody has told of the running rush yet, nor was a level won in it; false in older saves, whose clocks all run
    public partial bool IsKnown { get; set; } // the player has read of the running rush
}
