namespace Quillo.Game.States;

/// <summary>Nothing at all: entered while the screen is covered, when the home changes as a whole.</summary>
public sealed class StateTransaction : FSMState<States.Game>
{
    public GamePlace Place => GamePlace.Between;

    public static StateTransaction Instance() => Manager<StateTransaction>.Instance;
}
