using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>One item of the shop in one sale.</summary>
[SaveRecord]
public sealed partial class StorageStoreSaleItem
{
    public partial int BuyCount { get; set; }
    public partial bool IsClaimCard { get; set; } // its coupon was claimed
    public partial bool IsIgnoreOpenType { get; set; } // open from now on, whatever its condition
    public partial int SpinRewardId { get; set; } // drawn and not yet given; 0 for none
    public partial string? Plan { get; set; } // the sale as the server has told of it, in base 64, until it owes nothing any more
}
