using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Holidays;

/// <summary>Shows the cards of a festival. Its table names the window.</summary>
public interface IHolidayAlbumWindow
{
    GalleryActivityModel Album { set; }

    static void Open(GalleryActivityModel album) => Manager<UIManager>.Instance.OpenCookingWindow<IHolidayAlbumWindow>(
        album.Config.GalleryPrefab, UIWindowType.PopupTip, window => window.Album = album);
}
