using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>The sales of one item of the shop.</summary>
[SaveRecord]
public sealed partial class StorageStoreSale
{
    public partial StorageDictionary<string, StorageStoreSaleItem> BuyInfo { get; } // by the id of the sale
}
