using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>The card gallery.</summary>
[SaveRecord]
public sealed partial class StorageGallery
{
    [ForcesSave] public partial StorageDictionary<int, StorageGalleryCard> CardsDict { get; } // owned, by card id
    [ForcesSave] public partial int LottryCount { get; set; } // draws
    [ForcesSave] public partial StorageDictionary<int, StorageGalleryReward> RewardsDict { get; } // by reward id
    [ForcesSave] public partial StorageList<int> CardBagNewPlayer { get; } // packs for new players that were drawn
    public partial StorageList<int> PuzzleCompletedAnimations { get; } // puzzles whose last animation was seen
    [ForcesSave] public partial StorageDictionary<int, StorageGalleryCard> ActivityCardsDict { get; } // from seasonal events
}
