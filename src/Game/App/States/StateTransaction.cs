namespace Quillo.Game.App.States;

/// <summary>Nothing at all: entered while the screen is covered, when the home changes as a whole.</summary>
public sealed class StateTransaction : FSMState<Root.Game>
{
    public static StateTransaction Instance() => Manager<StateTransaction>.Instance;
}
