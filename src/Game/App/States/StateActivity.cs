using Quillo.Game.UI.Windows;

namespace Quillo.Game.App.States;

/// <summary>The scene that an event has of its own. Its windows give way to the event's levels.</summary>
public sealed class StateActivity : FSMState<Root.Game>
{
    public static StateActivity Instance() => Manager<StateActivity>.Instance;

    public void Exit(Root.Game entity) => Manager<UIManager>.Instance.ClearAllWindows();
}
