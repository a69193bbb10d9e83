/*
 * Contract for systems that advance by the time passed.
 */
namespace Quillo.Game.Systems;

public interface IUpdatable
{
    void Update(float deltaTime);
}
