namespace Quillo.Game.Home.Rooms;

/// <summary>Which home a room belongs to.</summary>
public enum RoomType
{
    Main = 1,
    FoodStreet = 2,
}
