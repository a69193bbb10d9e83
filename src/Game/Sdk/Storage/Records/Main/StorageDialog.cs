using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>Stories.</summary>
[SaveRecord]
public sealed partial class StorageDialog
{
    [ForcesSave] public partial StorageDictionary<string, int> FinishedDialog { get; } // story id by itself as text
}
