namespace Quillo.Game.App.States;

/// <summary>Nothing at all: entered while the screen is covered, when the home changes as a whole.</summary>
public sealed class StateTransaction : FSMState<Root.Game>
{
    public static StateTransaction Instance() => Manager<StateTransaction>.Instance;

    public void Enter(Root.Game entity)
    {
    }

    public void Update(Root.Game entity, float deltaTime)
    {
    }

    public void Exit(Root.Game entity)
    {
    }
}
