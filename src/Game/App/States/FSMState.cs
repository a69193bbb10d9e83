/*
 * FSM calls Exit on the old state before Enter on the new one.
 */
namespace Quillo.Game.App.States;

public interface FSMState<in T>
{
    void Enter(T entity);

    void Update(T entity, float deltaTime);

    void Exit(T entity);
}
