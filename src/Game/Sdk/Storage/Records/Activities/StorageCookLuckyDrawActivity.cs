using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The lucky draw.</summary>
[SaveRecord]
public sealed partial class StorageCookLuckyDrawActivity
{
    public partial int CurStage { get; set; } // stages completed
    public partial int LevelCnt { get; set; } // levels passed in the current stage
    public partial int DrawIndex { get; set; } // the slot drawn last
    public partial byte ReceiveState { get; set; } // a bit for every slot drawn
}

public sealed partial class StorageCookActivity
{
    public partial StorageDictionary<string, StorageCookLuckyDrawActivity> ActivityLuckyDrawActivity { get; }
}
