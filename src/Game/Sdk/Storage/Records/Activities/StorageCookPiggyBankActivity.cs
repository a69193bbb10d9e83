using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The piggy banks of one event.</summary>
[SaveRecord]
public sealed partial class StorageCookPiggyBankActivity
{
    public partial string NowDataId { get; set; } = ""; // the running bank; empty when there is none
    public partial bool IsOpenFirstOldMan { get; set; } // the old man's first dialog was shown
    public partial StorageDictionary<string, bool> OpenState { get; } // banks whose condition was met
    public partial StorageDictionary<string, StorageCookPiggyBankOneData> AllPiggyBankData { get; } // by bank id
    public partial bool IsFinishAll { get; set; } // all done, or the event is over
}
