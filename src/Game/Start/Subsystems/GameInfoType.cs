/*
 * Tells which kind of thing the Id of a GameplayInfo belongs to.
 */
namespace Quillo.Game.Start.Subsystems;

public enum GameInfoType
{
    Unit = 0,
    MatNode = 1,
}
