using Quillo.Engine;
using Quillo.Game.Gallery.Packs;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Gallery;

/// <summary>The draw of cards: first a part of the album, then the stars, then the card.</summary>
public static partial class GalleryUtils
{
    public const int LOTTERY_CARDS = 5;

    private const int MostTries = 5 * LOTTERY_CARDS;
    private const int AnyStars = -1;

    /// <summary>Opens a pack: the next one for newcomers, or else the one that is always on sale.</summary>
    /// <returns>Its cards, which are in the album already.</returns>
    public static IReadOnlyList<GalleryLotteryModel> Lottery()
    {
        if (Album.CreateGuideGalleryLotteryModels() is { } first)
            return first;
        var pack = Tables.CardBagConfig;
        return Album.CreateGalleryLotteryModels(DrawPack(pack), GalleryModelManager.PositionOf(pack), pack);
    }

    /// <summary>Draws a card of at least that many stars; null when the tables have none.</summary>
    public static CardConfig? Lottery1Card(CardBagConfig pack, int fewestStars = AnyStars)
    {
        var galleryType = GetRandomResult(pack.PicProbability, pack.PicType, (int)GalleryType.None);
        var cards = GetCardConfigs((GalleryType)galleryType, pack);
        var stars = Tables.StarControlConfigs.Where(star => star.Id >= fewestStars && cards.Any(card => card.CardStar == star.Id)).ToList();
        var drawn = GetRandomResult([.. stars.Select(static star => star.StarProbability)], [.. stars.Select(static star => star.Id)], AnyStars);
        var rest = cards.Where(card => card.CardStar == drawn).ToList();
        return GetRandomResult([.. rest.Select(static card => card.Probability)], rest, null);
    }

    /// <summary>The cards from which a pack draws in a part of the album.</summary>
    public static IReadOnlyList<CardConfig> GetCardConfigs(GalleryType galleryType, CardBagConfig pack) => galleryType switch
    {
        GalleryType.PUZZLE => Tables.GetPuzzleConfigList(GetRandomResult(pack.PicActProbability, pack.PicActType, -1)),
        GalleryType.NPC => Tables.GetCardConfigs(GalleryType.NPC, mapRoom: -1) ?? [],
        GalleryType.RESTAURANT => GetRestaurantCards(),
        _ => [],
    };

    private static IReadOnlyList<CardConfig> GetRestaurantCards()
    {
        if (Tables.GetProbabilityControlConfig(GetLastUnlockedRestaurant(out var mapRooms)) is not { } weights)
            return [];
        var mapRoom = GetRandomResult(weights.MapProbability, mapRooms, -1);
        return
        [
            .. Tables.GetCardConfigs(GalleryType.RESTAURANT, mapRoom, GalleryCardType.FOOD) ?? [],
            .. Tables.GetCardConfigs(GalleryType.RESTAURANT, mapRoom, GalleryCardType.COOKER) ?? [],
            .. Tables.GetCardConfigs(GalleryType.RESTAURANT, mapRoom, GalleryCardType.MENU) ?? [],
        ];
    }

    /// <summary>
    /// Draws different cards. Whoever has waited long for a great card gets one now, and each pack holds as many good ones as
    /// it promises.
    /// </summary>
    internal static List<CardConfig> DrawPack(CardBagConfig pack)
    {
        var cards = new List<CardConfig>(LOTTERY_CARDS);
        for (var tries = 0; tries < MostTries && cards.Count < LOTTERY_CARDS; tries++)
        {
            if (Lottery1Card(pack) is { } card && !cards.Contains(card))
                cards.Add(card);
        }

        EndLongWait(cards, pack);
        KeepPromise(cards, pack);
        return cards;
    }

    private static void EndLongWait(List<CardConfig> cards, CardBagConfig pack)
    {
        var great = Tables.LotteryStarAtLeast;
        var packs = Album.LotteryCount + 1;
        if (!cards.Exists(card => card.CardStar >= great) && packs >= Tables.LotteryMaxTimes2Reset && DrawSurely(pack, great) is { } sure)
        {
            if (cards.Count == LOTTERY_CARDS)
                cards.RemoveAt(LOTTERY_CARDS - 1);
            cards.Add(sure);
        }

        Album.LotteryCount = cards.Exists(card => card.CardStar >= great) ? 0 : packs;
    }

    private static void KeepPromise(List<CardConfig> cards, CardBagConfig pack)
    {
        var missing = pack.CardMake - cards.Count(card => card.CardStar >= pack.LevelMake);
        for (var i = 0; i < cards.Count && missing > 0; i++)
        {
            if (cards[i].CardStar >= pack.LevelMake || DrawSurely(pack, pack.LevelMake) is not { } better)
                continue;
            cards[i] = better;
            missing--;
        }
    }

    /// <summary>Draws again when a part of the album has no card that good; null when none has.</summary>
    private static CardConfig? DrawSurely(CardBagConfig pack, int fewestStars)
    {
        for (var tries = 0; tries < MostTries; tries++)
        {
            if (Lottery1Card(pack, fewestStars) is { } card)
                return card;
        }

        Stage.Current.Log.Error($"No card of {fewestStars} stars can be drawn from the pack {pack.CardBagId}.");
        return null;
    }

    /// <summary>A value, as likely as its weight says; weights without a value do not count.</summary>
    private static T GetRandomResult<T>(IReadOnlyList<int> weights, IReadOnlyList<T> values, T none)
    {
        var index = CommonUtils.RandomSelectIndex([.. weights.Take(values.Count)]);
        return index < 0 ? none : values[index];
    }
}
