namespace Quillo.Game.Home.Rooms;

/// <summary>What happens to a piece of furniture, and how it moves then.</summary>
public enum RoomNodeAction
{
    FirstConfirm = 0,
    Confirm = 1,
    Tap = 2,
    Change = 3,
}
