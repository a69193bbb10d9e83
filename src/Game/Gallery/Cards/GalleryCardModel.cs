/*
 * Keeps an index of the owned cards, so that pages and puzzles can be looked up without going
 * through the save. Init builds it from the saved ids, and GalleryModelManager.SaveCard then adds
 * each new card.
 */
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Gallery.Cards;

/// <summary>The player's cards by their place in the album.</summary>
public sealed class GalleryCardModel
{
    private GalleryMapping<CardConfig> _owned = new();

    /// <summary>Reads the save anew.</summary>
    public void Init()
    {
        // Starts from an empty mapping, so that reading the save again doesn't enter cards twice.
        _owned = new GalleryMapping<CardConfig>();
        foreach (var cardId in Manager<StorageManager>.Instance.GetStorage<StorageCook>().Gallery.CardsDict.Keys)
            OnAddCard4Restaurant(cardId);
    }

    public void OnAddCard4Restaurant(int cardId) => _owned.Add(Manager<GalleryConfigManager>.Instance.GetCardConfig(cardId));

    public IReadOnlyList<CardConfig>? GetCardConfigs(GalleryType galleryType, int mapRoom, GalleryCardType cardType) =>
        _owned.GetConfigList(galleryType, mapRoom, cardType);

    public IReadOnlyList<CardConfig> GetPuzzleConfigList(int puzzleType) => _owned.GetPuzzleConfigList(puzzleType);
}
