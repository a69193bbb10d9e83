using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>One reward of the gallery.</summary>
[SaveRecord]
public sealed partial class StorageGalleryReward
{
    [ForcesSave] public partial int RewardId { get; set; }
    [ForcesSave] public partial int Target { get; set; } // 0 while it is to be claimed
}
