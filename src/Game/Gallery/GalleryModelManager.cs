using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Gallery;

/// <summary>The player's cards. Whoever hands one over calls <see cref="SaveCard"/>.</summary>
public sealed partial class GalleryModelManager
{
    /// <summary>Cards have 1 to 5 stars.</summary>
    public const int StarLevels = 5;

    /// <summary>Raised with the row of a card that the player did not have before.</summary>
    public const string NewCardEvent = "GALLERY_GET_NEW_CARD";

    /// <summary>Raised when the player has looked at a new card.</summary>
    public const string CardVisitedEvent = "GALLERY_CARD_VISITED";

    private readonly GalleryCardModel _galleryCardModel = new();
    private readonly int[] _myCardsCount = new int[StarLevels];

    /// <summary>The player buys another pack straight from the window of the last one.</summary>
    public bool OneMoreBuyCardBag { get; set; }

    /// <summary>From where the card shop was opened; -1 is the home.</summary>
    public GalleryType BiGalleryType { get; set; } = GalleryType.None;

    public int BiGalleryPuzzleType { get; set; } = -1;

    public int BiGalleryMapRoom { get; set; } = -1;

    /// <summary>Grows with every change of the album, so that nobody needs to look through it again without one.</summary>
    public int Changes { get; private set; }

    /// <summary>The player's cards by their place in the album.</summary>
    public GalleryCardModel Cards => _galleryCardModel;

    public bool ShouldShowIcon => CommonUtils.IsPassedLevel(Manager<GameConfigManager>.Instance.GlobalConfig.GalleryPassLevel);

    private static StorageGallery Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>().Gallery;

    /// <summary>Reads the save anew.</summary>
    public void Init()
    {
        Changes++;
        Array.Clear(_myCardsCount);
        foreach (var cardId in Save.CardsDict.Keys)
        {
            if (FindCard(cardId) is { } card)
                Count(card);
        }

        _galleryCardModel.Init();
    }

    public bool IsMyCard(int cardId) => Save.CardsDict.ContainsKey(cardId);

    /// <param name="star">1 to 5.</param>
    public int GetMyCardsCount(int star) => _myCardsCount[star - 1];

    /// <summary>Puts a card into the album. A second one of a kind breaks into fragments.</summary>
    /// <returns>-1 for a card that does not exist, 0 for a new one, else how many fragments the player got.</returns>
    public int SaveCard(int cardId, GalleryCardObtainPosition position, CardBagConfig? cardBagConfig = null)
    {
        if (FindCard(cardId) is not { } card)
            return -1;
        var pack = cardBagConfig is null ? "" : $"{cardBagConfig.CardBagId}";
        if (IsMyCard(cardId))
            return Break(card, position, pack);

        Count(card);
        if (position == GalleryCardObtainPosition.Debris)
            CostDebrisRedeemCard(card);
        Save.CardsDict[cardId] = new StorageGalleryCard { CardId = cardId };
        Manager<StorageManager>.Instance.CountAllAsPlay();
        Changes++;
        _galleryCardModel.OnAddCard4Restaurant(cardId);
        Manager<EventDispatcher>.Instance.DispatchEvent(new GalleryGetNewCardEvent<CardConfig>(NewCardEvent, card));
        QuilloBI.SendItemChangeEvent(Item.Card, 1, 1, ExplainNew(card, ReasonOf(position), pack));
        return 0;
    }

    /// <summary>Gives the fragments of a card that the player has already.</summary>
    public void AddDebrisRedeemCard(CardConfig config) => Manager<DebrisModel>.Instance.Add(
        config.GalleryDebrisType, config.CardChipReward, Explain(config, ItemChangeReason.RedeemCard, $"{(int)config.GalleryCardType}"));

    /// <summary>Takes the fragments that a card costs.</summary>
    public void CostDebrisRedeemCard(CardConfig config) => Manager<DebrisModel>.Instance.Cost(
        config.GalleryDebrisType, config.CardChip, Explain(config, ItemChangeReason.RedeemCard, $"{(int)config.GalleryDebrisType}"));

    /// <summary>The player has the card, but has not looked at it yet.</summary>
    public bool ShouldShowNewFlag(int cardId) => Save.CardsDict.GetValueOrDefault(cardId) is { HasShownNewFlag: false };

    public void SaveHasShownNewFlag(int cardId)
    {
        if (!Save.CardsDict.TryGetValue(cardId, out var card))
            return;
        card.HasShownNewFlag = true;
        Changes++;
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(CardVisitedEvent));
    }

    public bool HasAnyNewCard() => Save.CardsDict.Values.Any(static card => !card.HasShownNewFlag);

    public bool HasAnyNewCard(GalleryType galleryType) =>
        Save.CardsDict.Any(card => !card.Value.HasShownNewFlag && FindCard(card.Key)?.GalleryType == galleryType);

    public bool IsPuzzleCompletedAnimationPlayed(int puzzleType) => Save.PuzzleCompletedAnimations.Contains(puzzleType);

    public void SavePuzzleCompletedAnimation(int puzzleType)
    {
        if (!IsPuzzleCompletedAnimationPlayed(puzzleType))
            Save.PuzzleCompletedAnimations.Add(puzzleType);
    }

    /// <summary>Reports from where the card shop was opened.</summary>
    public void SendGameEventAlbumCardShop()
    {
        if (BiGalleryType == GalleryType.None)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_CARD_SHOP, "lobby");
        else
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_CARD_SHOP, $"{(int)BiGalleryType}", $"{BiGalleryPuzzleType}", $"{BiGalleryMapRoom}");
    }

    private static CardConfig? FindCard(int cardId) => Manager<GalleryConfigManager>.Instance.GetCardConfig(cardId);

    private static ItemChangeReason ReasonOf(GalleryCardObtainPosition position) => position switch
    {
        GalleryCardObtainPosition.Debris => ItemChangeReason.RedeemCard,
        GalleryCardObtainPosition.Achievement => ItemChangeReason.Achievement,
        GalleryCardObtainPosition.LotteryFree => ItemChangeReason.FreeCardBag,
        _ => ItemChangeReason.BuyCardBag,
    };

    private static ItemChangeReasonArgs Explain(CardConfig card, ItemChangeReason reason, string data1) =>
        new(reason, data1, CardId: (ulong)card.CardId);

    private ItemChangeReasonArgs ExplainNew(CardConfig card, ItemChangeReason reason, string pack) =>
        Explain(card, reason, reason == ItemChangeReason.RedeemCard ? $"{(int)card.GalleryCardType}" : pack) with
        {
            Data2 = OneMoreBuyCardBag && reason == ItemChangeReason.BuyCardBag ? "one_more" : "",
        };

    private int Break(CardConfig card, GalleryCardObtainPosition position, string pack)
    {
        if (position == GalleryCardObtainPosition.Debris)
            AddDebrisRedeemCard(card);
        else
            Manager<DebrisModel>.Instance.Add(card.GalleryDebrisType, card.CardChipReward, Explain(card, ReasonOf(position), pack));
        return card.CardChipReward;
    }

    private void Count(CardConfig card)
    {
        if (card.CardStar is >= 1 and <= StarLevels)
            _myCardsCount[card.CardStar - 1]++;
    }
}
