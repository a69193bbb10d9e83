using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Start.Loading;
using Quillo.Game.States.Scenes;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Start.Scenes;

/// <summary>Between two scenes: the loading screen prepares the next one and asks for it.</summary>
public sealed class SceneFsmLoading : FsmState<SceneFsm>
{
    private SceneObject? _loading;

    public override void Enter(object[] objs)
    {
        Manager<UIManager>.Instance.ShowLoading();
        Target.Stage.Scene.Clear();
        Manager<ResourcesManager>.Instance.UnLoadAllCache();

        // The screen must know where the game is going before it begins its work.
        _loading = new SceneObject("LoadingCtr", active: false);
        ((LoadingController)_loading.Add(new LoadingController())).SetThroughParm(objs);
        _loading.SetActive(true);
    }

    public override void Exit()
    {
        _loading?.Destroy();
        Manager<UIManager>.Instance.HideLoading();
        Manager<DownloadManager>.Instance.AbortAllDownloadTask();
    }
}
