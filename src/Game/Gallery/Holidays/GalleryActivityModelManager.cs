using Quillo.Game.Events;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Gallery.Holidays;

/// <summary>The albums of seasonal events, and the player's cards in them.</summary>
public sealed class GalleryActivityModelManager
{
    /// <summary>Raised with the row of a card that the player did not have before.</summary>
    public const string NewCardEvent = "GALLERY_GET_NEW_ACTIVITY_CARD";

    public IReadOnlyList<GalleryActivityModel> Models { get; private set; } = [];

    private static GalleryConfigManager Tables => Manager<GalleryConfigManager>.Instance;

    private static StorageDictionary<int, StorageGalleryCard> Owned =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().Gallery.ActivityCardsDict;

    /// <summary>The tables must be there.</summary>
    public void Init() => Models = [.. Tables.ActivityConfigs.Select(static row => new GalleryActivityModel(row))];

    public bool IsMyCard(int cardId) => Owned.ContainsKey(cardId);

    /// <summary>The player has the card, but has not looked at it yet.</summary>
    public bool IsNewCard(int cardId) => Owned.GetValueOrDefault(cardId) is { HasShownNewFlag: false };

    /// <summary>Puts a card into its album.</summary>
    /// <returns>False when it is there already.</returns>
    public bool SaveCard(int cardId)
    {
        if (IsMyCard(cardId))
            return false;
        Owned[cardId] = new StorageGalleryCard { CardId = cardId };
        Manager<EventDispatcher>.Instance.DispatchEvent(
            new GalleryGetNewCardEvent<GalleryActivityCardConfig?>(NewCardEvent, Tables.GetActivityCardConfig(cardId)));
        return true;
    }

    /// <summary>The player's cards of an album, in the order in which they came.</summary>
    /// <param name="activityType">The event, by the name of its kind.</param>
    public IEnumerable<GalleryActivityCardConfig> GetMyCards(string activityType) =>
        Owned.Keys.Select(Tables.GetActivityCardConfig).OfType<GalleryActivityCardConfig>().Where(card => card.ActivityType == activityType);

    public int MyCardsCount(string activityType) => GetMyCards(activityType).Count();

    public bool HasAnyNewCard(string activityType) => GetMyCards(activityType).Any(card => IsNewCard(card.CardId));

    public bool HasAnyNewCard() => Owned.Values.Any(static card => !card.HasShownNewFlag);

    public void SaveHasShownNewFlag(int cardId)
    {
        if (!Owned.TryGetValue(cardId, out var card))
            return;
        card.HasShownNewFlag = true;
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(GalleryModelManager.CardVisitedEvent));
    }
}
