using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Packs;
using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.Gallery;

/// <summary>Packs: what is on sale, and cards that go from a pack into the album.</summary>
public sealed partial class GalleryModelManager
{
    /// <summary>How many of the packs for newcomers were opened.</summary>
    public int NewbieLotteryCount => Save.CardBagNewPlayer.Count;

    /// <summary>The packs since the last great card.</summary>
    public int LotteryCount
    {
        get => Save.LottryCount;
        set => Save.LottryCount = value;
    }

    /// <summary>The pack that is on sale now: newcomers have a few of their own first.</summary>
    public CardBagConfig GetCardBagConfig() => GetGuideCardBagConfig() ?? Manager<GalleryConfigManager>.Instance.CardBagConfig;

    /// <summary>The next pack for newcomers, or null when all were opened.</summary>
    public CardBagConfig? GetGuideCardBagConfig()
    {
        var tables = Manager<GalleryConfigManager>.Instance;
        return NewbieLotteryCount >= tables.CardBagConfigGuideIds.Count ? null : tables.CardBagConfigGuideIds
            .Where(id => !Save.CardBagNewPlayer.Contains(id))
            .Select(tables.GetCardBagConfig)
            .FirstOrDefault(static pack => pack is not null);
    }

    /// <summary>Opens the next pack for newcomers; null when there is none any more.</summary>
    public IReadOnlyList<GalleryLotteryModel>? CreateGuideGalleryLotteryModels()
    {
        if (GetGuideCardBagConfig() is not { } pack)
            return null;
        SaveGuideLotteryPackage(pack.CardBagId);
        return CreateGalleryLotteryModels(pack.CardId.Select(FindCard).OfType<CardConfig>(), PositionOf(pack), pack);
    }

    public void SaveGuideLotteryPackage(int packageId)
    {
        if (!Save.CardBagNewPlayer.Contains(packageId))
            Save.CardBagNewPlayer.Add(packageId);
    }

    /// <summary>Puts cards into the album, and tells what became of each.</summary>
    public IReadOnlyList<GalleryLotteryModel> CreateGalleryLotteryModels(
        IEnumerable<CardConfig> cards, GalleryCardObtainPosition position, CardBagConfig? cardBagConfig)
    {
        var result = new List<GalleryLotteryModel>();
        foreach (var card in cards)
        {
            var isOwned = IsMyCard(card.CardId);
            result.Add(new GalleryLotteryModel(card, isOwned, SaveCard(card.CardId, position, cardBagConfig)));
        }

        return result;
    }

    /// <summary>Whether the cards of a pack were bought.</summary>
    internal static GalleryCardObtainPosition PositionOf(CardBagConfig pack) =>
        pack.ItemPrice > 0 ? GalleryCardObtainPosition.Lottery : GalleryCardObtainPosition.LotteryFree;
}
