using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Color;

/// <summary>The free home of the colouring mode.</summary>
[SaveRecord]
public sealed partial class StorageHomeFreeData
{
    [ForcesSave] public partial int CurrentStage { get; set; } // unused
    [ForcesSave] public partial int IsGetFreeEnergy { get; set; } // unused
}
