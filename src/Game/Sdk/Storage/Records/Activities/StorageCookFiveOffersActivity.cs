using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The five offers.</summary>
[SaveRecord]
public sealed partial class StorageCookFiveOffersActivity
{
    [ForcesSave] public partial StorageDictionary<int, int> BoughtState { get; } // times bought, by offer id
}
