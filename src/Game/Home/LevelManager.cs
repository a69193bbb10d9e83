using Quillo.Game.App.Root;

namespace Quillo.Game.Home;

/// <summary>Knows the rooms of the home and which one the player is in. There is one so far.</summary>
public sealed class LevelManager : GlobalSystem<LevelManager>
{
    private const int FirstRoom = 10001;

    public int CurrentInRoomId { get; private set; } = FirstRoom;

    public void EnterRoomLevel(int roomId, Action? callback = null)
    {
        CurrentInRoomId = roomId;
        GlobalSystem<RoomManager>.Instance.EnterRoom(callback);
    }

    public int GetCurrentRoomId() => CurrentInRoomId;
}
