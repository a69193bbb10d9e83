using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Gallery.Pages;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.World;

namespace Quillo.Game.Gallery.Shop;

/// <summary>The two ways from the home into the album: to its pages, and to the card shop.</summary>
public static class GalleryEntry
{
    private static readonly GalleryType[] Parts = [GalleryType.RESTAURANT, GalleryType.ACHIEVEMENT, GalleryType.PUZZLE];

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    public static bool IsOpen() =>
        Manager<ClientMgr>.Instance.MainMaxLevel >= Manager<GameConfigManager>.Instance.GlobalConfig.GalleryPassLevel;

    /// <summary>The album's button at home, or the tray in which it lies when there are many others.</summary>
    public static SceneObject? FindButton(SceneObject? home) => home?.Find("LeftUI/AlbumButton") ?? home?.Find("LeftUI/More");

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
    public static int CountNews()
    {
        var look = Manager<LastLook>.Instance;
        if (look.Changes == Album.Changes)
            return look.News;
        look.Changes = Album.Changes;
        return look.News = Album.HasAnyNewCard() || Array.Exists(Parts, Album.HasAvailableReward) ? 1 : 0;
    }

    /// <summary>Whether a pack or a turn of the card table costs nothing.</summary>
    public static bool IsAnythingFree()
    {
        var look = Manager<LastLook>.Instance;
        if (look.Packs == Album.NewbieLotteryCount)
            return look.IsFree;
        look.Packs = Album.NewbieLotteryCount;
        return look.IsFree = Manager<GalleryConfigManager>.Instance.BagShopConfigs.Any(static offer => FindOffer(offer) is { ItemPrice: < 1 });
    }

    private static ILotteryInfoCfg? FindOffer(BagShopConfig offer) => offer.GalleryShopType == GalleryShopType.CardBag
        ? Album.GetCardBagConfig()
        : Manager<GalleryConfigManager>.Instance.GetRotaryTableConfig(offer.IdNum);

    /// <summary>The home asks all the time, and little changes.</summary>
    private sealed class LastLook
    {
        public int Changes { get; set; } = -1;

        public int News { get; set; }

        public int Packs { get; set; } = -1;

        public bool IsFree { get; set; }
    }
}
