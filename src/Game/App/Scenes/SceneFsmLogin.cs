using Quillo.Game.UI.Windows;

namespace Quillo.Game.App.Scenes;

/// <summary>The restaurant front with the way into the game.</summary>
public sealed class SceneFsmLogin : FsmState<SceneFsm>
{
    public override void Enter(object[] objs) =>
        Manager<UIManager>.Instance.OpenCookingWindow("Common/Login", UIWindowType.Fixed);

    public override void Exit()
    {
        Manager<UIManager>.Instance.ShowLoading();
        Manager<UIManager>.Instance.ClearAllWindows();
    }
}
