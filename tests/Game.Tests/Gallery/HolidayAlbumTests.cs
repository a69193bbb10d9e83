/*
 * The first seasonal album is filled through its manager and then looked at through the gallery
 * window, driven by scripted taps. One test follows a card from its arrival until its mark
 * disappears, the other a download from its progress label to its failure.
 */
using Quillo.Engine.Text;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Tests.UI;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Tests.Gallery;

/// <summary>The albums of seasonal events.</summary>
public sealed class HolidayAlbumTests : HomeTest
{
    private static GalleryActivityModelManager Albums => Manager<GalleryActivityModelManager>.Instance;

    [Fact]
    public void A_card_comes_once_and_is_new_until_the_album_was_open()
    {
        var raised = 0;
        Manager<EventDispatcher>.Instance.AddEventListener(GalleryActivityModelManager.NewCardEvent, _ => raised++);
        var album = Albums.Models[0];
        // The same card is saved twice but raises one event and counts once.
        Albums.SaveCard(album.Cards[3].CardId);
        Albums.SaveCard(album.Cards[3].CardId);
        // This card isn't owned, so marking it as seen must leave the count at 1.
        Albums.SaveHasShownNewFlag(album.Cards[4].CardId);
        Play("open Gallery/GalleryUI\nwait 40\ntap __ToggleHoliday\nwait 40");
        Assert.Equal((1, 1), (raised, Albums.MyCardsCount(album.Config.ActivityType)));
        // The mark is still there in the list, and opening the album itself takes it away.
        Play("until __NewCardState\ntap GalleryActivityCell(Clone)/__Image\nuntil GalleryThanksgiving/ROOT\nwait 40");
        Assert.False(Albums.HasAnyNewCard());
        Play("key Escape\nwait 40\ngone __NewCardState");
    }

    [Fact]
    public void A_download_that_fails_can_be_tried_again()
    {
        var album = Albums.Models[0];
        // The progress is a fraction, and 0.55 appears as "55%" on the label.
        album.OnDownloading(0.55f);
        Play("open Gallery/GalleryUI\nwait 40\ntap __ToggleHoliday\nwait 40");
        Assert.Equal("55%", Windows.Root.Object.FindDeep("__TextProgress")!.Get<Label>()!.Text);
        album.OnDownloadResFailed();
        // A failure has to leave the downloading state and reset the bar, or the album would look
        // busy for good.
        Assert.NotEqual(DownloadContentState.Downloading, album.State);
        Assert.Equal(0, album.FillAmount);
    }
}
