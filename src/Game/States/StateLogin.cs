namespace Quillo.Game.States;

/// <summary>On the way back to the login screen.</summary>
public sealed class StateLogin : FSMState<States.Game>
{
    public GamePlace Place => GamePlace.Login;

    public static StateLogin Instance() => Manager<StateLogin>.Instance;
}
