using Quillo.Game.Analytics;

namespace Quillo.Game.Gallery;

/// <summary>The two ways from the home into the album: to its pages, and to the card shop.</summary>
public static class GalleryEntry
{
    private static readonly GalleryType[] Parts = [GalleryType.RESTAURANT, GalleryType.ACHIEVEMENT, GalleryType.PUZZLE];

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    public static bool IsOpen() => Album.ShouldShowIcon;

    public static void OpenAlbum()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_OPEN, "lobby");
        GalleryUIController.Open();
    }

    public static void OpenShop()
    {
        (Album.BiGalleryType, Album.BiGalleryPuzzleType, Album.BiGalleryMapRoom) = (GalleryType.None, -1, -1);
        GalleryFunctionsListPanelController.Open(GalleryType.None);
    }

    /// <summary>1 when a prize waits, or a card that the player has not looked at.</summary>
    public static int CountNews() => Album.HasAnyNewCard() || Array.Exists(Parts, Album.HasAvailableReward) ? 1 : 0;

    /// <summary>Whether a pack or a turn of the card table costs nothing.</summary>
    public static bool IsAnythingFree()
    {
        var tables = Manager<GalleryConfigManager>.Instance;
        foreach (var offer in tables.BagShopConfigs)
        {
            ILotteryInfoCfg? thing = offer.GalleryShopType == GalleryShopType.CardBag ? Album.GetCardBagConfig() : tables.GetRotaryTableConfig(offer.IdNum);
            if (thing is { ItemPrice: < 1 })
                return true;
        }

        return false;
    }
}
