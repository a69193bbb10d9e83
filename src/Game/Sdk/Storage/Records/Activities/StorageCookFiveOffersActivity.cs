namespace Quillo.Game.Sdk.Storage;

/// <summary>The five offers.</summary>
[SaveRecord]
public sealed partial class StorageCookFiveOffersActivity
{
    [ForcesSave] public partial StorageDictionary<int, int> BoughtState { get; } // times bought, by offer id
}
