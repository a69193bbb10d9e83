using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>Guides in the home.</summary>
[SaveRecord]
public sealed partial class StorageGuide
{
    [ForcesSave] public partial StorageDictionary<string, int> GuideFinished { get; } // guide id by itself as text
}
