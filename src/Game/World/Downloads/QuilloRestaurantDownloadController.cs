using System.Globalization;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Downloads;

/// <summary>Downloads a restaurant.</summary>
public sealed class QuilloRestaurantDownloadController : DownloadWindow
{
    private const string Path = "Common/QuilloRestaurantDownload";

    private Action<bool>? _finishCallBack;

    /// <summary>Offers the download of a restaurant.</summary>
    /// <param name="mapId">The restaurant.</param>
    /// <param name="finish">Hears, when the window has closed, whether all is there. It hears nothing when the player declines.</param>
    public static void ShowLackRes(int mapId, Action<bool>? finish = null) => Ask(() =>
        (Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip) as QuilloRestaurantDownloadController)?.Init(mapId, finish));

    public void Init(int mapId, Action<bool>? finish)
    {
        _finishCallBack = finish;
        ShowPlace(mapId);
        Begin(new PlaceDownload(this, mapId.ToString(CultureInfo.InvariantCulture)) { Restaurants = [mapId] });
    }

    /// <summary>For developers: a download that stands still.</summary>
    internal void ShowSample(int mapId)
    {
        ShowPlace(mapId);
        ShowSample();
    }

    protected override void OnArrived() => Places.QuilloRestaurantListController.Opened?.RefreshCells();

    protected override void OnClosed() => _finishCallBack?.Invoke(HasArrived);

    private void ShowPlace(int mapId)
    {
        var row = Manager<TableManager>.Instance.GetTable<TableCooking_Room>().FirstOrDefault(row => row.id == mapId);
        GetItem<Label>("BaseBoard/Title/Text")!.Text = row?.MapNameKey ?? "";
        foreach (var place in new[] { "Downloading", "DownloadComplete" })
            GetItem<Image>($"BaseBoard/{place}/View/Stage/Front")!.Sprite = Stage.Assets.Sprite($"NewPlaceAtlas/{row?.IconPic}", nameof(QuilloRestaurantDownloadController));
    }
}
