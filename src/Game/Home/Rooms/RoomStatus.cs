namespace Quillo.Game.Home.Rooms;

/// <summary>What the player does in a room.</summary>
public enum RoomStatus
{
    Out = 0,
    Waiting = 1,
    SelectUIShowing = 2,
}
