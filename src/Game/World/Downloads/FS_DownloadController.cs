using System.Globalization;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.FoodStreet;

namespace Quillo.Game.World.Downloads;

/// <summary>Downloads a chapter of the Food Street: its restaurant and its room.</summary>
public sealed class FS_DownloadController : DownloadWindow
{
    private const string Way = "BaseBoard/Downloading/View/Stage/";
    private const string Arrived = "BaseBoard/DownloadComplete/";

    private Action? _endAction;

    /// <summary>Offers the download of a room and its restaurant when anything is missing; false when all is here.</summary>
    /// <param name="fsRoomId">The room.</param>
    /// <param name="endAction">Runs when the window has closed, whether or not all is here by then.</param>
    public static bool TryShowLackRes(int fsRoomId, Action? endAction)
    {
        var rooms = GlobalSystem<LevelManager>.Instance;
        var mapId = rooms.GetFsInfoData(rooms.GetChapterIdByRoomId(fsRoomId))?.Cooking_Id ?? 0;
        if (LevelResVisiter.IsRoomResReady(fsRoomId) && LevelResVisiter.IsCookingResReady(mapId))
            return false;
        Ask(() => (Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.FS_Download) as FS_DownloadController)?.Init(fsRoomId, mapId, endAction));
        return true;
    }

    public void Init(int homeId, int mapId, Action? endAction)
    {
        _endAction = endAction;
        var rooms = GlobalSystem<LevelManager>.Instance;
        ShowRestaurant(rooms.GetFsInfoData(rooms.GetChapterIdByRoomId(homeId)));
        Begin(new PlaceDownload(this, homeId.ToString(CultureInfo.InvariantCulture)) { Restaurants = [mapId], Rooms = [homeId] });
    }

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        ShowRestaurant(Manager<FSModel>.Instance.ShownFSInfo);
    }

    /// <summary>A truck has a road, a boat its water and a train its rails.</summary>
    private void ShowRestaurant(TableFs_Info? info)
    {
        if (info is null)
            return;
        StreetPictures.ShowFront(GetItem<Image>(Way + "Road/Driver/Truck")!, info);
        StreetPictures.ShowFront(GetItem<Image>(Arrived + "View/Stage/Truck")!, info);
        foreach (var ground in GetItem(Way + "Grounds")!.Children)
            ground.SetActive(ground.Name == info.Icon_Name);
        GetItem<Label>(Arrived + "Text")!.Text = $"&key.UI_street_arrived_{info.Cooking_Id}";
    }

    protected override void OnClosed() => _endAction?.Invoke();
}
