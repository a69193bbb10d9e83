/*
 * Holds at most one built room and swaps it whole. EnterRoom tears down the old room, builds the
 * new one with its saved furniture, and starts a coroutine that goes home once all is loaded.
 * Build and ExitRoom are a pair: one sets _room and subscribes to mended bundles, the other undoes
 * both.
 */
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.States;
using Quillo.Game.Systems;

namespace Quillo.Game.Home;

/// <summary>Owns the one room that is built: it stands there while the player is at home.</summary>
public sealed class RoomManager : GlobalSystem<RoomManager>
{
    private const float LookAgain = 0.1f;

    private readonly Camera _camera = new(Stage.Current.Screen, order: 0);
    private Room? _room;

    /// <summary>Builds a room as it was saved, and goes home when it is ready.</summary>
    public void EnterRoom(int roomId, Action? callback)
    {
        // For an invalid id, or the room that already stands, nothing happens and the callback is
        // not run.
        if (!DataUtils.IsIdValid(roomId) || _room?.Id == roomId)
            return;
        ExitRoom();
        if (GlobalSystem<DataVisiter>.Instance.GetRoomCfg(roomId) is not { } row)
            return;

        Build(roomId, row.id);
        GlobalSystem<CoroutineManager>.Instance.StartCoroutine(GoHome(callback));
    }

    public Room? GetCurrentRoom() => _room;

    public void ExitRoom()
    {
        Manager<EventManager>.Instance.Unsubscribe<BundleMendedEvent>(OnMended);
        _room?.Dispose();
        _room = null;
    }

    public TableChapter? GetTableChapterByRoomId(int roomId) =>
        GlobalSystem<LevelManager>.Instance.GetAllChapterDatas().FirstOrDefault(chapter => chapter.Rooms.Contains(roomId));

    private void Build(int roomId, int resId)
    {
        Manager<EventManager>.Instance.Subscribe<BundleMendedEvent>(OnMended);
        _room = new Room(roomId, resId, _camera);
        if (GlobalSystem<LevelManager>.Instance.GetRoomLevel(roomId) is { } level)
            _room.InitItemFromStorage(level.GetAllFinishedNodeItems());
    }

    /// <summary>The player may be in the room whose files were damaged, and sees nothing of it.</summary>
    private void OnMended(BundleMendedEvent mended)
    {
        // The slash and the ending enclose the number, so room 1 does not react to the bundle of
        // room 11.
        if (_room is not { Id: var id, ResId: var resId } || !mended.Name.EndsWith($"/room{resId}{FilePathTools.BundleEnding}", StringComparison.Ordinal))
            return;
        ExitRoom();
        Build(id, resId);
        // Build brings back only the furniture, so the cleaned state is set again here; without a
        // level the room shows as dirty.
        _room.SetCleaned(GlobalSystem<LevelManager>.Instance.GetRoomLevel(id) is { IsCleaned: true });
    }

    private IEnumerator<Wait?> GoHome(Action? callback)
    {
        // _room is read anew on each pass, so a room rebuilt meanwhile is waited for too.
        while (_room is { IsCurrentRoomReady: false })
            yield return Wait.Seconds(LookAgain);
        Main.Game.EnterHome(callback);
    }
}
