namespace Quillo.Game.Home.Buttons;

/// <summary>The player has a home of their own, and one in the Food Street.</summary>
[Flags]
public enum LobbyHomes
{
    Own = 1,
    Street = 2,
    Both = Own | Street,
}
