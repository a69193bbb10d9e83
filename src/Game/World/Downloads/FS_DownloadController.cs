using System.Globalization;
using Quillo.Game.Home;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Downloads;

/// <summary>Downloads a chapter of the Food Street: its restaurant and its room.</summary>
public sealed class FS_DownloadController : DownloadWindow
{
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
        Begin(new PlaceDownload(this, homeId.ToString(CultureInfo.InvariantCulture)) { Restaurants = [mapId], Rooms = [homeId] });
    }

    protected override void OnClosed() => _endAction?.Invoke();
}
