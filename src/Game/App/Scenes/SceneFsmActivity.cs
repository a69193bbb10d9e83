using Quillo.Game.Sdk.Assets;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.App.Scenes;

/// <summary>Events that bring a scene of their own; none are built yet, so that it opens nothing.</summary>
public sealed class SceneFsmActivity : FsmState<SceneFsm>
{
    public override void Exit()
    {
        Target.Stage.Tweens.FinishAll();
        Manager<UIManager>.Instance.ShowLoading();
        Manager<UIManager>.Instance.ClearAllWindows();
        Manager<DownloadManager>.Instance.AbortAllDownloadTask();
    }
}
