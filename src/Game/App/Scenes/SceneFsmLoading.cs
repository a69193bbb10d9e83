using Quillo.Engine.Objects;
using Quillo.Game.App.Loading;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.App.Scenes;

/// <summary>Between two scenes: the loading screen prepares the next one and asks for it.</summary>
public sealed class SceneFsmLoading : FsmState<SceneFsm>
{
    public override void Enter(object[] objs)
    {
        Manager<UIManager>.Instance.ShowLoading();
        Target.Stage.Scene.Clear();
        Manager<ResourcesManager>.Instance.UnLoadAllCache();

        // The screen must know where the game is going before it begins its work.
        var made = new SceneObject("LoadingCtr", active: false);
        ((LoadingController)made.Add(new LoadingController())).SetThroughParm(objs);
        made.SetActive(true);
    }

    public override void Exit()
    {
        Manager<UIManager>.Instance.HideLoading();
        Manager<DownloadManager>.Instance.AbortAllDownloadTask();
    }
}
