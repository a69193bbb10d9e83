using Quillo.Game.App.Root;
using Quillo.Game.App.Subsystems;

namespace Quillo.Game.App.States;

/// <summary>The same behind the windows that are open. Nobody enters it either.</summary>
public sealed class StateLoading2 : FSMState<Root.Game>
{
    public static StateLoading2 Instance() => Manager<StateLoading2>.Instance;

    public void Enter(Root.Game entity) => GlobalSystem<UISubSystem>.Instance.StartLoading2();

    public void Exit(Root.Game entity) => GlobalSystem<UISubSystem>.Instance.EndLoading2();
}
