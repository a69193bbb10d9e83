/*
 * Says what kind of id a GameplayInfo carries, with its numbers fixed explicitly.
 */
namespace Quillo.Game.App.Subsystems;

public enum GameInfoType
{
    Unit = 0,
    MatNode = 1,
}
