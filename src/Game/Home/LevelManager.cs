using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.World;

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

    /// <summary>The Food Street restaurant that belongs to the player's room, or else the first one; 0 without any.</summary>
    public static int GetUniqueOpenFsCookingMapId() =>
        Manager<FSModel>.Instance.GetCurrentFSInfo()?.Cooking_Id
        ?? Manager<WorldConfigManager>.Instance.GetWorldConfig(1)?.MapConfigs.FirstOrDefault(map => map.IsFs)?.MapId
        ?? 0;
}
