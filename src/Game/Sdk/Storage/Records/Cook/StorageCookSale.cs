using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>One sale bundle.</summary>
[SaveRecord]
public sealed partial class StorageCookSale
{
    [ForcesSave] public partial int BuyCount { get; set; }
    public partial long LastPopTime { get; set; } // ms
    public partial bool IsIgnoreOpenType { get; set; } // open from now on, whatever its condition
}
