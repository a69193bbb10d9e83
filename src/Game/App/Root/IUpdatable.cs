/*
 * Lets an object advance by a time step its caller gives.
 */
namespace Quillo.Game.App.Root;

public interface IUpdatable
{
    void Update(float deltaTime);
}
