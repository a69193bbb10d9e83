namespace Quillo.Game.App.States;

/// <summary>On the way back to the login screen.</summary>
public sealed class StateLogin : FSMState<Root.Game>
{
    public static StateLogin Instance() => Manager<StateLogin>.Instance;
}
