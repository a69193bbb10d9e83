/*
 * Lets a system react to leaving (true) and returning (false).
 */
namespace Quillo.Game.Systems;

public interface IOnApplicationPause
{
    void OnApplicationPause(bool pause);
}
