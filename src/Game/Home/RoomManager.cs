using Quillo.Game.App.Root;
using Quillo.Game.App.States;

namespace Quillo.Game.Home;

/// <summary>Makes a room ready and brings the game home.</summary>
public sealed class RoomManager : GlobalSystem<RoomManager>
{
    public void EnterRoom(Action? callback) => Main.Game.ChangeState(StateInHome.Instance(), callback);

    public void ExitRoom()
    {
    }
}
