using Quillo.Engine;
using Quillo.Game.Start.Subsystems;
using Quillo.Game.States;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Places;

/// <summary>A plain loading screen before the home. Nobody enters it: the scenes have a loading screen of their own.</summary>
public sealed class StateLoading : FSMState<States.Game>
{
    public static StateLoading Instance() => Manager<StateLoading>.Instance;

    public void Enter(States.Game entity) => GlobalSystem<UISubSystem>.Instance.StartLoading1();

    public void Exit(States.Game entity)
    {
        Stage.Current.Scene.Clear();
        GlobalSystem<UISubSystem>.Instance.EndLoading1();
    }
}
