namespace Quillo.Game.Home.Rooms;

/// <summary>The layers of a room's objects.</summary>
public enum RoomResLayer
{
    Room = 0,
    Item = 1,
}
