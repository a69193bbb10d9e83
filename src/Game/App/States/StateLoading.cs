using Quillo.Engine;
using Quillo.Game.App.Root;
using Quillo.Game.App.Subsystems;

namespace Quillo.Game.App.States;

/// <summary>A plain loading screen before the home. Nobody enters it: the scenes have a loading screen of their own.</summary>
public sealed class StateLoading : FSMState<Root.Game>
{
    public static StateLoading Instance() => Manager<StateLoading>.Instance;

    public void Enter(Root.Game entity) => GlobalSystem<UISubSystem>.Instance.StartLoading1();

    public void Exit(Root.Game entity)
    {
        Stage.Current.Scene.Clear();
        GlobalSystem<UISubSystem>.Instance.EndLoading1();
    }
}
