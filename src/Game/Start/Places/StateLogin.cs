using Quillo.Game.States;

namespace Quillo.Game.Start.Places;

/// <summary>On the way back to the login screen.</summary>
public sealed class StateLogin : FSMState<States.Game>
{
    public static StateLogin Instance() => Manager<StateLogin>.Instance;
}
