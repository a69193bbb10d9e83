using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Downloads;

namespace Quillo.Game.World.FoodStreet;

/// <summary>The ways to the Food Street and back.</summary>
public static class StreetWays
{
    private static FSModel Street => Manager<FSModel>.Instance;

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    /// <summary>Leads into the chapter that is open, or else into the player's last one.</summary>
    public static void Enter()
    {
        if (DataUtils.IsIdValid(Street.GetMinLockLevel()))
        {
            Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.FS_PopUp);
            return;
        }

        EnterChapter(Street.GetWayInChapter());
    }

    /// <summary>Leads to the yard of a restaurant there. While it is not the player's, the street's button knows the way.</summary>
    public static void EnterYardOf(int restaurant)
    {
        if (Rooms.IsFsRestaurantOpen(restaurant))
            EnterChapter(Rooms.GetAllFsInfoDatas().First(info => info.Cooking_Id == restaurant).id);
        else
            Enter();
    }

    /// <summary>Leads back to the player's own home.</summary>
    public static void Leave()
    {
        var room = Rooms.GetHomeRoomId();
        if (!LevelResVisiter.TryShowHomeLackRes(room))
            Go(room);
    }

    private static void EnterChapter(int chapter)
    {
        var room = Rooms.GetFirstRoomId(chapter);
        if (!FS_DownloadController.TryShowLackRes(room, () => EnterWhenHere(room)))
            Go(room);
    }

    /// <summary>The download may have been stopped.</summary>
    private static void EnterWhenHere(int room)
    {
        var map = Rooms.GetFsInfoData(Rooms.GetChapterIdByRoomId(room))?.Cooking_Id ?? 0;
        if (LevelResVisiter.IsRoomResReady(room) && LevelResVisiter.IsCookingResReady(map))
            Go(room);
    }

    private static void Go(int room)
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        Main.Game.ChangeState(StateTransaction.Instance(), () =>
        {
            Rooms.EnterRoomLevel(room);
            Rooms.SetCurrentChapterAndRoom(Rooms.GetChapterIdByRoomId(room), room);
        });
    }
}
