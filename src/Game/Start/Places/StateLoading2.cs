using Quillo.Game.Start.Subsystems;
using Quillo.Game.States;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Places;

/// <summary>The same behind the windows that are open. Nobody enters it either.</summary>
public sealed class StateLoading2 : FSMState<States.Game>
{
    public static StateLoading2 Instance() => Manager<StateLoading2>.Instance;

    public void Enter(States.Game entity) => GlobalSystem<UISubSystem>.Instance.StartLoading2();

    public void Exit(States.Game entity) => GlobalSystem<UISubSystem>.Instance.EndLoading2();
}
