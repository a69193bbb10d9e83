/*
 * Base of the states that FsmStateMachine runs: Target, then Enter, then updates, with Exit before
 * a change.
 */
namespace Quillo.Game.States.Scenes;

public abstract class FsmState<T>
{
    /// <summary>The owner, set before each entry.</summary>
    public T Target { get; set; } = default!;

    public virtual void Enter(object[] objs)
    {
    }

    public virtual void Update(float deltaTime)
    {
    }

    public virtual void Exit()
    {
    }
}
