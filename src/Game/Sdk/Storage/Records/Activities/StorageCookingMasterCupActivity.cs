using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The master cup.</summary>
[SaveRecord]
public sealed partial class StorageCookingMasterCupActivity
{
    public partial int LevelIndex { get; set; } // five levels make a stage
    public partial int ReceivedCnt { get; set; } // rewards of stages received
}
