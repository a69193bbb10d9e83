using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>A round of an event as the server has told of it. With it, what the player has earned can be paid at any later time.</summary>
[SaveRecord]
public sealed partial class StorageCookEventRound
{
    public partial string? Type { get; set; } // the kind of event, as the server calls it
    public partial string? SubType { get; set; }
    public partial ulong StartTime { get; set; } // ms of the server, like the other times
    public partial ulong EndTime { get; set; }
    public partial ulong RewardEndTime { get; set; }
    public partial string? Config { get; set; } // its table
}
