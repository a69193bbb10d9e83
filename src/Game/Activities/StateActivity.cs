using Quillo.Game.States;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities;

/// <summary>The scene that an event has of its own. Its windows give way to the event's levels.</summary>
public sealed class StateActivity : FSMState<States.Game>
{
    public static StateActivity Instance() => Manager<StateActivity>.Instance;

    public void Exit(States.Game entity) => Manager<UIManager>.Instance.ClearAllWindows();
}
