/*
 * Lists the offers of the card shop and passes a purchase on. Open remembers where the player came
 * from and opens the window, and OnOpenWindow builds a cell for each usable offer. The cells don't
 * call this window; they raise LotteryBeginEvent or SpinBeginEvent, and the handlers here close
 * the shop and hand the offer to GalleryUtils. The origin is kept in LastVisit, outside the
 * window, so OpenAgain can use it after the shop was destroyed.
 */
using System.Numerics;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Gallery.Spin;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Shop;

/// <summary>The card shop. Whatever is bought there closes it first.</summary>
public sealed class GalleryFunctionsListPanelController : UIWindowController
{
    /// <summary>Raised with a pack, and whether a guide has led to it.</summary>
    public const string LotteryBeginEvent = "GALLERY_LOTTERY_BEGIN";

    /// <summary>Raised with a card table.</summary>
    public const string SpinBeginEvent = "GALLERY_SPIN_BEGIN";

    private const string Path = "Gallery/GalleryFunctionsListPanel";

    /// <summary>So many offers fill the shop; more of them are smaller.</summary>
    private const float CellsInRow = 2;

    private static LastVisit Last => Manager<LastVisit>.Instance;

    /// <param name="galleryType">The part of the album from which the player comes.</param>
    public static void Open(GalleryType galleryType)
    {
        // Must be set before the window opens, since OnOpenWindow orders the offers by it.
        Last.From = galleryType;
        Manager<GalleryModelManager>.Instance.SendGameEventAlbumCardShop();
        Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip);
    }

    /// <summary>Shows the shop as the player has left it.</summary>
    public static void OpenAgain() => Open(Last.From);

    public override bool OnBack()
    {
        Leave(GetItem("Root"));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("Root/__CloseButton", _ => Leave(GetItem("Root")));
        Object.Hear(OnLottery, LotteryBeginEvent);
        Object.Hear(OnSpin, SpinBeginEvent);
    }

    protected override void OnOpenWindow()
    {
        // Paired with RemoveLastShowType in OnCloseWindow; without that call the coin display
        // would stay set after the shop is gone.
        GalleryTopUIController.SetCurrentShowType(GalleryTopUIController.Coins);
        // A copy, so that the swap below doesn't reorder the configured list itself.
        var offers = Manager<GalleryConfigManager>.Instance.BagShopConfigs.ToList();
        // Coming from the puzzles, the first and last offers change places: A, B, C becomes C, B,
        // A. A single offer has nothing to swap.
        if (Last.From == GalleryType.PUZZLE && offers.Count > 1)
            (offers[0], offers[^1]) = (offers[^1], offers[0]);
        var content = GetItem("Root/Content")!;
        var packs = new List<GalleryCardPackageCellController>();
        var tables = new List<GallerySpinCellController>();
        foreach (var offer in offers)
        {
            // Offers of other types get no cell, and neither does a table whose id is not found,
            // so the counts below cover only what is really shown.
            if (offer.GalleryShopType == GalleryShopType.CardBag)
                packs.Add(GalleryCardPackageCellController.Create(content));
            else if (offer.GalleryShopType == GalleryShopType.RotaryTable && GallerySpinCellController.Create(offer, content) is { } table)
                tables.Add(table);
        }

        // One or two cells keep full size, four give 2 / 4 = 0.5. With no cells the float division
        // gives infinity, which Min turns into 1.
        content.Transform.Scale = new Vector2(Math.Min(1, CellsInRow / (packs.Count + tables.Count)));
        // Runs after the loop so that the guide can be given the first table, wherever it stands
        // among the offers. Without a pack no guide starts.
        packs.FirstOrDefault()?.StartGuider(tables.FirstOrDefault()?.Object);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        GalleryTopUIController.RemoveLastShowType();
    }

    private void OnSpin(BaseEvent raised)
    {
        CloseWindowWithinUIMgr(destroy: true);
        if (raised.Datas is [RotaryTableConfig table])
            GalleryUtils.ClickSpin(table);
    }

    private void OnLottery(BaseEvent raised)
    {
        // The shop closes even if the data below doesn't match; only the draw depends on the
        // match.
        CloseWindowWithinUIMgr(destroy: true);
        if (raised.Datas is [CardBagConfig pack, bool isGuided])
            GalleryUtils.ClickLottery(pack, isGuided);
    }

    private sealed class LastVisit
    {
        public GalleryType From { get; set; } = GalleryType.RESTAURANT;
    }
}
