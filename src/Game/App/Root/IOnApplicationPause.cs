/*
 * Lets an object hear, by a flag, of the application's pauses.
 */
namespace Quillo.Game.App.Root;

public interface IOnApplicationPause
{
    void OnApplicationPause(bool pause);
}
