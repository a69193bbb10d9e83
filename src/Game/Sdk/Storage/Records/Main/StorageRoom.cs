using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>One opened room.</summary>
[SaveRecord]
public sealed partial class StorageRoom
{
    public partial int Id { get; set; }
    public partial bool IsCleaned { get; set; } // or there was nothing to clean
    public partial bool IsFinished { get; set; }
    public partial bool IsRewarded { get; set; } // the reward for finishing it was given
    public partial bool IsAutoBluePrint { get; set; } // the blueprint opened by itself once
    public partial bool IsAutoWatch { get; set; } // the show of the finished room was watched
}
