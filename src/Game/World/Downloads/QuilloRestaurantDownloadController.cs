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

    private Action? _arrived;

    /// <summary>Offers the download of a restaurant.</summary>
    /// <param name="mapId">The restaurant.</param>
    /// <param name="arrived">Runs when all is there and the window has closed. Whoever declines or stops it is where they were.</param>
    public static void ShowLackRes(int mapId, Action arrived) => Ask(() =>
        (Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip) as QuilloRestaurantDownloadController)?.Init(mapId, arrived));

    private void Init(int mapId, Action arrived)
    {
        _arrived = arrived;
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

    protected override void OnClosed()
    {
        if (HasArrived)
            _arrived?.Invoke();
    }

    private void ShowPlace(int mapId)
    {
        var row = Manager<TableManager>.Instance.GetTable<TableCooking_Room>().FirstOrDefault(row => row.id == mapId);
        GetItem<Label>("BaseBoard/Title/Text")!.Text = row?.MapNameKey ?? "";
        foreach (var place in new[] { "Downloading", "DownloadComplete" })
            GetItem<Image>($"BaseBoard/{place}/View/Stage/Front")!.Sprite = Stage.Assets.Sprite($"NewPlaceAtlas/{row?.IconPic}", nameof(QuilloRestaurantDownloadController));
    }
}
