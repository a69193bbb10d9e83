using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The food festival.</summary>
[SaveRecord]
public sealed partial class StorageCookFoodFestivalActivity
{
    [ForcesSave] public partial StorageDictionary<int, int> BoughtState { get; } // times bought, by offer id
}
